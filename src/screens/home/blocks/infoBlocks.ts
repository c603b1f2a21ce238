import { REMOTE_CONFIG_VALUES } from '@/app/store/remoteConfig';
import { remoteConfigService } from '@/platform/remoteConfigService';

/** An announcement that the operator sets up from outside, and where a press on it leads. */
export interface InfoBlock {
  text: string;
  color?: string;
  hasIcon: boolean;
  isPressable: boolean;
  /** One that is for the user has the user's id at the end of its address. */
  page?: { url: string; title: string; isForUser: boolean };
  articleId?: number;
}

const textIn = (value: unknown) => (typeof value === 'string' ? value : '');

/** People write these records by hand, so any member may be missing or of another type. */
function infoBlockOf(item: Record<string, unknown>): InfoBlock {
  const url = textIn(item.linkForWebview);
  const title = textIn(item.infoBlockPageTitle);
  return {
    text: textIn(item.infoBlockButtonText),
    color: textIn(item.color) || undefined,
    hasIcon: item.disableIcon !== true,
    isPressable: item.disableLink !== true,
    page: url && title ? { url, title, isForUser: item.appendUserIdToUrl === true } : undefined,
    articleId: Number.parseInt(String(item.articleId), 10) || undefined,
  };
}

const isRecord = (item: unknown): item is Record<string, unknown> =>
  typeof item === 'object' && item !== null && !Array.isArray(item);

/**
 * The announcements as they are at this moment, without waiting: they have to stand in the first
 * frame. Nothing when the value cannot be read, as the text "disabled" can't.
 */
export function currentInfoBlocks(): InfoBlock[] | undefined {
  try {
    const value: unknown = JSON.parse(remoteConfigService.text(REMOTE_CONFIG_VALUES.INFO_BLOCK));
    return Array.isArray(value) ? value.filter(isRecord).map(infoBlockOf) : [];
  } catch {
    return undefined;
  }
}

/** Lays a page out for the phone's width, without zoom, and tells the app how high it came out. */
export const PAGE_SCRIPT = `
  (() => {
    const viewport = document.createElement('meta');
    viewport.name = 'viewport';
    viewport.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=0';
    document.head.append(viewport);
    window.ReactNativeWebView.postMessage(String(document.body.scrollHeight));
  })();
  true;
`;
