/*
 * Lists the reports as cards, each with bullets on its contents, and opens the form of the one
 * pressed. Each card has its own permission check, so a user may see both, one or neither. The
 * names given to `navigate` must be those registered in `reportRoutes`, where "LeaseStatement" is
 * the form that sends a request.
 */
import { useTranslation } from 'react-i18next';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import type { ScreenProps } from '@/core/navigation';
import { Can } from '@/core/permissions';
import { HammerIcon, LeaseStatementIcon } from '@/icons/general';
import { type Bullet, ReportCard } from '../components/ReportCard';

/**
 * Made once outside the component, so the card gets the same array at every render. The order here
 * is the order handed to the card.
 */
const leaseStatementData: Bullet[] = [
  { title: 'reports.leaseStatementContent.completeList' },
  { title: 'reports.leaseStatementContent.showsAsOfDate' },
  { title: 'reports.leaseStatementContent.showsBalanceOwed' },
];

const maintenanceData: Bullet[] = [
  { title: 'reports.maintenanceRequestsContent.showsMaintenanceRequests' },
  { title: 'reports.maintenanceRequestsContent.containsInformation' },
  { title: 'reports.maintenanceRequestsContent.displaysServicePro' },
];

/** The reports that the user may have made. */
export default function ReportScreen({ navigation }: ScreenProps<'ReportScreen'>) {
  // Hiding a card only removes the way in from here; the routes themselves are registered without
  // regard to permissions.
  const { t } = useTranslation();
  return (
    <SafeView>
      <MainHeader title={t('reports.title')} />
      <ScrollableView hasPaddingHorizontal>
        <Can I="VIEW" a="leaseStatementReports">
          <ReportCard
            title={t('reports.leaseStatement')}
            leftIcon={<LeaseStatementIcon />}
            descData={leaseStatementData}
            onPress={() => navigation.navigate('LeaseStatement')}
          />
        </Can>
        <Can I="VIEW" a="maintenanceRequestReports">
          <ReportCard
            title={t('reports.maintenanceRequests')}
            leftIcon={<HammerIcon />}
            descData={maintenanceData}
            onPress={() => navigation.navigate('MaintenanceRequests')}
          />
        </Can>
      </ScrollableView>
    </SafeView>
  );
}
