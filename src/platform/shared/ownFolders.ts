import { Directory, File, Paths } from 'expo-file-system';

/*
 * The libraries keep their own things among the app's documents and in its cache. So what a user's
 * work leaves lies in folders apart, which can be removed whole.
 */
const downloads = () => new Directory(Paths.document, 'Received');
const passing = () => new Directory(Paths.cache, 'Passing');

/** Where these libraries put their copies of what was picked, photographed or cropped. */
const OF_PICKERS = ['DocumentPicker', 'ImagePicker', 'ImageManipulator'];

function fileIn(folder: Directory, name: string) {
  folder.create({ idempotent: true, intermediates: true });
  return new File(folder, name);
}

export const downloadedFile = (name: string) => fileIn(downloads(), name);

/** For what is needed only a while. */
export const passingFile = (name: string) => fileIn(passing(), name);

export const foldersOfUser = () => [
  downloads(),
  passing(),
  ...OF_PICKERS.map((name) => new Directory(Paths.cache, name)),
];
