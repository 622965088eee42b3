import { useState } from 'react';
import { View } from 'react-native';
import { IS_RTL } from '@/core/theme/scale';
import type { PropertyPickerRecord } from '../data/propertyPicker';
import { FloorPlansSection } from './FloorPlansSection';
import { PropertyItem } from './PropertyItem';

const place = IS_RTL
  ? { city: 'الرياض', district: 'الياسمين', community: 'واحة الياسمين', building: 'عمارة النخيل' }
  : { city: 'Riyadh', district: 'Al Yasmin', community: 'Al Yasmin Oasis', building: 'Al Nakheel' };

const community: PropertyPickerRecord = {
  id: 1,
  name: place.community,
  city: { id: 1, name: place.city },
  district: { id: 1, name: place.district },
  buildings_count: 0,
  units_count: 12,
  images: [{ id: 1, url: '/stored/1000003.webp' }],
};

const building: PropertyPickerRecord = {
  id: 2,
  name: place.building,
  community: { id: 1, name: place.community },
  units_count: 5,
  images: [{ id: 2, url: '/nowhere' }],
};

const plans = [1000002, 1000003].map(id => ({ id, url: `/stored/${id}.webp` }));

export default {
  'PropertyItem to choose': function Choice() {
    const [chosen, setChosen] = useState<number>();
    return (
      <View style={{ gap: 16 }}>
        {[community, building].map((item, index) => (
          <PropertyItem
            key={item.id}
            item={item}
            variant={index === 0 ? 0 : 1}
            selected={item.id === chosen}
            setSelected={({ id }) => setChosen(id)}
          />
        ))}
        <PropertyItem item={community} variant={0} selected isSelectionDisabled setSelected={() => {}} />
      </View>
    );
  },
  FloorPlansSection: <FloorPlansSection data={plans} onPress={() => {}} />,
  'FloorPlansSection with one plan': <FloorPlansSection data={plans.slice(1)} onPress={() => {}} />,
  'PropertyItem assigned': <PropertyItem item={building} fromProfessionalFlow />,
};
