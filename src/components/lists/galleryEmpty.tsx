/*
 * Shows the empty-state content once for each listed type, and also without a type and with a long
 * subtitle and no button.
 */
import { View } from 'react-native';
import { IS_RTL } from '@/core/theme/scale';
import { NoData } from './NoData';
import { NoDataContent, type NoDataType } from './NoDataContent';

/**
 * The order here is the order of the entries in the gallery.
 */
const types: NoDataType[] = [
  'fav',
  'result',
  'payment',
  'visit',
  'serviceProvider',
  'serviceProviderOffers',
  'community',
  'building',
  'noTypes',
  'contact',
];

const long = IS_RTL
  ? 'قائمة عقود الإيجار لديك فارغة حاليًا. يمكنك إنشاء عقد إيجار جديد بالضغط على زر «إضافة».'
  : "Your lease list is currently empty. You can create a new lease by clicking the 'Add' button.";

/**
 * Each type is its own caption, so a type named like a handwritten entry would replace it in the
 * spread below.
 */
const byType = Object.fromEntries(types.map(type => [type, <NoDataContent key={type} type={type} />]));

export default {
  NoData: (
    <View style={{ height: 500 }}>
      <NoData />
    </View>
  ),
  'no type': <NoDataContent />,
  'long, button off': <NoDataContent type="noTypes" subTitle={long} hasButton={false} />,
  ...byType,
};
