/*
 * Draws one tariff as a card: what it includes on the left, the fee and the choose button on the
 * right. Each figure, note or icon group is left out when the tariff has nothing to say for it, so
 * cards differ in height. The card keeps no state and reports the choice through `onChoose`.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { getAbonentFeePeriod, internetUnitOf } from '../../catalogue/tariffTexts';
import type { ShopTariff } from '../../model/catalogue';

/**
 * Keyed by the flag names in `unlimitedMedia`, so a key must match its flag letter for letter. A
 * new flag needs an entry here to get its picture and its label for screen readers.
 */
const MEDIA: Record<string, { name: string; icon: ImageSourcePropType }> = {
  unlimitedVK: { name: 'ВКонтакте', icon: icons.VkIcon },
  unlimitedWhatsApp: { name: 'WhatsApp', icon: icons.WhatsAppIcon },
  unlimitedTwitch: { name: 'Twitch', icon: icons.TwitchIcon },
  unlimitedYoutube: { name: 'YouTube', icon: icons.YtIcon },
  unlimitedDiscord: { name: 'Discord', icon: icons.DiscordIcon },
  unlimitedOdn: { name: 'Одноклассники', icon: icons.OkIcon },
  unlimitedTelegram: { name: 'Telegram', icon: icons.TelegramIcon },
  unlimitedTikTok: { name: 'TikTok', icon: icons.TikTokIcon },
  unlimitedViber: { name: 'Viber', icon: icons.ViberIcon },
};

/** A figure of 0 says as little as none. */
const Amount = ({ figure, unit }: { figure?: number; unit?: string }) =>
  figure ? (
    <TextStyled style={styles.line}>
      <TextStyled style={[styles.line, style.textTitle]}>{figure}</TextStyled>
      {unit && ` ${unit}`}
    </TextStyled>
  ) : null;

function UnlimitedMedia({ flags = {} }: { flags?: ShopTariff['unlimitedMedia'] }) {
  // Keeps the flags that are set, in the order in which the tariff lists them: { unlimitedVK:
  // true, unlimitedViber: false } gives one icon, that of unlimitedVK.
  const unlimited = Object.keys(flags).filter((key) => flags[key]);
  // Without this the words "+ безлимитные" would stand above an empty row.
  if (unlimited.length === 0) return null;
  return (
    <>
      <TextStyled numberOfLines={2} style={styles.note}>
        + безлимитные
      </TextStyled>
      <View style={styles.media}>
        {unlimited.map((key) => (
          <Image
            accessibilityLabel={MEDIA[key]?.name}
            key={key}
            source={MEDIA[key]?.icon}
            style={styles.mediaIcon}
          />
        ))}
      </View>
    </>
  );
}

interface TariffCardProps {
  tariff: ShopTariff;
  onChoose: () => void;
  testID: string;
}

/**
 * The optional parts end in `: null` instead of using `&&`, because a fee of 0 would otherwise be
 * handed to a View as bare text, which React Native refuses to render outside a Text.
 */
export function TariffCard({ tariff, onChoose, testID }: TariffCardProps) {
  // May be empty, and then the figure stands alone. With a figure of 30 and the unit "ГБ" the line
  // reads "30 ГБ интернета".
  const internetUnit = internetUnitOf(tariff);
  return (
    <View style={styles.card} testID={testID}>
      <View style={styles.contents}>
        <TextStyled title>{tariff.name}</TextStyled>
        <View style={styles.amounts}>
          <Amount figure={tariff.callsPackageOtherRussia} unit="минут" />
          <Amount figure={tariff.smsPackageRussia} unit="SMS" />
        </View>
        {tariff.unlimitedPhoneCallsKumra ? (
          <TextStyled numberOfLines={2} style={styles.note}>
            {tariff.unlimitedPhoneCallsKumra}
          </TextStyled>
        ) : null}
        {tariff.internetPackageUom ? (
          <Amount
            figure={tariff.internetPackage}
            unit={internetUnit && `${internetUnit} интернета`}
          />
        ) : null}
        <UnlimitedMedia flags={tariff.unlimitedMedia} />
      </View>
      <View style={styles.offer}>
        {tariff.abonentFee ? (
          <View style={styles.fee}>
            <TextStyled style={styles.feeFigure} title>
              {tariff.abonentFee}
            </TextStyled>
            <View>
              <TextStyled style={styles.line} title>
                {' ₽'}
              </TextStyled>
              <TextStyled style={styles.period}>
                {getAbonentFeePeriod(tariff.abonentFeePeriod)}
              </TextStyled>
            </View>
          </View>
        ) : null}
        <ButtonOneTap
          accessibilityLabel={`Выбрать: ${tariff.name}`}
          buttonStyle={styles.button}
          onPress={onChoose}
          testID={testId(testID, 'ChooseButton')}
          title="Выбрать"
          type="blackStroke"
        />
      </View>
    </View>
  );
}

/**
 * Media icons overlap by 4: each is 24 wide but takes up 20. The row's right padding of 4 makes up
 * for the last icon's negative margin, so three icons need 3 × 20 + 4 = 64, exactly what is seen.
 * Change the two values together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 18,
    borderTopWidth: 1,
    borderTopColor: colors.verySlightBlue,
  },
  contents: { flex: 1, gap: 5 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  line: { fontSize: 14 },
  note: { fontSize: 13, color: colors.darkGray },
  media: { flexDirection: 'row', flexWrap: 'wrap', paddingRight: 4 },
  mediaIcon: { width: 24, height: 24, marginRight: -4 },
  offer: { alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  fee: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  feeFigure: { fontSize: 32 },
  period: { fontSize: 12, color: colors.darkGray },
  button: { marginBottom: 0, paddingVertical: 12, paddingHorizontal: 24 },
});
