import { getImageAttachmentFromBlob } from '@/api/device/storedFiles';
import { answerOf, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { useLoaded } from '@/api/useLoaded';
import { TIMEOUT } from '@/app/config/environment';
import { settings } from '@/app/config/settings';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import type { ArticleId } from '../model/articles';
import { newsService } from '../newsService';

/** The operator's own look of the news. */
const loadStylesheet = () =>
  withTimeLimit(TIMEOUT, async (signal) => {
    const answer = await fetch(`${settings.publicWebHost}/outfile/newsStyle.css`, { signal });
    const style = await answer.text();
    // Android hands over what has come so far when a request is given up.
    const isWhole = answer.status === 200 && !signal.aborted;
    // A closing tag would end the page's style, and the rest would be read as markup.
    if (!isWhole || /<\/style/i.test(style)) throw new Error('No stylesheet');
    return style;
  });

/** What there is to read in place of an article. A banner goes by, and the page would stay blank. */
function wordsOf(failure: unknown) {
  const { warnings, resultInfo } = answerOf(failure);
  return warnings?.[0] || resultInfo || SOMETHING_WENT_WRONG;
}

/** An article with all that belongs to it, each part as soon as it is there. */
export function useArticle(articleId: ArticleId, isDealerNews: boolean) {
  const service = newsService(isDealerNews);
  const { value: articleDetails, hasFailed, failure } = useLoaded(articleId, service.article);
  const stylesheet = useLoaded(
    isDealerNews ? undefined : 'stylesheet',
    loadStylesheet,
    'The stylesheet of the news did not arrive',
  );
  const headerImage = useLoaded(
    (isDealerNews && articleDetails?.image.url) || undefined,
    async (id) => {
      const headers = await service.pictureHeaders();
      return getImageAttachmentFromBlob(service.pictureAddress(id), headers, 'image/png');
    },
  );
  return {
    articleDetails,
    fetchError: hasFailed ? wordsOf(failure) : undefined,
    uploadedCSS: stylesheet.value,
    dealerNewsHeaderImage: headerImage.value,
  };
}
