/*
 * Shows the people around a request as Member cards: the resident, the assigned professional and
 * the service provider. For the first two, the visibility settings of the category decide whether
 * a card appears and what it says. The provider's card does not consult them.
 */
import { useTranslation } from 'react-i18next';
import { isUserAnAdminOrManager } from '@/core/permissions';
import type { ServiceCategoryRecord } from '../data/categories';
import { isServiceProviderRequest, type ServiceRequestRecord } from '../data/requests';
import { Member } from './RequestCards';

type PersonProps = {
  request: ServiceRequestRecord;
  /** Until it is known what the company hides, nobody is shown. */
  category?: ServiceCategoryRecord | null;
};

/** Who has raised the request, as far as the company shows that. An outside provider always gets to know. */
export function ResidentDetails({ request, category }: PersonProps) {
  const { t } = useTranslation();
  const visibilities = category?.serviceSettings?.visibilities;
  if (!visibilities) return null;

  // An empty set of rules switches off every check below, so an outside provider sees the name and
  // can call.
  const hidden = isServiceProviderRequest(request) ? {} : visibilities;
  const { name, image, phone_number, role } = request.resident ?? {};
  const label = t(isUserAnAdminOrManager(role) ? 'UserDetailsForm.Manager Details' : 'residentDetails');

  // Comes before the unified number, so a company that hides both name and number shows no card
  // even if show_unified_number_only is set.
  if (hidden.hide_resident_name && hidden.hide_resident_number) return null;
  if (hidden.show_unified_number_only) {
    return (
      <Member
        label={t('unifiedNumber')}
        title={request.unified_number || t('na')}
        subtitle={t('companyUnifiedNumber')}
        hasImage={false}
        hasCall={false}
      />
    );
  }
  // With just the name hidden, the phone number moves up into the title and the picture goes too.
  // With just the number hidden, name and picture stay and the call button is dropped.
  const person = hidden.hide_resident_name
    ? { title: phone_number, subtitle: t('residentContactNumber'), hasImage: false }
    : { title: name, image };
  return (
    <Member {...person} label={label} hasCall={!hidden.hide_resident_number} phoneNumber={phone_number} />
  );
}

export function ProfessionalDetails({
  request,
  category,
  isResident,
}: PersonProps & { isResident: boolean }) {
  const { t } = useTranslation();
  const { assignee } = request;
  // Unlike for the resident, a unified number does not take the professional's place here: the
  // setting removes the card. No assignee or no known settings does the same.
  const hidden = category?.serviceSettings?.visibilities;
  if (!assignee || !hidden || hidden.hide_professional_number_and_name || hidden.show_unified_number_only) {
    return null;
  }
  return (
    <Member
      label={t(isResident ? 'assignedTo' : 'assignedProfessional')}
      title={assignee.name}
      subtitle={assignee.phone_number}
      image={assignee.image}
      phoneNumber={assignee.phone_number}
    />
  );
}

export function ProviderDetails({ request: { company } }: PersonProps) {
  const { t } = useTranslation();
  return (
    <Member
      label={t('requestDetails.serviceProviderInfo')}
      title={company?.name || 'NA'}
      image={company?.logo}
      phoneNumber={company?.super_admin?.full_phone_number}
    />
  );
}
