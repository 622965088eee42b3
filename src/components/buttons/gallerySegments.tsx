import { useState } from 'react';
import { View } from 'react-native';
import { IS_RTL, phoneWidth } from '@/core/theme/scale';
import { NumberPicker } from './NumberPicker';
import { AppButtonGroup, ButtonGroup, TopTabSelector } from './SegmentedControls';
import { Switch } from './Switch';

const titles: [string, string, string] = IS_RTL
  ? ['طلبات المنازل', 'طلبات الحي', 'طلبات الزوار']
  : ['Home', 'Neighbourhood', 'Visitors'];
const keys = ['HOME', 'NEIGHBOURHOOD', 'VISITOR'];
const width = phoneWidth * 0.92;

const Tabs = ({ first, count = 3 }: { first?: string; count?: number }) => (
  <TopTabSelector
    buttons={keys.slice(0, count)}
    customTitles={titles}
    state={useState(first)}
    width={width}
    styleTextTitle={{ fontSize: 14 }}
  />
);

const Positions = () => (
  <TopTabSelector returnIndex buttons={keys} customTitles={titles} state={useState(2)} width={width} />
);

const Group = ({ count = 3 }: { count?: number }) => (
  <AppButtonGroup buttons={titles.slice(0, count)} state={useState(0)} />
);

const Buttons = () => <ButtonGroup buttons={titles} state={useState('')} />;

function Pickers() {
  const [value, setValue] = useState(3);
  const set = (_: string, next: number) => setValue(next);
  return (
    <View style={{ gap: 8 }}>
      <NumberPicker value={value} fieldName="floors" setValue={set} max={5} />
      <NumberPicker value={value} fieldName="floors" setValue={set} unit={IS_RTL ? 'أشخاص' : 'people'} />
      <NumberPicker
        value={value}
        fieldName="duration"
        setValue={set}
        isDecreaseDisabled
        customValueText={IS_RTL ? 'ساعة واحدة و30 دقيقة' : '1 hour and 30 minutes'}
        styleContainer={{ width: '100%' }}
      />
    </View>
  );
}

function Switches() {
  const [isEnabled, setIsEnabled] = useState(false);
  return (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      <Switch aria-label={titles[0]} isEnabled={isEnabled} toggleSwitch={setIsEnabled} />
      <Switch aria-label={titles[1]} isEnabled={!isEnabled} toggleSwitch={next => setIsEnabled(!next)} />
      <Switch aria-label={titles[2]} disabled isEnabled toggleSwitch={setIsEnabled} />
    </View>
  );
}

export default {
  'TopTabSelector, nothing chosen yet': <Tabs />,
  'TopTabSelector, second of two': <Tabs first="NEIGHBOURHOOD" count={2} />,
  'TopTabSelector by position, third': <Positions />,
  AppButtonGroup: <Group />,
  'AppButtonGroup with one': <Group count={1} />,
  ButtonGroup: <Buttons />,
  NumberPicker: <Pickers />,
  Switch: <Switches />,
};
