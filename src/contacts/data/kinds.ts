import { AbilitySubjects } from '@/core/permissions';

/** What tells owners, managers and professionals apart. Tenants have screens of their own. */
export const contactKinds = {
  Owners: {
    label: 'contacts.roles.Owners',
    subject: AbilitySubjects.OWNER_SUBJECT,
    profile: 'ViewOwner',
    form: 'CreateOwner',
    addTitle: 'CreateOwner.AddNewOwner',
  },
  Managers: {
    label: 'contacts.roles.Managers',
    subject: AbilitySubjects.MANAGER_SUBJECT,
    profile: 'ViewManager',
    form: 'CreateManager',
    addTitle: 'CreateManager.AddNewManager',
  },
  serviceProfessionals: {
    label: 'contacts.roles.PROFESSIONALS',
    subject: AbilitySubjects.MAINTENANCE_SUBJECT,
    profile: 'ViewProfessional',
    form: 'CreateProfessional',
    addTitle: 'CreateProfessional.AddNewProfessional',
  },
} as const;

export type ContactKind = keyof typeof contactKinds;

/** The same kinds as the platform's paths name them. Administrators are among the "admins", and so are managers. */
export type ContactPath = 'owners' | 'admins' | 'professionals';

/** Where each kind's lists and records are cached. */
export const contactKeys = {
  owners: { list: 'ContactOwnersTenantsList', details: 'OwnerTenantDetails' },
  admins: { list: 'ContactAdminList', details: 'ContactAdminDetails' },
  professionals: { list: 'ContactProfessionalList', details: 'ProfessionalDetails' },
} as const;

export const keysOf = (type: ContactPath) => Object.values(contactKeys[type]).map(name => [name]);
