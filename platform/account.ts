import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { parseArabic } from '@/core/format';
import type { SessionUser } from '@/core/store/userState';
import { bodyOf, ok, refuse, refuseField, say } from './answers';
import { countryIn } from './company';
import { createPeople, createPerson, type Person } from './people';

const rightCode = '1234';
const tokenForm = /^person-(\d+)-\d+$/;

const country = z.union([z.string(), z.object({ id: z.string() }).transform(({ id }) => id)]);

const codeRequest = z.object({ phone_number: z.string(), phone_country_code: country });
const signIn = codeRequest.extend({
  code: z.string(),
  vid: z.string(),
  device_id: z.string().min(1),
  fcm_token: z.string().optional(),
});
const signUp = codeRequest.extend({ privacy_policy_accept: z.literal(true) });
const newCompany = signUp.extend({
  email: z.union([z.literal(''), z.email()]),
  national_id: z.string(),
  first_name: z.string().min(1),
  last_name: z.string().min(1),
  vid: z.string(),
  code: z.string(),
  business_name: z.string().regex(/^[A-Za-z0-9]+$/, 'The business name is invalid.'),
});

/** Who may sign in, who is signed in, and the codes that are under way. */
export function createAccounts() {
  const people = createPeople();
  const codes = new Map<string, string>();
  const revoked = new Set<string>();
  let sent = 0;
  let tokens = 0;

  const byPhone = (number: string) =>
    people.find(person => person.phone_number === number && !person.isDeleted);

  /** Tokens name their person, so that a sign-in outlives a restart of the platform. */
  function issueToken(person: Person) {
    tokens += 1;
    return { token: `person-${person.id}-${Date.now() + tokens}`, is_account_admin: person.is_account_admin };
  }

  function tokenOf(context: Context) {
    return context.req.header('Authorization')?.replace('Bearer ', '') ?? '';
  }

  function current(context: Context): Person {
    const token = tokenOf(context);
    const id = Number(tokenForm.exec(token)?.[1]);
    const person = people.find(one => one.id === id && !one.isDeleted);
    if (!person || revoked.has(token)) return refuse(401, 'Unauthenticated.');
    return person;
  }

  /** The number as it is registered: in ASCII digits, without the zero that is dialled within the country. */
  function numberIn(context: Context, body: z.infer<typeof codeRequest>) {
    const number = parseArabic(body.phone_number).replace(/^0/, '');
    const form = body.phone_country_code === 'SA' ? /^5\d{8}$/ : /^\d{6,14}$/;
    if (form.test(number)) return number;
    return refuseField('phone_number', say(context, 'رقم الجوال غير صحيح', 'The phone number is not valid'));
  }

  /** A new code puts the earlier one out of use. */
  function sendCode(number: string) {
    sent += 1;
    const vid = `verification-${sent}`;
    codes.set(number, vid);
    return { vid };
  }

  function checkCode(context: Context, number: string, vid: string, code: string) {
    if (codes.get(number) !== vid) {
      refuseField('code', say(context, 'انتهت صلاحية رمز التحقق', 'The verification code has expired'));
    }
    if (code !== rightCode) {
      refuseField('code', say(context, 'رمز التحقق غير صحيح', 'The verification code is wrong'));
    }
    codes.delete(number);
  }

  const unknown = (context: Context) =>
    refuseField('phone_number', say(context, 'رقم الجوال غير مسجل', 'This phone number is not registered'));

  function register(details: Partial<Person> & { phone_number: string }) {
    const person = createPerson(people.length + 1, { role: 'accountAdmins', ...details });
    people.push(person);
    return person;
  }

  /** What the application gets to see of a person. */
  const recordOf = (context: Context, { devices, isDeleted, ...user }: Person): SessionUser => ({
    ...user,
    nationality: countryIn(context, user.nationality?.Iso2),
  });

  const routes = new Hono();

  routes.post('/tenancy/send-verification', async context => {
    const number = numberIn(context, await bodyOf(context, codeRequest));
    if (!byPhone(number)) return unknown(context);
    return ok(context, sendCode(number));
  });

  routes.post('/tenancy/login', async context => {
    const body = await bodyOf(context, signIn);
    const number = numberIn(context, body);
    checkCode(context, number, body.vid, body.code);
    // Whoever asked for the code as a new user owns a company from now on.
    const person = byPhone(number) ?? register({ phone_number: number });
    person.devices.push(body.device_id);
    return ok(context, issueToken(person));
  });

  routes.post('/tenancy/api/auto-login', async context => {
    const body = await bodyOf(context, signIn.omit({ code: true, vid: true }));
    const person = byPhone(numberIn(context, body)) ?? unknown(context);
    if (!person.devices.includes(body.device_id)) {
      refuseField('code', say(context, 'سجّل الدخول برمز التحقق أولاً', 'Sign in with a code first'));
    }
    return ok(context, issueToken(person));
  });

  routes.post('/tenancy/api/signup/send-verification', async context => {
    const number = numberIn(context, await bodyOf(context, signUp));
    if (byPhone(number)) {
      refuseField(
        'phone_number',
        say(context, 'رقم الجوال مسجل مسبقاً', 'This phone number is already registered'),
      );
    }
    return ok(context, sendCode(number));
  });

  routes.post('/tenancy/api/signup/create-tenant', async context => {
    const body = await bodyOf(context, newCompany);
    const { vid, code, business_name, first_name, last_name, email, national_id } = body;
    const phone_number = numberIn(context, body);
    if (people.some(({ tenant_id }) => tenant_id === business_name)) {
      refuseField(
        'business_name',
        say(context, 'اسم المستخدم مستخدم مسبقاً', 'This username is already taken'),
      );
    }
    checkCode(context, phone_number, vid, code);
    const details = { phone_number, first_name, last_name, email, national_id, tenant_id: business_name };
    return ok(context, { ...issueToken(register(details)), business_name });
  });

  routes.post('/tenancy/api/logout', context => {
    revoked.add(tokenOf(context));
    return ok(context, null);
  });

  routes.get('/tenancy/api/me', context => ok(context, recordOf(context, current(context))));

  routes.post('/tenancy/api/accept-terms', context => {
    current(context).privacy_policy_accepted = true;
    return ok(context, null);
  });

  return { people, current, numberIn, recordOf, routes };
}

export type Accounts = ReturnType<typeof createAccounts>;
