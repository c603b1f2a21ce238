/*
 * Draws one category of paid services: a heading that folds it and, while it is open, a row with a
 * check box, a name and a monthly price for each service. It holds no state. The ticks and the
 * open flag come in as props, and a press only goes out through a callback, so nothing changes on
 * screen until the parent updates its lists.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { Checkbox } from '@/components/controls/Checkbox';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { getSimRubleText } from '../../catalogue/tariffTexts';
import type { AdditionalService, ServiceCategoryData } from '../../model/catalogue';
import type { Id } from './serviceChoice';

interface ServiceProps {
  service: AdditionalService;
  isTicked: boolean;
  onPress: () => void;
  testID: string;
}

/** The whole row is the check box; the one that is drawn in it only shows the tick. */
const Service = ({ service, isTicked, onPress, testID }: ServiceProps) => (
  <Pressable
    accessibilityRole="checkbox"
    aria-checked={isTicked}
    onPress={onPress}
    style={styles.row}
    testID={testID}
  >
    <View aria-hidden style={styles.tick}>
      <Checkbox size={20} value={isTicked} />
    </View>
    <TextStyled style={style.container}>{service.name}</TextStyled>
    <TextStyled style={styles.period}>
      <TextStyled style={style.textTitle}>{getSimRubleText(service.price)}</TextStyled>
      /мес
    </TextStyled>
  </Pressable>
);

/**
 * `ticked` holds the ids of the whole screen, not of this category alone, so a service that stands
 * in two categories shows its tick in both.
 */
interface ServiceCategoryProps {
  category: ServiceCategoryData;
  ticked: Id[];
  isOpen: boolean;
  onPress: () => void;
  onServicePress: (billingId: Id) => void;
  testID: string;
}

/**
 * Rows are mounted only while the category is open. Folding it loses no ticks, because they live
 * in the parent.
 */
export const ServiceCategory = ({
  category,
  ticked,
  isOpen,
  onPress,
  onServicePress,
  testID,
}: ServiceCategoryProps) => (
  <View style={styles.category}>
    <Pressable
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.row}
      testID={testID}
    >
      <TextStyled style={styles.name} title>
        {category.name}
      </TextStyled>
      <Image source={isOpen ? icons.ChevronDownIcon : icons.ChevronRightBlackIcon} />
    </Pressable>
    {isOpen &&
      category.additionalServices.map((service) => (
        <Service
          isTicked={ticked.includes(service.billingId)}
          key={service.billingId}
          onPress={() => onServicePress(service.billingId)}
          service={service}
          testID={testId(testID, `Service.${service.billingId}`)}
        />
      ))}
  </View>
);

/**
 * `row` shapes both the heading and the services. `tick` takes the drawn box out of touch
 * handling, so a press on it reaches the row, which has the handler.
 */
const styles = StyleSheet.create({
  category: { paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: colors.verySlightBlue },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 6 },
  name: { flex: 1, fontSize: 16 },
  tick: { pointerEvents: 'none' },
  period: { color: colors.darkGray },
});
