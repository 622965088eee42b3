import { useTranslation } from 'react-i18next';
import { ModuleControl } from '@/components/buttons/ModuleControl';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { RenderList } from '@/components/lists/RenderList';
import { DirectoryItem } from '@/contacts/directory/components/DirectoryItem';
import { useDirectoryListData } from '@/contacts/directory/data/directory';
import { Modules } from '@/core/modules';
import type { ScreenProps } from '@/core/navigation';
import { useModuleFlag } from '../../data/moduleFlag';

/** The directory's switch, over its entries in the state that the switch gives them. */
export default function DirectorySettings({ navigation }: ScreenProps<'DirectorySettings'>) {
  const { t } = useTranslation();
  const [isOn, onToggle] = useModuleFlag(Modules.DIRECTORY);
  const entries = useDirectoryListData();
  return (
    <SafeView>
      <Header name={t('directorySettings.title')} navigation={navigation} />
      <ModuleControl
        module={Modules.DIRECTORY}
        text={{
          title: t('directorySettings.enable/disable_title'),
          subtitle: t('directorySettings.enable/disable_subtitle'),
        }}
        onToggle={onToggle}
      />
      <RenderList
        data={entries.data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <DirectoryItem item={item} disabled={isOn === false} />}
        ListEmptyComponent={entries.isLoadingError ? <LoadFailedLine onRetry={entries.refetch} /> : null}
      />
    </SafeView>
  );
}
