import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { getUserData } from '@/api/device/userData';
import { getOutletRequest } from '@/api/outlet';
import { getValue } from '@/api/protectedStore';
import { getTokenPermissions } from '@/api/tokenClaims';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/ButtonOneTap';
import { TextStyled } from '@/components/TextStyled';
import { log } from '@/platform/log';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';
import { sellerRoleOf } from './sellerRole';

async function loadSeller() {
  const token = await getValue<string>('token');
  if (token) store.dispatch(changeUserRoleAction(sellerRoleOf(getTokenPermissions(token))));
  if (!store.getState().user.outletChecked) {
    await getOutletRequest().catch((error) => log.info('The active outlet is not known', error));
  }
  await getUserData();
}

/** Holds the place of the seller's home, and shows who is signed in and where. */
export function MainScreen() {
  const navigation = useNavigation();
  const { surname, firstName, outletCode } = useAppSelector(({ user }) => user.userProfile);
  useEffect(() => {
    loadSeller();
  }, []);

  return (
    <NotBuiltYetScreen title="Главное">
      {firstName && <TextStyled>{`${firstName} ${surname}`}</TextStyled>}
      {outletCode && <TextStyled>{`Торговая точка ${outletCode}`}</TextStyled>}
      <ButtonOneTap onPress={loadSeller} title="Обновить" type="secondary" />
      <ButtonOneTap
        onPress={() => navigation.navigate('PersonalAreaScreen' as never)}
        title="Настройки"
        type="secondary"
      />
    </NotBuiltYetScreen>
  );
}
