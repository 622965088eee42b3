import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { IS_RTL } from '@/core/theme/scale';
import { AppDropDownController } from './AppDropDownController';
import { CheckboxField } from './CheckboxField';
import { CounterField } from './CounterField';
import { DateField, DateTimeField } from './DateField';
import { FilesField } from './FilesField';
import { FormHeading, FormPage } from './FormPage';
import { PhoneField } from './PhoneField';
import { RadioField } from './RadioField';

const say = (arabic: string, english: string) => (IS_RTL ? arabic : english);

const cities = [
  { id: 1, name: say('الرياض', 'Riyadh') },
  { id: 2, name: say('جدة', 'Jeddah') },
];
const kinds = [
  { value: 'rent', title: say('إيجار', 'Rent') },
  { value: 'sale', title: say('بيع', 'Sale') },
  { value: 'both', title: say('كلاهما', 'Both'), disabled: true },
];
const required = { required: say('هذا الحقل مطلوب', 'This field is required') };

export default {
  FormPage: function Form() {
    const form = useForm({
      defaultValues: {
        name: '',
        city: 9,
        district: null,
        kind: '',
        floors: 2,
        phone: '',
        country: 'SA',
        photos: [],
        day: '',
        handover: '',
        isAgreed: false,
      },
    });
    const { control } = form;
    return (
      <View style={{ height: 1350 }}>
        <FormPage form={form} onSave={() => form.reset()}>
          <FormHeading
            title={say('معلومات المبنى', 'Building')}
            text={say('اضغط حفظ لترى الأخطاء', 'Save to see what is wrong')}
          />
          <IconTextInputController
            control={control}
            name="name"
            rules={required}
            title={say('الاسم', 'Name')}
          />
          <AppDropDownController
            control={control}
            name="city"
            placeholder={say('المدينة', 'City')}
            data={{ data: cities, isError: true, isFetchNextPageError: true }}
            stored={{ id: 9, name: say('أبها', 'Abha') }}
          />
          <AppDropDownController
            control={control}
            name="district"
            rules={required}
            placeholder={say('الحي', 'District')}
            data={{ isError: true }}
          />
          <RadioField
            control={control}
            name="kind"
            rules={required}
            title={say('النوع', 'Kind')}
            options={kinds}
          />
          <CounterField control={control} name="floors" title={say('الطوابق', 'Floors')} max={5} />
          <PhoneField
            control={control}
            name="phone"
            countryName="country"
            rules={required}
            title={say('الجوال', 'Phone')}
          />
          <DateField control={control} name="day" rules={required} title={say('اليوم', 'Day')} />
          <DateTimeField
            control={control}
            name="handover"
            rules={required}
            title={say('موعد التسليم', 'Handover')}
          />
          <CheckboxField control={control} name="isAgreed" rules={required} title={say('أوافق', 'I agree')} />
          <FilesField control={control} name="photos" rules={required} />
        </FormPage>
      </View>
    );
  },
};
