import { View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { REQUEST_STATUS } from '@/data/requestStatus';
import { CalendarIcon } from '@/icons/controls';
import { RulerIcon } from '@/icons/property';
import { Disclaimer, QuickDisclaimerSection } from './Disclaimer';
import { IconWithLabelAndTitleText } from './IconWithLabelAndTitleText';
import { RowDataCard } from './RowDataCard';
import { RowText } from './RowText';
import { SectionText } from './SectionText';

const texts = IS_RTL
  ? {
      name: 'المستأجر',
      person: 'عبدالرحمن بن عبدالعزيز المهيدب',
      phone: 'رقم الجوال',
      unit: 'الوحدة',
      place: 'مجمع الياسمين السكني، المبنى الثالث، الدور الأرضي، شقة 12',
      end: 'تاريخ انتهاء العقد',
      size: 'المساحة',
      meters: 'م²',
      price: 'السعر',
      note: 'لن يؤثر تغيير البيانات على أي عقد إيجار أو معاملة أو فاتورة سبق إنشاؤها بالبيانات القديمة.',
    }
  : {
      name: 'Tenant',
      person: 'Abdulrahman bin Abdulaziz Al Muhaidib',
      phone: 'Mobile number',
      unit: 'Unit',
      place: 'Al Yasmin Residential Compound, building three, ground floor, apartment 12',
      end: 'End of the lease',
      size: 'Size',
      meters: 'm²',
      price: 'Price',
      note: 'Changing the data will not affect any created Lease or Transactions or invoice with old data.',
    };
const phone = '+966 50 000 0004';

export default {
  'SectionText plain, reversed, copy, link, status': (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={{ gap: 12 }}>
      <SectionText title={texts.name} subtitle={texts.person} />
      <SectionText title={texts.name} subtitle={texts.person} reverseTextStyle />
      <SectionText title={texts.phone} subtitle={phone} copy />
      <SectionText title={texts.phone} subtitle="tel:+966500000004" link />
      <SectionText title={texts.name} subtitle={texts.person} status={REQUEST_STATUS.Start} />
      <SectionText title={texts.name} subtitle={null} />
    </ShadowView>
  ),
  RowText: (
    <ShadowView hasPaddingHorizontal hasPaddingVertical>
      <RowText
        leftTitle={texts.name}
        leftSubtitle={texts.person}
        rightTitle={texts.unit}
        rightSubtitle={texts.place}
      />
      <RowText
        hasMarginTop
        leftTitle={texts.size}
        leftSubtitle={120}
        middleTitle={texts.price}
        middleSubtitle="4,500"
        rightTitle={texts.end}
        rightSubtitle="31/12/2027"
      />
      <RowText
        hasMarginTop
        flexes={[1, 2.4]}
        leftTitle={texts.size}
        leftSubtitle={0}
        rightTitle={texts.phone}
        rightSubtitle={phone}
        copy
      />
      <RowText
        hasMarginTop
        leftTitle={texts.name}
        leftSubtitle={texts.person}
        rightTitle={texts.unit}
        status={REQUEST_STATUS.New}
      />
    </ShadowView>
  ),
  RowDataCard: (
    <RowDataCard
      title={texts.name}
      data={[
        { title: texts.name, subtitle: texts.person },
        { title: texts.phone, subtitle: phone },
        { title: texts.unit, subtitle: texts.place },
        { title: texts.end, subtitle: null },
        { title: texts.size, subtitle: 120 },
      ]}
    />
  ),
  IconWithLabelAndTitleText: (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
      <IconWithLabelAndTitleText
        icon={<RulerIcon />}
        label={texts.size}
        title={120}
        currency={texts.meters}
      />
      <IconWithLabelAndTitleText
        icon={<CalendarIcon fill={KivoColors.kivo_grey_600} />}
        label={texts.end}
        title="2027"
      />
      <IconWithLabelAndTitleText icon={<RulerIcon />} label={texts.unit} title={texts.place} />
      <IconWithLabelAndTitleText
        icon={<RulerIcon />}
        label={texts.name}
        title=""
        statusTitle={REQUEST_STATUS.New.name}
        statusColor={KivoColors.kivo_system_success_main}
      />
      <IconWithLabelAndTitleText label={texts.price} title={null} />
    </View>
  ),
  Disclaimer: <Disclaimer title={texts.end} subtitle={texts.note} />,
  QuickDisclaimerSection: (
    <View style={{ gap: 8 }}>
      <QuickDisclaimerSection item={{ label: texts.note, placeholder: '' }} />
      <QuickDisclaimerSection
        item={{ label: texts.note, placeholder: texts.person }}
        iconStyle={{ fill: KivoColors.kivo_system_warning_main }}
        containerStyle={{ backgroundColor: KivoColors.kivo_system_warning_lighter }}
      />
      <QuickDisclaimerSection hasIcon={false} item={{ label: texts.note }} />
    </View>
  ),
};
