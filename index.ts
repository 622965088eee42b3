import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { startCrashReports } from '@/device/crashReports';
import { fcmService } from '@/device/push';
import { HeadlessCheck } from '@/shell/HeadlessCheck';

// The console has the toolkit's warnings too; on a phone's screen they cover the application.
LogBox.ignoreAllLogs();
startCrashReports();
fcmService.installBackgroundHandler();
registerRootComponent(HeadlessCheck);
