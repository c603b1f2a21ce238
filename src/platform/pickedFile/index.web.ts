/*
 * Reads the URI through fetch and wraps its bytes in a File with the picked name and type.
 */
import type { PickedFile } from './index';

export async function contentOf({ uri, name, type }: PickedFile): Promise<Blob> {
  const answer = await fetch(uri);
  return new File([await answer.blob()], name, { type });
}
