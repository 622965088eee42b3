import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Text } from '@/components/Text';
import { AppPhoneInput } from './AppPhoneInput';
import { CustomSearchBar } from './CustomSearchBar';
import { IconTextInput } from './IconTextInput';
import { IconTextInputController } from './IconTextInputController';
import { LabeledTextInput } from './LabeledTextInput';
import { MainInput, MainInputController } from './MainInput';
import { SearchInput } from './SearchInput';

const long = 'مجمع الياسمين السكني الجديد بحي النرجس، طريق الملك عبدالعزيز، الرياض ١٣٣٢٧';

const column = { gap: 16 };

function Form() {
  const { control, handleSubmit } = useForm<{ name: string; amount: string; notes: string }>();
  return (
    <View style={column}>
      <IconTextInputController
        control={control}
        name="name"
        title="الاسم الأول*"
        placeholder="أدخل الاسم الأول"
        rules={{ required: 'الاسم الأول مطلوب' }}
      />
      <MainInputController
        control={control}
        name="amount"
        title="Amount (SAR)"
        rules={{ required: 'Amount is required' }}
        textInputOptions={{ placeholder: '0', keyboardType: 'numeric' }}
      />
      <IconTextInputController control={control} name="notes" placeholder="ملاحظات" isMultiline />
      <MainButton variation="textSolid" title="إرسال" onPress={handleSubmit(() => {})} />
    </View>
  );
}

function Phone() {
  const [number, setNumber] = useState('');
  const [formatted, setFormatted] = useState('');
  return (
    <View style={column}>
      <AppPhoneInput
        title="رقم الجوال*"
        value={number}
        onChangeText={setNumber}
        onChangeFormattedText={setFormatted}
        formattedValue={formatted}
      />
      <Text>{formatted || '—'}</Text>
      <AppPhoneInput defaultValue="1012345678" currentCode="EG" error={{ message: 'رقم الجوال غير صحيح' }} />
      <AppPhoneInput value="512345678" disabled />
    </View>
  );
}

function Search() {
  const [text, setText] = useState('');
  return (
    <View style={column}>
      <SearchInput hasPadding={false} inputOptions={{ value: text, onChangeText: setText }} />
      <SearchInput hasPadding={false} hasFilter hasBuyRent />
      <CustomSearchBar value={text} handleOnChangeText={setText} />
    </View>
  );
}

export default {
  form: Form,
  phone: Phone,
  search: Search,
  iconTextInput: (
    <View style={column}>
      <IconTextInput placeholder="Enter Name" leftIcon="search" leftIconType="icon" />
      <IconTextInput title="العنوان" value={long} />
      <IconTextInput title="العنوان" value={long} isMultiline />
      <IconTextInput title="Email" value="sara@vora" error={{ message: 'البريد الإلكتروني غير صحيح' }} />
      <IconTextInput title="رقم العقد" value="-" editable={false} />
      <IconTextInput title="Password" value="secret" isPassword />
    </View>
  ),
  mainInput: (
    <View style={column}>
      <MainInput
        title="unit price"
        options={{ value: '1,250', keyboardType: 'numeric' }}
        leftContent={<Text>SAR</Text>}
      />
      <MainInput hasCode title="Phone" options={{ value: '512345678' }} />
      <MainInput disabled title="Bank name" options={{ value: 'مصرف الراجحي' }} />
      <MainInput
        title="IBAN"
        options={{ placeholder: 'أدخل رقم الآيبان' }}
        errorMessage="رقم الآيبان مطلوب"
      />
    </View>
  ),
  labeledTextInput: (
    <View style={column}>
      <LabeledTextInput placeholder="كلمة المرور" password onChangeText={() => {}} />
      <LabeledTextInput
        title="الاسم"
        value="سارة"
        editable
        icon="search"
        onChangeText={() => {}}
        error={{ message: 'الاسم مطلوب' }}
      />
    </View>
  ),
};
