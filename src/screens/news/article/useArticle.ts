import { useEffect, useState } from 'react';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { getImageAttachmentFromBlob } from '@/api/device/storedFiles';
import { whileWanted } from '@/api/latestOnly';
import { answerOf, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { settings } from '@/app/config/settings';
import { log } from '@/platform/log';
import type { ArticleId, StoredFileInfo } from '../model/articles';
import { type Article, newsService } from '../newsService';

/** The operator's own look of the news; nothing when the built-in one has to do. */
async function loadStylesheet() {
  try {
    const answer = await fetch(`${settings.publicWebHost}/outfile/newsStyle.css`);
    const style = await answer.text();
    // It would end the page's style, and the rest would be read as markup.
    return answer.status === 200 && !/<\/style/i.test(style) ? style : undefined;
  } catch (error) {
    log.info('The stylesheet of the news did not arrive', error);
    return undefined;
  }
}

/** An article with all that belongs to it, each part as soon as it is there. */
export function useArticle(articleId: ArticleId, isDealerNews: boolean) {
  const [articleDetails, setArticleDetails] = useState<Article>();
  const [pinnedFiles, setPinnedFiles] = useState<StoredFileInfo[]>([]);
  const [fetchError, setFetchError] = useState<string>();
  const [uploadedCSS, setUploadedCSS] = useState<string>();
  const [dealerNewsHeaderImage, setDealerNewsHeaderImage] = useState<string>();
  const repeats = useTimesToRepeat(fetchError !== undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks again when the connection is back
  useEffect(() => {
    const service = newsService(isDealerNews);
    return whileWanted((isWanted) => {
      const loadPicture = async (id: string) => {
        const headers = await service.pictureHeaders();
        return getImageAttachmentFromBlob(service.pictureAddress(id), headers, 'image/png');
      };
      const show = (article: Article) => {
        if (!isWanted()) return;
        setFetchError(undefined);
        setArticleDetails(article);
        for (const id of new Set(article.attachments)) {
          service.fileInfo(id).then(
            (file) => setPinnedFiles((known) => [...known, file]),
            () => log.warn('An attached file is not known'),
          );
        }
        if (isDealerNews && article.image.url) {
          // Why a picture does not come is in the log already.
          loadPicture(article.image.url).then(setDealerNewsHeaderImage, () => undefined);
        }
      };

      if (!isDealerNews) loadStylesheet().then(setUploadedCSS);
      service.article(articleId).then(show, (failure) => {
        if (!isWanted()) return;
        const { warnings, resultInfo } = answerOf(failure);
        // A banner goes by, and the page would stay blank without a word.
        setFetchError(warnings?.[0] || resultInfo || SOMETHING_WENT_WRONG);
      });
    });
  }, [articleId, isDealerNews, repeats]);

  return { articleDetails, pinnedFiles, fetchError, uploadedCSS, dealerNewsHeaderImage };
}
