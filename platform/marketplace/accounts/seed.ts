/*
 * Adds two members to the company under ids kept in `known`, so that other code can find them
 * again: one with every personal field filled in, and one with an empty email and no gender, birth
 * date or national id.
 */
import type { Company } from '../../company';
import { known } from '../../known';

export function seedMarketAccounts({ members }: Company) {
  members.add({
    id: known.members.regular,
    first_name: ['لمى', 'Lama'],
    last_name: ['السبيعي', 'Alsubaie'],
    phone_number: '550000001',
    dial_code: '966',
    email: 'lama.alsubaie@example.com',
    interested: 'buy',
    gender: 'female',
    birth_date: '1992-04-17',
    national_id: '1087654321',
  });
  members.add({
    id: known.members.fresh,
    first_name: ['زياد', 'Ziyad'],
    last_name: ['البقمي', 'Albaqami'],
    phone_number: '550000002',
    dial_code: '966',
    email: '',
    interested: 'rent',
  });
}
