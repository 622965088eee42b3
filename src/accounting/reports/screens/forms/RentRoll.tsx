/*
 * Composes the dashboard's rent roll form, which has the shared properties block alone.
 */
import { ParameterForm, PropertiesBlock } from '../../components/ParameterForm';

export default function RentRoll() {
  return (
    <ParameterForm title="Rent Roll Report">
      <PropertiesBlock hint="Filter which properties to include or leave it All" />
    </ParameterForm>
  );
}
