import { registerRootComponent } from 'expo';
import { startCrashReports } from '@/device/crashReports';
import { fcmService } from '@/device/push';
import { HeadlessCheck } from '@/shell/HeadlessCheck';

startCrashReports();
fcmService.installBackgroundHandler();
registerRootComponent(HeadlessCheck);
