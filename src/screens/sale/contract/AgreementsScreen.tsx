/*
 * Lists the contract's documents, with a row for the additional terms at the end, and has the
 * button by which the client agrees and moves on to the next step. The documents come from
 * `useContractDocuments`; a press on one hands its details to the viewer screen as route
 * parameters. Navigation and tracking both go through `useSaleStep`.
 */
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { withScreenshotProtection } from '@/app/navigation/withScreenshotProtection';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons, indexKey } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import type { ContractDocument } from '../model/saleRoutes';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { useContractDocuments } from './useContractDocuments';

const SCREEN = 'AgreementsScreen';

/**
 * Looked up by the document's exact title, so a renamed document still opens but is no longer
 * tracked. The key type allows undefined because a document may come without a filename.
 */
const OPENING_EVENTS = new Map<string | undefined, string>([
  ['Пользовательское соглашение', 'Docs_Agreement_terms_open'],
  ['Договор об оказании услуг связи', 'Docs_Agreement_rfa_open'],
]);

/** What the client may read and refuse before signing. */
export const AgreementsScreen = withScreenshotProtection(function AgreementsScreen() {
  const { isMnp, track, goOn, open } = useSaleStep('agreements');
  // Until there is a list, the loader shows and the row for additional terms is held back. An
  // empty list counts as loaded: the loader goes and that row stands alone.
  const documents = useContractDocuments(isMnp);

  // Passes on just the three fields that the viewer needs to build the address and the heading.
  // The "Документ" fallback is for the row only; the viewer gets the filename as it is.
  const read = ({ filename, fileUuid, source }: ContractDocument) => {
    const event = OPENING_EVENTS.get(filename);
    if (event) track('Docs_Agreement', event);
    open('ContractView', { filename, fileUuid, source });
  };
  const sign = () => {
    goOn();
    track('Docs_Agreement', 'docs_agreement_continue');
  };

  return (
    <SaleFrame
      headerTitle="Согласие с документами"
      mainTitle={'Ознакомьтесь с договором и\u00a0подтвердите согласие с условиями'}
      step="agreements"
      testID={SCREEN}
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list}>
        <Loader containerStyle={styles.loader} showLoader={!documents} />
        {documents?.map((document, index) => (
          <ItemElement
            key={indexKey(index)}
            onPress={() => read(document)}
            testID={testId(SCREEN, `ItemElement${index}`)}
            title={document.filename || 'Документ'}
          />
        ))}
        {documents && (
          <ItemElement
            onPress={() => open('AdditionalAgreements')}
            testID={testId(SCREEN, 'AdditionalAgreements')}
            title="Дополнительные условия"
          />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <TextStyled style={styles.consent}>
          Нажимая «Подписать договор», вы подтверждаете ознакомление с договором, Условиями оказания
          услуг связи Kumra и соглашаетесь на использование аналога собственноручной подписи
        </TextStyled>
        <ButtonOneTap onPress={sign} testID={testId(SCREEN, 'Sign')} title="Подписать договор" />
      </View>
    </SaleFrame>
  );
});

/**
 * `onPress` and `testID` are spread first, so the role and the style set here win over anything
 * passed in.
 */
const ItemElement = ({ title, ...row }: { title: string; onPress: () => void; testID: string }) => (
  <Pressable
    {...row}
    accessibilityRole="button"
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Image source={icons.FileIcon} />
    <View style={styles.ruled}>
      <TextStyled style={styles.title}>{title}</TextStyled>
      <Image source={icons.ChevronRightBlackIcon} />
    </View>
  </Pressable>
);

/**
 * The rule under an item belongs to `ruled`, not to `row`, so it starts after the file icon and
 * runs beneath the title and the chevron.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  loader: { marginTop: 48 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.5 },
  ruled: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.verySlightBlue,
  },
  // A name without blanks would make the row longer than a browser's window.
  title: { flex: 1, minWidth: 0 },
  foot: { gap: 16, paddingTop: 12, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  consent: { fontSize: 13, color: colors.darkGray, textAlign: 'center' },
});
