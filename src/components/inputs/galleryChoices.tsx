import { useState } from 'react';
import { View } from 'react-native';
import { ErrorText } from '@/components/text/ErrorText';
import { IS_RTL } from '@/core/theme/scale';
import { AppCheckBox } from './AppCheckBox';
import { CheckBox } from './CheckBox';
import { CheckBoxGroup, Checkbox } from './CheckBoxGroup';
import { RadioButton } from './RadioButton';
import { RadioController, RadioControllerById } from './RadioController';

const options = IS_RTL
  ? ['شقة', 'فيلا', 'مستودع مبرّد للتخزين المؤقت للبضائع في المنطقة الصناعية']
  : ['Apartment', 'Villa', 'Cooled warehouse for goods in transit in the industrial area'];
const invite = IS_RTL ? 'إرسال دعوة' : 'Send Invite';
const error = { message: IS_RTL ? 'هذا الحقل مطلوب' : 'This field is required' };
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' } as const;

function Group({ isSingleSelect, noBorder }: { isSingleSelect?: boolean; noBorder?: boolean }) {
  const [ids, setIds] = useState<(string | number)[]>(['1']);
  return (
    <CheckBoxGroup
      fieldName="types"
      list={options.map((name, id) => ({ id, name, isDisabled: !isSingleSelect && id === 1 }))}
      selectedIDS={ids}
      setValue={(_, next) => setIds(next)}
      isSingleSelect={isSingleSelect}
      noBorder={noBorder}
      checkBoxSubtitleCallback={id => (id === 0 ? options[1] : undefined)}
    />
  );
}

function Radios() {
  const [type, setType] = useState<number>(0);
  return (
    <View style={row}>
      {options.map((title, name) => (
        <RadioController key={title} name={name} type={String(type)} setType={setType} title={title} />
      ))}
      <RadioController name={9} type={type} setType={setType} title={options[0]} disabled />
    </View>
  );
}

function RadiosById() {
  const [value, setValue] = useState('buy');
  return (
    <View style={[row, { gap: 16 }]}>
      <RadioControllerById id="buy" value={value} setValue={setValue} title={options[0]} />
      <RadioControllerById id="rent" value={value} setValue={setValue} title={options[1]} />
      <RadioButton item="buy" aria-label="buy" checked={value} setChecked={setValue} />
      <RadioButton item="rent" aria-label="rent" checked={value} setChecked={setValue} />
    </View>
  );
}

function CheckBoxes() {
  const [checked, setChecked] = useState(true);
  const toggle = () => setChecked(!checked);
  return (
    <>
      <CheckBox title={options[0]} checked={checked} onPress={toggle} />
      <CheckBox title={options[1]} checked={!checked} onPress={toggle} diffrentTitle={options[0]} />
      <CheckBox title={options[2]} checked={checked} onPress={toggle} isSquare />
      <CheckBox title={options[0]} checked={!checked} onPress={toggle} isSquare />
      <View style={row}>
        <Checkbox aria-label={invite} isChecked={checked} onPress={toggle} />
        <Checkbox aria-label={invite} isChecked={!checked} onPress={toggle} />
        <Checkbox isChecked isDisabled />
        <Checkbox isDisabled />
      </View>
      <ErrorText error={error} hasMarginTop />
    </>
  );
}

function AppCheckBoxes() {
  const state = useState(true);
  return (
    <>
      <AppCheckBox state={state} text={invite} withoutSpaceBetween />
      <AppCheckBox state={state} text={invite} withSpaceBetween />
      <AppCheckBox state={state} text={options[2] as string} text2={invite} textStyle2={{ color: 'grey' }} />
      <AppCheckBox state={state} text={invite} disabled />
    </>
  );
}

export default {
  'CheckBoxGroup, one disabled': <Group />,
  'CheckBoxGroup, one choice, no border': <Group isSingleSelect noBorder />,
  RadioController: <Radios />,
  'RadioControllerById, RadioButton': <RadiosById />,
  'CheckBox, Checkbox': <CheckBoxes />,
  AppCheckBox: <AppCheckBoxes />,
};
