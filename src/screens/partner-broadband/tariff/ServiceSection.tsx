/*
 * Draws one service class of a tariff as up to two rows, one for its base option and one for its
 * additional options. It keeps no state: what is chosen comes in through `chosenOptions`, and a
 * tap hands the matching list of options to `onOpen`. The heading's icon depends on the class's
 * wording, where 'tv' or 'тв' in either case gives the television.
 */
import { Image, StyleSheet, View } from 'react-native';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme';
import { ChoiceRow } from '../frame/ChoiceRow';
import type { VsmTariffOption } from '../model/answers';
import { OptionFace } from './OptionFace';
import type { TariffSection } from './tariffs';
import type { VsmOptionChoice } from './VSMSelectOptionPopup';

/**
 * Serves as the row's label and, passed on in place of the class name, as the popup's title.
 */
const ADDITIONAL = 'Дополнительные опции';

interface ServiceSectionProps {
  section: TariffSection;
  /** Those of all classes. */
  chosenOptions: VsmTariffOption[];
  /**
   * Gets all that the popup needs: the base options as 'main', or the additional ones as
   * 'optional'.
   */
  onOpen: (choice: VsmOptionChoice) => void;
  testID?: string;
}

/** One service of a tariff with what is chosen of its options. */
export function ServiceSection({ section, chosenOptions, onOpen, testID }: ServiceSectionProps) {
  const { svcClassId, svcClassType, base, additional } = section;
  // An option belongs to this section when its `serviceId` equals the section's class id.
  const own = chosenOptions.filter(({ serviceId }) => serviceId === svcClassId);
  // There is at most one, because `withTariff` puts in one base option per class and `withOption`
  // only swaps it for another.
  const baseOption = own.find(({ isBase }) => isBase);
  const added = own.filter(({ isBase }) => !isBase).map(({ name }) => name);
  // A class without a chosen base option still gets its additional row, if it has such options.
  if (!baseOption && additional.length === 0) return null;

  return (
    <View testID={testID}>
      {baseOption && (
        <>
          <View style={styles.heading}>
            <Image source={/tv|тв/i.test(svcClassType) ? icons.TVIcon : icons.InternetBlackIcon} />
            <TextStyled accessibilityRole="header" style={styles.name} title>
              {svcClassType}
            </TextStyled>
          </View>
          {baseOption.unlimitedInternetInfo ? (
            <TextStyled style={styles.unlimited}>{baseOption.unlimitedInternetInfo}</TextStyled>
          ) : null}
          <ChoiceRow
            label="Базовая опция"
            onPress={() => onOpen({ svcClassId, svcClassType, options: base, kind: 'main' })}
            testID={testId(testID, 'BaseOption')}
          >
            <OptionFace option={baseOption} />
          </ChoiceRow>
        </>
      )}
      {additional.length > 0 && (
        <ChoiceRow
          label={ADDITIONAL}
          onPress={() =>
            onOpen({ svcClassId, svcClassType: ADDITIONAL, options: additional, kind: 'optional' })
          }
          testID={testId(testID, 'AdditionalOption')}
        >
          <TextStyled>{added.length > 0 ? added.join(', ') : 'Выбрать'}</TextStyled>
        </ChoiceRow>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8 },
  name: { flex: 1 },
  unlimited: { marginTop: 10, fontFamily: fonts.KumraTextSansWebSHORTbold },
});
