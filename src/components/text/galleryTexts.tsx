import { View } from 'react-native';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { ShadowView } from '@/components/frame/ShadowView';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { type TextVariation, textStyles } from '@/core/theme/textStyles';
import { AppText } from './AppText';
import { ErrorMessageText } from './ErrorMessageText';
import { ErrorText } from './ErrorText';
import { Line } from './Line';
import { MainText } from './MainText';
import { Space } from './Space';

const name = IS_RTL ? 'مجمع الياسمين السكني' : 'Al Yasmin Residential Compound';
const long = IS_RTL
  ? 'يسري هذا العقد لمدة سنة واحدة، ويُجدَّد تلقائيًا ما لم يُخطر أحد الطرفين الطرف الآخر قبل ستين يومًا من انتهائه.'
  : 'This lease runs for one year and renews itself unless one side tells the other sixty days before it ends.';
const error = IS_RTL ? 'رقم الجوال غير صحيح' : 'The mobile number is not valid';

const field = { height: 45, borderWidth: 1, borderRadius: 8, borderColor: KivoColors.kivo_grey_200 };

export default {
  'AppText variations': (
    <View style={{ gap: 6 }}>
      {(Object.keys(textStyles) as TextVariation[]).map(variation => (
        <AppText key={variation} variation={variation}>
          {`${name} · ${variation}`}
        </AppText>
      ))}
    </View>
  ),
  'AppText plain, regular, centred': (
    <View style={{ gap: 6 }}>
      <AppText>{name}</AppText>
      <AppText regular fontSize={14} fontWeight="600">
        {name}
      </AppText>
      <AppText textAlign="center" Tcolor={KivoColors.kivo_primary_main}>
        {name}
      </AppText>
      <AppText fontSize={14}>{long}</AppText>
      <AppText fontSize={14} numberOfLines={1}>
        {long}
      </AppText>
    </View>
  ),
  MainText: (
    <View style={{ gap: 6 }}>
      <MainText>{name}</MainText>
      <MainText size={18} color={KivoColors.kivo_primary_main} margins={[4, 4, 12]}>
        {name}
      </MainText>
      <MainText props={{ numberOfLines: 1 }}>{long}</MainText>
    </View>
  ),
  'Errors under fields': (
    <>
      <View style={field} />
      <ErrorMessageText message={error} />
      <View style={[field, { marginTop: 12 }]} />
      <ErrorText error={{ message: error }} hasMarginTop />
      <ErrorText error={{ message: '' }} />
    </>
  ),
  ShadowView: (
    <ShadowView hasPaddingHorizontal hasPaddingVertical>
      <MainText>{name}</MainText>
      <Line style={{ marginVertical: 12 }} />
      <MainText>{long}</MainText>
    </ShadowView>
  ),
  CardWithShadow: (
    <CardWithShadow>
      <MainText>{name}</MainText>
      {Space(8)}
      <MainText>{long}</MainText>
    </CardWithShadow>
  ),
};
