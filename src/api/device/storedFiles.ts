import { getConfig } from '@/app/store/activeConfig';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { isLocked } from '@/app/store/lock';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { files } from '@/platform/files';
import { log } from '@/platform/log';
import { toBase64 } from '@/platform/shared/base64';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { path } from '../groups/calls';
import { getDealerApiHeadersWithToken } from '../groups/dealerCalls';
import { rememberSession } from '../rememberSession';
import { appendTokenToRequestHeaders, type Headers, LONGEST_WAIT } from '../requestParts';

/** The name comes from the server: whatever folders it names, the file stays in ours. */
function plainFileName(name: string) {
  const lastPart = name.split(/[\\/]/).pop() ?? '';
  return /^\.*$/.test(lastPart) ? 'file' : lastPart;
}

/** A viewer lies over the whole app, the code screen included. So it waits for the user to be in. */
const untilUserIsIn = () =>
  new Promise<void>((resolve) => {
    const stops = [store.subscribe(look), appLifecycle.onChange(look)];
    function look() {
      if (isLocked(store.getState()) || appLifecycle.current() !== 'active') return;
      for (const stop of stops) stop();
      resolve();
    }
    look();
  });

interface Manner {
  isKeptInDownloads?: boolean;
}

/** Downloads a file of the file store and opens it; fails when the download does. */
export async function downloadFile(
  id: string,
  name: string,
  ext: string,
  mime: string,
  isDealer: boolean,
  source: string,
  manner?: Manner,
) {
  const place = path`${source}/file/${id}/download`;
  const address = isDealer ? `/gw/secured/fs/files/${place}` : `/kordealer/secured/fs/${place}`;
  const headers = await (isDealer ? getDealerApiHeadersWithToken() : appendTokenToRequestHeaders());
  await downloadAndOpen(
    getConfig(isDealer).host + address,
    headers,
    `${name}.${ext}`,
    mime,
    manner,
  );
}

/** Opens a file for the one who asked for it, and for nobody else; fails when the download does. */
export async function downloadAndOpen(
  address: string,
  headers: Headers,
  fileName: string,
  mime: string,
  { isKeptInDownloads = false }: Manner = {},
) {
  const { isRegistered } = store.getState().persist;
  const isSameSession = await rememberSession();
  // A sign-out is in the store a moment before its token is gone.
  const hasLeft = async () =>
    isRegistered !== store.getState().persist.isRegistered || !(await isSameSession());
  const uri = await files
    .download(address, headers, plainFileName(fileName))
    .catch(async (failure) => {
      if (!(await hasLeft())) throw failure;
    });
  if (!uri) return;
  await untilUserIsIn();
  if (await hasLeft()) return files.remove(uri);
  if (isKeptInDownloads) {
    await files.copyToDownloads(uri).catch((error) => log.warn('No copy in the downloads', error));
  }
  try {
    await files.open(uri, mime);
  } catch (error) {
    log.warn('No app opens the file', error);
    store.dispatch(showErrorMessageAction('Невозможно открыть файл'));
  }
}

/** A picture as a data address; fails with nothing. */
export async function getImageAttachmentFromBlob(
  url: string,
  headers: Headers,
  mime: string,
): Promise<string> {
  try {
    return await withTimeLimit(LONGEST_WAIT, async (signal) => {
      const answer = await fetch(url, { headers, signal });
      if (answer.status !== 200) throw new Error(`Rejected with status ${answer.status}`);
      const content = new Uint8Array(await answer.arrayBuffer());
      // Android hands over what has come until then as if it were all.
      if (signal.aborted) throw new Error('Only a part came in time');
      return `data:${mime};base64,${toBase64(content)}`;
    });
  } catch (error) {
    log.warn('The picture did not arrive', error);
  }
  throw undefined;
}
