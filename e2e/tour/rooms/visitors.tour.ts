import { known } from '../../../platform/known';
import { walk } from '../walk';

const { approved } = known.visitorRequests;

walk([
  { route: 'VisitorsList', in: 'VisitorsTab', who: 'tenant' },
  { route: 'VisitorAccessHistory', in: 'requestsTab', who: 'admin' },
  {
    route: 'VisitorDetails',
    in: 'VisitorsTab',
    who: 'tenant',
    params: { id: approved },
    press: ['LocationMapComponent.share', 'cancel'],
  },
]);
