import { InviteSentContent } from './InviteSentContent';

export default { InviteSentContent: <InviteSentContent onDonePress={() => {}} /> };
