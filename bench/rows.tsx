import { registerRootComponent } from 'expo';
import { RenderList } from '@/components/lists/RenderList';
import { AppText } from '@/components/text/AppText';
import { CardWithShadow } from '@/components/text/CardWithShadow';
import { languageReady } from '@/localization/i18n';

const rows = Array.from({ length: 5000 }, (_, index) => ({ id: index, name: `الوحدة ${index + 1}` }));

const Rows = () => (
  <RenderList
    data={rows}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item }) => (
      <CardWithShadow>
        <AppText testID="row" variation="h5">
          {item.name}
        </AppText>
        <AppText variation="smallText">الرياض، حي الملقا، طريق أنس بن مالك</AppText>
      </CardWithShadow>
    )}
  />
);

void languageReady.then(() => registerRootComponent(Rows));
