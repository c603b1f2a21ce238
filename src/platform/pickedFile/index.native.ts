/*
 * Hands out Expo's file object for the URI as the Blob; name and type go unused.
 */
import { File } from 'expo-file-system';
import type { PickedFile } from './index';

export const contentOf = async ({ uri }: PickedFile): Promise<Blob> => new File(uri);
