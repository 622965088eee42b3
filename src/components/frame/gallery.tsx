import { AbilityProvider } from '@casl/react';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { mngmtHttp } from '@/core/http';
import { record } from '@/core/networkLog';
import { AbilityActions, AbilitySubjects, ability, updateAbility } from '@/core/permissions';
import { queryClient } from '@/core/query';
import { setNotificationCount } from '@/core/session';
import { store } from '@/core/store/store';
import { IS_RTL } from '@/core/theme/scale';
import { PenIcon } from '@/icons/general';
import { Header } from './Header';
import { MainHeader as MarketHeader } from './MarketHeader';
import NetworkLoggerModal from './NetworkLoggerModal';
import PageNotFoundScreen from './PageNotFoundScreen';
import { SafeView } from './SafeView';
import { MainHeader as SettingsHeader } from './SettingsHeader';

// An owner whose company offers its WhatsApp number.
updateAbility([{ action: AbilityActions.VIEW, subject: AbilitySubjects.NOTIFICATIONS_SUBJECT }]);
store.dispatch({ type: 'SET_DATA', payload: { id: 4, role: 'Owners' } });
store.dispatch(setNotificationCount(12));
queryClient.setQueryData(['CompanyNumberData'], { enable: '1', whatsapp_business_number: '551234567' });

const title = IS_RTL ? 'تفاصيل طلب الصيانة' : 'Maintenance request';
const long = IS_RTL
  ? 'تفاصيل عقد إيجار الوحدة أ-1204 في مجمع الياسمين'
  : 'Lease details of unit A-1204 in Al Yasmin Compound';
const navigation = { goBack() {} };
const press = () => {};

record(mngmtHttp);
const ask = () =>
  mngmtHttp.post('/notifications', { phone_number: '551234567', code: '1234' }).catch(() => {});

export default {
  Header: <Header name={title} navigation={navigation} />,
  'Header with an icon': (
    <Header
      name={long}
      navigation={navigation}
      rightIcon={<PenIcon />}
      rightIconOnPress={press}
      rightIconLabel={title}
    />
  ),
  'Header that closes': <Header name={title} showNavigate isNotification />,
  'Header of a tab': (
    <AbilityProvider value={ability}>
      <Header name={IS_RTL ? 'الرئيسية' : 'Home'} navigation={navigation} tabs hasWhatsupIcon />
    </AbilityProvider>
  ),
  'MainHeader of the marketplace': (
    <View>
      <MarketHeader title={IS_RTL ? 'تفاصيل الوحدة' : 'Unit details'} variationRight="favouriteUnFilled" />
      <MarketHeader title={long} variationRight="favouriteFilled" />
    </View>
  ),
  'MainHeader of the settings': <SettingsHeader title={long} rightCont={<PenIcon />} />,
  'SafeView with the background of the brand': (
    <View style={{ height: 300 }}>
      <SafeView hasPaddingHorizontal>
        <ScrollView>
          <AppText variation="bodyText">{long}</AppText>
        </ScrollView>
      </SafeView>
    </View>
  ),
  PageNotFoundScreen: (
    <View style={{ height: 400 }}>
      <PageNotFoundScreen headerTitle={title} />
    </View>
  ),
  NetworkLoggerModal: function Log() {
    const [isOpen, setIsOpen] = useState(false);
    return (
      <View>
        <MainButton
          variation="textFill"
          title="open"
          onPress={() => {
            setIsOpen(true);
            void ask();
          }}
        />
        <NetworkLoggerModal modalVisible={isOpen} setModalVisible={setIsOpen} />
      </View>
    );
  },
};
