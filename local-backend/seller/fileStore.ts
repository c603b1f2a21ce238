/*
 * Holds files in the world's memory: the news files are there from the start, and profile photos
 * are added and removed by the calls. Contract documents are not in that map; a download looks for
 * one first and has its PDF drawn on the spot. The secured and public photo calls share the same
 * two functions and differ in their paths and in the headers they demand.
 */
import { randomUUID } from 'node:crypto';
import { parse } from 'node:path';
import { call } from '../core/call';
import { record, type Shape, WrongRequest } from '../core/shapes';
import { memory, type World } from '../core/world';
import { done, refused } from './answers';
import { contractDocumentsIn, specimenPdf, transferDocuments } from './contractDocuments';
import { plain, signedIn, signedInForFile } from './doors';
import { newsFiles } from './newsArticles';

interface StoredFile {
  fileUuid: string;
  /** The section of the store that holds the file. */
  source: string;
  filename: string;
  mimeType: string;
  content: ArrayBuffer;
}

const PHOTOS = 'DOLVENIK_PHOTO_PROFILE';
const LARGEST_PHOTO = 5 * 1024 * 1024;

const files = memory(
  () => new Map<string, StoredFile>(newsFiles().map((file) => [file.fileUuid, file])),
);

/**
 * Looks in all sections at once, and is false for contract documents, which are not in the map.
 */
export const isStoredFile = (world: World, fileUuid: string) => files(world).has(fileUuid);

/**
 * A plain text field under the file's name in the form ends here as a wrong request that names the
 * place.
 */
export const file: Shape<File> = (value, place) => {
  if (value instanceof File) return value;
  throw new WrongRequest(`${place}: a file is expected`);
};

/** Told by the content: a name or a header can say anything. */
function pictureType(content: ArrayBuffer) {
  // Eight bytes make sixteen hex digits, the whole PNG signature, while a JPEG is told by its
  // first three bytes. An empty file gives an empty string and so has no type.
  const start = Buffer.from(content.slice(0, 8)).toString('hex');
  if (start === '89504e470d0a1a0a') return 'image/png';
  return start.startsWith('ffd8ff') ? 'image/jpeg' : undefined;
}

async function keepPhoto(world: World, photo: File) {
  const content = await photo.arrayBuffer();
  const mimeType = pictureType(content);
  // A photo of exactly 5,242,880 bytes is still accepted; one byte more is refused.
  if (!mimeType || content.byteLength > LARGEST_PHOTO) {
    throw refused({
      resultInfo: 'Фото слишком большое или неверного типа: до 200 пикселей, до 5 Мб, JPG или PNG',
    });
  }
  const fileUuid = randomUUID();
  // The type kept is the one found in the bytes, and the download later sends it as the content
  // type.
  files(world).set(fileUuid, { fileUuid, source: PHOTOS, filename: photo.name, mimeType, content });
  return { ...done(), fileUuid };
}

function findFile(world: World, source: string, fileUuid: string) {
  const found = files(world).get(fileUuid);
  // A file that exists in another section gets the same 404 as an unknown id.
  if (found?.source === source) return found;
  throw refused({ resultInfo: 'Файл не найден' }, 404);
}

function forgetPhoto(world: World, fileUuid: string) {
  // With the status of a success, so that the app forgets the photo too.
  if (!isStoredFile(world, fileUuid)) throw refused({ resultInfo: 'Фото уже удалено' }, 200);
  // The id may belong to a news file, which passes the check above; asking for the photo section
  // turns that into a 404, so this call deletes photos only.
  files(world).delete(findFile(world, PHOTOS, fileUuid).fileUuid);
  return done();
}

const upload = { form: record({ dataFile: file }) };

export const fileStore = [
  call(`POST /kordealer/secured/fs/${PHOTOS}/file/`, signedInForFile, upload, ({ body, world }) =>
    keepPhoto(world, body.dataFile),
  ),
  call(`POST /kordealer/public/fs/${PHOTOS}/file/:phone`, plain, upload, ({ body, world }) =>
    keepPhoto(world, body.dataFile),
  ),
  call(`DELETE /kordealer/secured/fs/${PHOTOS}/:id`, signedIn, {}, ({ path, world }) =>
    forgetPhoto(world, path.id),
  ),
  call(`DELETE /kordealer/public/fs/${PHOTOS}/:phone/:id`, plain, {}, ({ path, world }) =>
    forgetPhoto(world, path.id),
  ),
  call(
    'GET /kordealer/secured/fs/:source/file/:id/download',
    signedInForFile,
    {},
    async ({ path, world }) => {
      const document = contractDocumentsIn(path.source).find(
        ({ fileUuid }) => fileUuid === path.id,
      );
      // The title of the contract document becomes both the heading and the metadata title of the
      // PDF.
      const { content, mimeType } = document
        ? { content: await specimenPdf(document.filename), mimeType: 'application/pdf' }
        : findFile(world, path.source, path.id);
      return new Response(content, { headers: { 'content-type': mimeType } });
    },
  ),
  call('GET /kordealer/secured/fs/cms/file/:id', signedIn, {}, ({ path, world }) => {
    const { fileUuid, filename, mimeType, content } = findFile(world, 'cms', path.id);
    // "plan.v2.pdf" becomes the name "plan.v2" and the extension "pdf"; a name without a dot gets
    // an empty extension.
    const { name, ext } = parse(filename);
    return {
      fileUuid,
      filename: name,
      fileExtension: ext.slice(1),
      fileMimeType: mimeType,
      size: content.byteLength,
    };
  }),
  call('GET /kordealer/secured/fs/listSorted', signedIn, {}, () => ({
    content: transferDocuments,
  })),
  call('GET /kordealer/secured/fs/:source/list/', signedIn, {}, ({ path }) => ({
    content: contractDocumentsIn(path.source),
  })),
];
