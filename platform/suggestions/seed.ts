/*
 * Fills the company with sample suggestions: a series of older ones from random residents, then
 * two with known ids, one from a tenant with a photo and one from the manager. Residents are
 * picked from company.people and the known senders are named by id, so the people have to be there
 * first. Only the tenant's suggestion is followed by a notification.
 */
import { isResident } from '../accounts/records';
import { fromToday, momentOn } from '../common/days';
import { createDice } from '../common/dice';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { photos } from '../files/samples';
import { known } from '../known';
import { notify } from '../notifications/records';
import { suggestionMessage } from './records';

/** The oldest first. */
const wishes: [title: Text, description: Text][] = [
  [
    ['حاويات لإعادة التدوير', 'Recycling bins'],
    [
      'حاويات منفصلة للورق والبلاستيك بجانب كل عمارة.',
      'Separate bins for paper and plastic beside each building.',
    ],
  ],
  [
    ['مواقف للدراجات', 'Bicycle racks'],
    [
      'الدراجات تسد المدخل، وموقف صغير يحل المشكلة.',
      'Bicycles block the entrance; a small rack would solve that.',
    ],
  ],
  [
    ['تمديد ساعات المسبح', 'Longer pool hours'],
    [
      'نتمنى أن يبقى المسبح مفتوحًا حتى العاشرة صيفًا.',
      'We would like the pool to stay open until ten in summer.',
    ],
  ],
  [
    ['مطبات عند البوابة', 'Speed bumps at the gate'],
    [
      'السيارات تدخل مسرعة وقت خروج الأطفال إلى المدرسة.',
      'Cars come in fast while the children leave for school.',
    ],
  ],
  [
    ['خزائن للطرود', 'Parcel lockers'],
    [
      'تصل الطرود ونحن في العمل وتبقى عند الباب.',
      'Parcels arrive while we are at work, and stay at the door.',
    ],
  ],
  [
    ['إنارة ممر المشاة', 'Lights on the footpath'],
    ['الممر المؤدي إلى المسجد مظلم وقت الفجر.', 'The path to the mosque is dark at dawn.'],
  ],
  [
    ['شاحن للسيارات الكهربائية', 'A charger for electric cars'],
    ['يكفي شاحن واحد في مواقف الزوار كبداية.', "One charger in the visitors' car park would do for a start."],
  ],
  [
    ['أوقات للسيدات في النادي', "Women's hours at the gym"],
    ['فترة مسائية إضافية تناسب الموظفات.', 'One more evening slot would suit those who work.'],
  ],
  [
    ['إفطار جماعي في رمضان', 'A shared iftar in Ramadan'],
    ['إفطار واحد في الساحة يجمع الجيران.', 'One iftar in the courtyard would bring the neighbours together.'],
  ],
  [
    ['منحدر عند المدخل الخلفي', 'A ramp at the back door'],
    ['الدرجات صعبة على عربات الأطفال والكراسي المتحركة.', 'The steps are hard for prams and wheelchairs.'],
  ],
  [
    ['ري الحديقة ليلًا', 'Water the garden at night'],
    ['الري وقت الظهيرة يهدر الماء ويبلل الممرات.', 'Watering at noon wastes water and wets the paths.'],
  ],
];

export function seedSuggestions(company: Company) {
  const { suggestions, people } = company;
  const { tenant, manager, admin, formerTenant } = known.people;
  const dice = createDice('suggestions');
  // Residents up to and including formerTenant's id are passed over, so none of the random
  // suggestions is his. At least one resident with a higher id is needed, since the id of the
  // drawn one is read at once.
  const residents = people.filter(person => isResident(person) && person.id > formerTenant);

  // Both draws come from the same dice, the time first and then the sender.
  for (const [index, [title, description]] of wishes.entries()) {
    // The wishes are six days apart: index 0 gives 6 * 0 - 70, 70 days ago, and index 10, the
    // last, gives 10 days ago. That keeps them older than the two below, at 6 and 3 days. A
    // twelfth wish would fall 4 days ago, between those two, and a thirteenth 2 days ahead.
    const created_at = momentOn(fromToday(6 * index - 70), dice.share());
    suggestions.add({ title, description, initiator: dice.oneOf(residents).id, created_at });
  }
  // The id is set by hand so that it can be referred to through known; the wishes above leave
  // theirs to the table. At 3 days ago this is the latest of all, which the notification below
  // relies on.
  const newest = suggestions.add({
    id: known.suggestions.withPhoto,
    title: ['مظلات في الساحة', 'Shade in the courtyard'],
    description: [
      'لا يمكن الجلوس في الساحة قبل المغرب. مظلتان فوق المقاعد تكفيان.',
      'Nobody can sit in the courtyard before sunset. Two awnings over the benches would do.',
    ],
    initiator: tenant,
    image: addFile(company, photos.court).id,
    created_at: momentOn(fromToday(-3), 0.6),
  });
  // Added last but dated three days before the one above, so the order in the table is not the
  // order of the dates.
  suggestions.add({
    id: known.suggestions.ofStaff,
    title: ['لوحات إرشادية للزوار', 'Signs for visitors'],
    description: [
      'يسأل الزوار الحارس عن أرقام العمائر كل يوم.',
      'Visitors ask the guard for the building numbers every day.',
    ],
    initiator: manager,
    created_at: momentOn(fromToday(-6), 0.3),
  });
  // The notification bears the suggestion's own time instead of the present one. Plain objects
  // with an id are enough to name those who get it.
  notify(company, [{ id: admin }, { id: manager }], suggestionMessage(company, newest), newest.created_at);
}
