import { AbilityProvider } from '@casl/react';
import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ability, updateAbility } from '@/core/permissions';
import { queryClient } from '@/core/query';
import { store } from '@/core/store/store';
import { i18n, languageReady } from '@/localization/i18n';
import { TransformUnitDetailsResponse, type UnitDetailsRecord, type UnitLease } from '../data/unitDetails';
import { AdditionalInfoTabContent } from './UnitAdditionalInformation';

const owner = { id: 1, name: 'منيرة الراشد' };
const tenant = { id: 2, name: 'سعد العمري', name_ar: 'شركة أفق' };
const lease = (status: number, further?: Partial<UnitLease>) => ({
  id: 3,
  status: { id: status },
  ...further,
});

/** What the tab says, in the words of its headings. */
function headingsFor(role: string, unit: Omit<UnitDetailsRecord, 'id'>) {
  store.dispatch({ type: 'SET_DATA', payload: { id: 1, role } });
  const { unmount } = render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <AbilityProvider value={ability}>
          <NavigationContainer>
            <AdditionalInfoTabContent
              unit={TransformUnitDetailsResponse({ id: 9, ...unit })}
              onRemoveOwner={() => {}}
            />
          </NavigationContainer>
        </AbilityProvider>
      </QueryClientProvider>
    </Provider>,
  );
  const texts = {
    owner: i18n.t('UserDetailsForm.Owner Details'),
    noTenant: i18n.t('noTenantAvailable'),
    // Stands in the section of a tenant that is a company.
    tenant: i18n.t('leasing.legalRepresentative'),
    lease: i18n.t('leasing.leaseDetails'),
    noLease: i18n.t('leasing.noLeaseTitle'),
    assign: i18n.t('assign'),
    remove: i18n.t('common.remove'),
  };
  const seen = Object.entries(texts).flatMap(([name, text]) =>
    screen.queryAllByText(text).length > 0 ? name : [],
  );
  unmount();
  return seen.join(' ');
}

test('each role sees who holds the unit as far as it concerns it', async () => {
  await languageReady;
  const rented = { owner, tenant, lease: lease(31) };
  const ended = { tenant, lease: lease(33) };
  const rights = [{ action: 'UPDATE', subject: 'properties' }];

  updateAbility(rights);
  expect(headingsFor('Admins', rented)).toBe('owner tenant remove');
  expect(headingsFor('salesAndLeasingManagers', ended)).toBe('owner noTenant assign');
  // A lease that has run out counts until the tenant has left.
  expect(headingsFor('Admins', { tenant, lease: lease(32) })).toContain('owner tenant');
  expect(headingsFor('Admins', { tenant, lease: lease(32, { actual_end_at: '2026-01-01' }) })).toContain(
    'noTenant',
  );

  updateAbility([]);
  expect(headingsFor('accountAdmins', {})).toBe('owner noTenant');
  expect(headingsFor('Managers', rented)).toBe('tenant lease');
  expect(headingsFor('Owners', rented)).toBe('tenant lease');
  expect(headingsFor('Owners', { lease: [] })).toBe('noLease');
  expect(headingsFor('Owners', ended)).toBe('');
  expect(headingsFor('Tenants', rented)).toBe('owner lease');
});
