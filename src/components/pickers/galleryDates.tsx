/*
 * Samples of the date, time and nationality pickers, exported by name so that a gallery can draw
 * one at a time. The calendar and clock samples hold an open flag and the picked text; a button
 * raises the flag, and the picker's answer is printed under it. An entry's props are spread after
 * the sample's own, so they win. The inputs in the dates sample and the pickers in the nationality
 * sample run on local state, while the list of countries goes through the shared store.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Text } from '@/components/Text';
import { store } from '@/core/store/store';
import type { CountryRecord } from '@/core/store/userState';
import { DateInput } from './DateInput';
import { DateTimeInput } from './DateTimeInput';
import { HourInput } from './HourInput';
import { KivoDatePicker } from './KivoDatePicker';
import { KivoNationalityPicker } from './KivoNationalityPicker';
import { KivoTimePicker } from './KivoTimePicker';
import { SelectDays } from './SelectDays';

function Calendar(props: Partial<ComponentProps<typeof KivoDatePicker>>) {
  const [show, setShow] = useState(false);
  const [picked, setPicked] = useState('');
  return (
    <View style={{ gap: 8 }}>
      <MainButton variation="textBordered" title="فتح" onPress={() => setShow(true)} />
      <Text>{picked}</Text>
      <KivoDatePicker show={show} setShow={setShow} onConfirm={setPicked} {...props} />
    </View>
  );
}

function Time(props: Partial<ComponentProps<typeof KivoTimePicker>>) {
  const [visible, setVisible] = useState(false);
  const [time, setTime] = useState('');
  return (
    <View style={{ gap: 8 }}>
      <MainButton variation="textBordered" title="فتح" onPress={() => setVisible(true)} />
      <Text>{time}</Text>
      <KivoTimePicker visible={visible} setVisible={setVisible} setTime={setTime} {...props} />
    </View>
  );
}

function Dates() {
  // Both DateInputs read and write this one string, so a date picked in the first also appears in
  // the second.
  const [day, setDay] = useState('');
  // While this is empty, the field below shows its error; the first value that isn't empty takes
  // it away.
  const [moment, setMoment] = useState('');
  const [hour, setHour] = useState('');
  const [days, setDays] = useState(['sunday', 'monday']);
  return (
    <View style={{ gap: 16 }}>
      <DateInput
        title="visit date*"
        date={day}
        setDate={setDay}
        isCustomeDatePicker
        options={{ placeholder: 'اختر التاريخ' }}
      />
      <DateInput title="booking date" date={day} setDate={setDay} placeholder="DD/MM/YYYY" />
      <DateTimeInput
        title="تاريخ ووقت البداية*"
        type="datetime"
        value={moment}
        onChangeText={setMoment}
        placeholder="اختر التاريخ والوقت"
        dateTimePickerProps={{ minimumDate: new Date() }}
        error={moment ? null : { message: 'تاريخ البداية مطلوب' }}
      />
      <HourInput label="وقت البدء" value={hour} onChange={setHour} />
      <SelectDays selectedWorkingDays={days} setData={({ selectedDays }) => setDays(selectedDays)} />
    </View>
  );
}

function Nationality() {
  // Both pickers write here, but the lower one is given null as its value, so a choice made there
  // shows in the upper one.
  const [country, setCountry] = useState<CountryRecord>();
  // useState runs the outer function once and keeps the inner one as the state. With a single
  // arrow the dispatch would run during the first render instead of on the press.
  const [known] = useState(() => () => {
    const names = [
      'Saudi Arabia',
      'Egypt',
      'Jordan',
      'Yemen',
      'Nepal',
      'United Arab Emirates',
      'Kuwait',
      'Oman',
    ];
    // Paired with the names by position: index 3 joins Yemen to YE. A name added without its code
    // would get an empty Iso2.
    const codes = ['SA', 'EG', 'JO', 'YE', 'NP', 'AE', 'KW', 'OM'];
    store.dispatch({
      type: 'STORE_COUNTRIES',
      payload: names.map((Name, index) => ({ Name, Iso2: codes[index] ?? '', Dial: '' })),
    });
  });
  return (
    <View style={{ gap: 8 }}>
      <KivoNationalityPicker value={country} setValue={setCountry} isRequired />
      <MainButton variation="textBordered" title="تحميل الدول" onPress={known} />
      <KivoNationalityPicker value={null} setValue={setCountry} error="الجنسية مطلوبة" />
    </View>
  );
}

export default {
  calendar: () => <Calendar />,
  birthDate: () => <Calendar initialDate={null} maxDate={new Date()} />,
  appointment: () => <Calendar hasTime customHeaderTitle="حجز موعد" disabledDaysIndexes={[5, 6]} />,
  offeredTimes: () => <Calendar hasTime generatedTimeSlots={['09:00', '10:00', '11:00']} />,
  // Asks for times under timeCondition and supplies none.
  noTimes: () => <Calendar hasTime timeCondition />,
  hours: () => <Time noMinutes />,
  minutes: () => <Time />,
  dates: Dates,
  nationality: Nationality,
};
