/*
 * Composes the dashboard's property expenses form from shared blocks for the days, the properties
 * and the expense categories.
 */
import {
  DateRangeBlock,
  ExpensesCategoriesBlock,
  ParameterForm,
  PropertiesBlock,
} from '../../components/ParameterForm';

export default function PropertyExpenses() {
  return (
    <ParameterForm title="Property Expenses Reports">
      <DateRangeBlock />
      <PropertiesBlock hint="Filter which properties to include on leave it All" />
      <ExpensesCategoriesBlock />
    </ParameterForm>
  );
}
