const status = (id: number, name_en: string, name_ar: string, priority = 1) => ({
  id,
  name_en,
  name_ar,
  type: 'unit',
  priority,
  active: 1,
});

export enum UnitStatusNames {
  SOLD = 23,
  SOLD_LEASED = 24,
  LEASED = 25,
  VACANT = 26,
}

export const UnitStatus = {
  [UnitStatusNames.SOLD]: status(23, 'Sold', 'مباعة'),
  [UnitStatusNames.SOLD_LEASED]: status(24, 'Sold & Leased', ' مباعة و مؤجرة'),
  [UnitStatusNames.LEASED]: status(25, 'Leased', 'مؤجرة', 6),
  [UnitStatusNames.VACANT]: status(26, 'Vacant', 'متاحة'),
};
