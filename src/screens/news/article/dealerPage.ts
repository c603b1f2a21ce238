/*
 * Builds the HTML page of a dealer's article. The caller makes the base style for the current
 * window width and passes it in with the texts; the page builder adds a header and its rules, then
 * leaves the wrapping to the shared article page. The header's texts are escaped, while the
 * content goes in as the markup it is.
 */
import { colors } from '@/app/config/colors';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { getDealerNewsCategoryColor } from '../model/dealerArticles';
import { BODY_TEXT, getNewsArticleHtml, PICTURES_AND_FIRST_ROWS } from '../shared/articlePage';

/** Dealers' tables are wide: each scrolls sideways in its own block. */
export function getDealerNewsArticleCss(windowWidth: number) {
  // The page's padding comes off both sides: a window of 390 with a padding of 16 would leave 390
  // - 32 = 358px.
  const width = `width: ${windowWidth - 2 * HORIZONTAL_PAGE_PADDING}px !important`;
  // As a block the table can scroll, but it loses its table layout, which `tbody` takes over at
  // full width. `nowrap` keeps cells on one line, so wide rows run over and scroll.
  return `
body { margin: 0 !important; padding: 0 !important; ${width} }
p, td, div { ${BODY_TEXT} }${PICTURES_AND_FIRST_ROWS}
table { ${width}; display: block; overflow-x: auto; white-space: nowrap }
tbody { display: table; width: 100% }`;
}

/**
 * Turns the signs into numeric entities in a single pass, so the ampersands it adds aren't escaped
 * again: "A & B" becomes "A &#38; B". Missing text gives an empty string.
 */
const escaped = (text = '') => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const SERIF = 'font-family: "Kumra DisplaySerif", serif !important';

interface DealerPage {
  content?: string;
  style: string;
  description?: string;
  category?: { code?: string; title?: string };
  title?: string;
  /** As a data address: the page must never learn the token that its store wants. */
  picture?: string;
}

/** A dealer's article carries its heading inside the page. */
export function getDealerNewsArticleHtml(page: DealerPage) {
  const { content = '', style, description, category, title, picture } = page;
  const color = getDealerNewsCategoryColor(category?.code);
  const headerStyle = `
.news__category { ${color ? `background: ${color}; ` : ''}color: ${colors.white}; font-size: 12px; padding: 3px 8px; border-radius: 2px }
.news__category-container { padding-top: 3px }
.news__title { ${SERIF}; font-size: 18px; margin: 12px 0 16px }
.news__image { width: 100%; border-radius: 9px; margin-bottom: 16px }
.news__subtitle { ${SERIF}; font-size: 15px; margin-bottom: 16px }`;
  const header = `<header class="news__header">
<div class="news__category-container"><span class="news__category">${escaped(category?.title)}</span></div>
<div class="news__title">${escaped(title)}</div>
${picture ? `<img class="news__image" alt="" src="${picture}">` : ''}
<div class="news__subtitle">${escaped(description)}</div>
</header>`;
  // The passed style follows the header's rules, so between rules of equal weight it wins.
  return getNewsArticleHtml(header + content, headerStyle + style);
}
