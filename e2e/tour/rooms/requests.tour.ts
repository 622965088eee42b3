/*
 * Opens service requests in their various states, as the admin, owner, tenant and professional see
 * them. The state comes from the id picked out of `known.requests`. Where a step changes
 * something, the row looks at what reached the platform, either in the body of the last status
 * change or in the company's own records.
 */
import { known } from '../../../platform/known';
import { fill, press, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const { requests } = known;

/**
 * Undefined when no such request was sent, which makes `toMatchObject` fail.
 */
const lastBody = (type: string) => platform.requests(`POST /rf/requests/change-status/${type}`).at(-1)?.body;

walk([
  { route: 'RequestDetails', who: 'admin', params: { requestID: requests.quoteRaised } },
  { route: 'RequestDetails', who: 'admin', title: 'canceled', params: { requestID: requests.canceled } },
  { route: 'RequestDetails', who: 'owner', title: 'of a provider', params: { requestID: requests.provided } },
  { route: 'RequestDetails', who: 'owner', title: 'of a visit', params: { requestID: requests.visit } },
  {
    route: 'RequestDetails',
    in: 'requestsTab',
    who: 'tenant',
    title: 'the reasons',
    params: { requestID: requests.assigned },
    press: ['إلغاء', 'requests.cancelRequestPlaceholder'],
  },
  {
    route: 'RequestDetails',
    who: 'tenant',
    title: 'the rating',
    params: { requestID: requests.unrated },
    async steps() {
      await press('4 / 5', 'common.submit');
      // Looks at the rating the platform has stored, so the fourth of five stars must arrive as
      // the number 4 and on the right request.
      expect(platform.company.ratings.all().at(-1)).toMatchObject({ request: requests.unrated, rate: 4 });
    },
  },
  {
    route: 'ManagerRequestDetails',
    who: 'admin',
    params: { requestID: requests.toManager },
    press: ['إلغاء', 'requests.cancelRequestPlaceholder', 'requests.other'],
    // The reason 'other' has been chosen and nothing typed when this text is looked for.
    steps: () => see('cancellationReasonRequired'),
  },
  {
    route: 'RequestsStartRequest',
    who: 'professional',
    params: { requestID: requests.accepted },
  },
  {
    route: 'RequestsStartRequest',
    who: 'professional',
    title: 'the quotation',
    params: { requestID: requests.started, raise: true },
    press: ['add'],
    async steps() {
      // Typed in Arabic digits on purpose: the body must carry the number 40, not the text '٤٠'.
      await fill('enterTotalAmount', '٤٠');
      await press('startRequest.raiseQuotation');
      expect(lastBody('quoteRaised')).toMatchObject({ total_fees: 40 });
    },
  },
  {
    route: 'RequestsCompleteRequest',
    who: 'professional',
    // Runs after sign-in and before the route opens, so the screen meets the changed category. The
    // whole `flow` is replaced, and with this permission `common.next` is pressed without adding a
    // photo.
    before: () => {
      const permissions = { not_require_professional_upload_request_photo: true };
      platform.company.categories.require(1).flow = { permissions };
    },
    params: { requestID: requests.quoteAccepted },
    press: ['common.next'],
    steps: () => see('requests.requestCompleteMessageOtp'),
  },
]);
