import { View } from 'react-native';
import { ProgressCircle } from '@/components/forms/ProgressCircle';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { REQUEST_STATUS } from '@/data/requestStatus';
import { RequestsStatusSection, StatusBadge } from './StatusBadge';

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;
const grey = () => ({ backgroundColor: KivoColors.kivo_grey_100, color: KivoColors.kivo_grey_800 });
const long = IS_RTL
  ? 'بانتظار موافقة مالك الوحدة على عرض السعر المعدّل'
  : 'waiting for the owner to accept the changed quotation';

export default {
  badge: (
    <View style={row}>
      {Object.values(REQUEST_STATUS).map(status => (
        <RequestsStatusSection key={status.id} status={status} />
      ))}
      <RequestsStatusSection status={{ id: 18, name: long }} />
    </View>
  ),
  dot: (
    <View style={row}>
      {Object.values(REQUEST_STATUS).map(status => (
        <RequestsStatusSection key={status.id} status={status} variation="dot" />
      ))}
    </View>
  ),
  StatusBadge: (
    <View style={row}>
      <StatusBadge status={{ id: 1, name: long }} renderStatusColors={grey} />
      <StatusBadge renderStatusColors={grey} />
    </View>
  ),
  ProgressCircle: (
    <View style={row}>
      <ProgressCircle />
      <ProgressCircle step={2} steps={5} />
      <ProgressCircle step={5} steps={5} />
      <ProgressCircle
        step={40}
        steps={100}
        topText="40%"
        bottomText={IS_RTL ? 'مؤجّر' : 'Rented'}
        customTextBackgroundColor={KivoColors.white}
        customCircleBackgroundColor={KivoColors.kivo_grey_200}
      />
      <ProgressCircle step={0} steps={0} />
    </View>
  ),
};
