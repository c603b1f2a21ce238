import type { AppLink } from '@/platform/appLinks';

/** The reset id of a dealer's password link: what follows its last slash. */
export const getUuidFromDynamicDealerLink = ({ url }: AppLink) =>
  url.slice(url.lastIndexOf('/') + 1);
