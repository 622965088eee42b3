/*
 * Composes the dashboard's tenant statement form from shared blocks for days, lease status and
 * tenants.
 */
import {
  DateRangeBlock,
  LeaseStatusBlock,
  ParameterForm,
  TenantsBlock,
} from '../../components/ParameterForm';

export default function TenantStatement() {
  return (
    <ParameterForm title="Tenant Statement Reports">
      <DateRangeBlock />
      <LeaseStatusBlock />
      <TenantsBlock />
    </ParameterForm>
  );
}
