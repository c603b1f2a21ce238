/*
 * Loads the units that an article's filters name and shows them in a sheet, grouped by kind. The
 * units and the article's own areas go through the scope rules, which give the subtitle and the
 * rows. When loading fails, an error text stands in place of both, and the next opening of the
 * popup tries again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { dealerNewsApi } from '@/api/groups/dealerNewsApi';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { useLoaded } from '@/api/useLoaded';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useAppSelector } from '@/app/store/store';
import { TextStyled } from '@/components/text/TextStyled';
import type { DealerArticle } from '@/screens/news/model/dealerArticles';
import { visibilityScope } from '../news/visibilityScope';
import { DealerDetailsInfoListItem, InfoSheet } from './InfoSheet';

const NAME = POPUP_NAMES.DEALER_NEWS_INFO_POPUP;

type Addressees = Pick<DealerArticle, 'displayAreas' | 'displayAreaFilters'>;

/** All or nothing: without one of its units an article would seem to be for other people. */
async function findUnits(wanted: NonNullable<Addressees['displayAreaFilters']>) {
  // The requests run side by side, and the first failure rejects the whole. A filter that lacks
  // its id or type counts as a failure as well.
  const units = await Promise.all(
    wanted.map(({ subunitId, subunitType }) =>
      subunitId !== undefined && subunitType
        ? dealerNewsApi.fetchSubunitByTypeAndId(subunitId, subunitType)
        : Promise.reject(undefined),
    ),
  );
  // A unit answered with null is no failure; it is just left out.
  return units.filter((unit) => unit !== null);
}

interface DealerNewsInfoPopupProps {
  /** None until the article has arrived. */
  articleDetails?: Addressees;
  testID?: string;
}

/** Tells to which part of the dealer network an article is addressed. */
export function DealerNewsInfoPopup({ articleDetails, testID }: DealerNewsInfoPopupProps) {
  const wanted = articleDetails?.displayAreaFilters ?? [];
  // The key is made from the content, so an equal list in a new array gives the same key. With no
  // filters there is no key.
  const units = useLoaded(wanted.length > 0 ? JSON.stringify(wanted) : undefined, () =>
    findUnits(wanted),
  );
  // An earlier failure does not count while another try is running.
  const hasFailed = units.hasFailed && !units.isLoading;

  const isOpen = useAppSelector(({ app }) => app.popup?.name === NAME);
  const [wasOpen, setWasOpen] = useState(isOpen);
  // Compares with the last render to catch the moment of opening. React allows setting state while
  // rendering if a condition ends it, and storing the new value does that here.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    // Asks on opening alone; a failure while the sheet is open does not start another try by
    // itself, which could go on without end.
    if (isOpen && hasFailed) units.askAgain();
  }

  // Undefined before the article arrives and after a failure, so neither can be taken for an
  // article meant for everybody.
  const scope =
    articleDetails && !hasFailed
      ? visibilityScope(articleDetails.displayAreas, units.value ?? [])
      : undefined;
  const subtitle = hasFailed ? SOMETHING_WENT_WRONG : scope?.subtitle;
  return (
    <InfoSheet isLoading={units.isLoading} name={NAME} testID={testID} title="Область видимости">
      {subtitle && <TextStyled style={styles.subtitle}>{subtitle}</TextStyled>}
      {scope?.rows.map((row) => (
        <DealerDetailsInfoListItem key={row.title} {...row} />
      ))}
    </InfoSheet>
  );
}

const styles = StyleSheet.create({ subtitle: { marginTop: 16 } });
