/*
 * Composes the dashboard's lease statement form from the shared lease status and tenant blocks.
 */
import { LeaseStatusBlock, ParameterForm, TenantsBlock } from '../../components/ParameterForm';

export default function LeaseStatement() {
  return (
    <ParameterForm title="Lease Statement Reports">
      <LeaseStatusBlock />
      <TenantsBlock />
    </ParameterForm>
  );
}
