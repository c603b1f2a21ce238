import { colors } from '@/app/config/colors';
import { fonts } from '@/components/theme/fonts';
import { fontSource } from '@/platform/htmlView';

/** The names by which the authors of articles know the brand's faces. */
const FACES = {
  'KumraTextSans-Regular': fonts.KumraTextSansWebSHORT,
  'Kumra TextSans': fonts.KumraTextSansWebSHORT,
  'Kumra DisplaySerif': fonts.KumraDisplaySerifWebSHORTbold,
};

/** Sizes go without a unit, which a page without a document type reads as pixels. */
export const BODY_TEXT =
  'font-family: "KumraTextSans-Regular", sans-serif !important; font-size: 15';

export const PICTURES_AND_FIRST_ROWS = `
img { display: block; max-width: 100%; height: auto }
table tr:first-child td { text-align: center }`;

export const NEWS_ARTICLE_CSS = `
body, p, td, div { ${BODY_TEXT} }${PICTURES_AND_FIRST_ROWS}
td, th { word-break: break-word; border-top: 1px solid ${colors.gray} }
table { border-bottom: 1px solid ${colors.gray} }`;

/** The whole page around the body of an article or of a comment; it belongs into an `HtmlView`. */
export function getNewsArticleHtml(content: string | null | undefined, style: string) {
  const faces = Object.entries(FACES).map(
    ([family, font]) =>
      `@font-face { font-family: "${family}"; src: ${fontSource(font)}; font-display: swap }`,
  );
  return `<html><head>
<meta name="viewport" content="initial-scale=1.0, maximum-scale=1.0">
<style type="text/css">
${faces.join('\n')}
body { margin: 0 !important; padding: 0 !important }
table { max-width: 100% }
${style}
</style></head><body>${content ?? ''}</body></html>`;
}
