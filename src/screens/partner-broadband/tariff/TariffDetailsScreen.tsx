/*
 * Shows the chosen tariff's service sections, lets their options be changed in a popup and keeps
 * the monthly total in the foot. The tariff itself comes from the route parameters, but what is
 * chosen of it comes from the order context. A tap in a section sets `choice` and opens the popup;
 * the popup writes into the order, and from there the sections and the total are drawn again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors } from '@/components/theme';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import { VsmStepFrame } from '../frame/VsmStepFrame';
import { useVsmNavigation, useVsmParams } from '../routes';
import { useVsmContext } from '../VsmContext';
import { sendOptionMetric } from './metrics';
import { ServiceSection } from './ServiceSection';
import { Promo } from './TariffCard';
import { chosenOptionsOf, sectionsOf, totalTariffPrice } from './tariffs';
import { VSMSelectOptionPopup, type VsmOptionChoice } from './VSMSelectOptionPopup';

const ID = 'TariffDetailsScreen';
const STEP = VsmAnalyticsSteps.Step3;

/** The options of the chosen tariff, and what they cost together. */
export function TariffDetailsScreen() {
  // Expected to be the tariff with which `withTariff` last filled the order. The sections are
  // built from this one and the choices from the order, so with another tariff the base rows would
  // find no chosen option.
  const { tariff } = useVsmParams<'TariffDetails'>();
  const dispatch = useAppDispatch();
  const navigation = useVsmNavigation();
  const { vsmData } = useVsmContext();
  // Outlives the popup's closing: the sheet keeps its rows while it slides away.
  const [choice, setChoice] = useState<VsmOptionChoice>();

  // `choice` says what the popup lists, and the dispatch makes it visible. Until the first call no
  // popup is rendered at all.
  const open = (opened: VsmOptionChoice) => {
    sendOptionMetric(opened.svcClassId, opened.kind, 'tap');
    setChoice(opened);
    dispatch(showPopupAction({ name: POPUP_NAMES.VSM_SELECT_OPTION_POPUP }));
  };
  // Saves nothing, because the popup has already put each change into the order.
  const order = () => {
    navigation.navigate('BackCall');
    trackVsm(STEP, 'order_tariff');
  };

  // The total is worked out from the order at each render. Options at '500 ₽' and '99.5 ₽' count
  // as 50000 and 9950 kopecks and read as 599.5; a fee that doesn't begin with a number adds 0.
  const foot = (
    <View style={styles.bar}>
      <View style={styles.total}>
        <TextStyled style={styles.label}>Абонентская плата</TextStyled>
        <TextStyled testID={testId(ID, 'Total')} title>
          {`${totalTariffPrice(vsmData)} ₽/мес.`}
        </TextStyled>
      </View>
      <ButtonOneTap
        buttonStyle={styles.order}
        onPress={order}
        testID={testId(ID, 'Order')}
        title="Заказать"
      />
    </View>
  );

  return (
    <VsmStepFrame
      headerTitle="Выбор услуг"
      mainTitle={tariff.publicName}
      popups={choice && <VSMSelectOptionPopup {...choice} testID={testId(ID, 'OptionPopup')} />}
      step={STEP}
      testID={ID}
    >
      <FormPage foot={foot}>
        {tariff.isPromo && <Promo />}
        {tariff.marketInfo ? <TextStyled>{tariff.marketInfo}</TextStyled> : null}
        {sectionsOf(tariff).map((section) => (
          <ServiceSection
            chosenOptions={chosenOptionsOf(vsmData)}
            key={section.svcClassId}
            onOpen={open}
            section={section}
            testID={testId(ID, `Service${section.svcClassId}`)}
          />
        ))}
        <TextStyled style={styles.note}>
          Дополнительные вопросы можно задать оператору Весмара при обратном звонке, а также
          уточнить информацию об условиях подключения, тарифах и дополнительных опциях.
        </TextStyled>
      </FormPage>
    </VsmStepFrame>
  );
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', marginBottom: 15 },
  total: { flex: 1, gap: 2 },
  label: { fontSize: 12, color: colors.gray },
  order: { marginBottom: 0 },
  note: { color: colors.gray },
});
