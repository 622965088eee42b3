import type { Company } from '../company';
import { known } from '../known';

/** One of the owners has just bought two units, and has not given his ID yet. */
export function seedDashboards({ people, units, handovers }: Company) {
  const knownPeople: number[] = Object.values(known.people);
  const sold = units.filter(({ owner }) => owner && !knownPeople.includes(owner));
  const first = sold.find((unit, index) => unit.owner === sold[index + 1]?.owner);
  const buyer = people.require(first?.owner ?? 0);
  Object.assign(buyer, { phone_number: known.buyersPhone, national_id: undefined, isActive: true });
  for (const { id } of sold.filter(({ owner }) => owner === buyer.id).slice(0, 2))
    handovers.add({ unit: id });
}
