import { KivoColors } from '@/core/theme/palette';
import { TickInCircle } from '@/icons/general';
import { UpdateAppContent } from './UpdateAppContent';

type DoneContentProps = { title: string; subtitle: string; buttonText: string; onButtonPress: () => void };

/** What an alert holds that says that something has worked. */
export const DoneContent = (props: DoneContentProps) => (
  <UpdateAppContent
    {...props}
    icon={<TickInCircle />}
    buttonFill={KivoColors.white}
    buttonTextColor={KivoColors.kivo_system_success_main}
  />
);
