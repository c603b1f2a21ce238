import { md5 as digestOf } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** A text's MD5 digest in lower-case hexadecimal. It protects nothing: only for a service that asks. */
export const md5 = (text: string) => bytesToHex(digestOf(utf8ToBytes(text)));
