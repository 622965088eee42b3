/*
 * Signs people in and out and registers founders. A client first asks for a code, which `sendCode`
 * records under the phone number, and then sends it back with the `vid`, which `checkCode`
 * compares and uses up. After that `letIn` notes the time and issues the token. A device that has
 * signed in with a code once can later use auto-login without one.
 */
import { Hono } from 'hono';
import { api, bodyOf, ok, refuseField } from '../common/answers';
import { issueToken, tokenOf, userOf } from '../common/rights';
import type { Company } from '../company';
import { codeBody, deviceBody, founderBody, signInBody, signUpBody } from './bodies';
import { addPerson, freePhone, type Person, personByPhone, phoneIn } from './records';

export const signInRoutes = new Hono();
const routes = signInRoutes.basePath(api);

const rightCode = '1234';

/** A new code puts the earlier one out of use. */
export function sendCode({ verifications }: Company, number: string) {
  // The counter only grows, so each `vid` is new: `verification-1`, `verification-2` and so on.
  verifications.sent += 1;
  const vid = `verification-${verifications.sent}`;
  verifications.byPhone.set(number, vid);
  return { vid };
}

/**
 * A number with no verification under way is refused as expired, like one with an older `vid`. A
 * wrong code leaves the verification in place for another try; the right one deletes it, so it
 * works once. Callers must pass the number as `phoneIn` gives it, since that is the key.
 */
export function checkCode({ verifications }: Company, number: string, sent: { vid: string; code: string }) {
  if (verifications.byPhone.get(number) !== sent.vid) {
    refuseField('code', ['انتهت صلاحية رمز التحقق', 'The verification code has expired']);
  }
  if (sent.code !== rightCode) refuseField('code', ['رمز التحقق غير صحيح', 'The verification code is wrong']);
  verifications.byPhone.delete(number);
}

/**
 * Returns the person only if registered and active. `field` names the input that the refusal is
 * shown at.
 */
function admitted(person: Person | undefined, field = 'phone_number') {
  if (!person) refuseField(field, ['رقم الجوال غير مسجل', 'This phone number is not registered']);
  if (!person.isActive) refuseField(field, ['تم تعطيل هذا الحساب', 'This account has been deactivated']);
  return person;
}

function letIn(person: Person) {
  person.last_login_at = Date.now();
  return issueToken(person);
}

/**
 * Defaults for a new account admin. The empty names stand after a plain login and are overridden
 * by the details in `create-tenant`.
 */
const founder = {
  role: 'accountAdmins',
  first_name: '',
  last_name: '',
  privacy_policy_accepted: true,
} as const;

routes.post('/tenancy/send-verification', async context => {
  const { company } = context.var;
  const number = phoneIn(await bodyOf(context, codeBody));
  // Only for people already registered; a new number gets its code from the signup route, where
  // `freePhone` refuses a registered one.
  admitted(personByPhone(company, number));
  return ok(context, sendCode(company, number));
});

routes.post('/tenancy/login', async context => {
  const { company } = context.var;
  const sent = await bodyOf(context, signInBody);
  const phone_number = phoneIn(sent);
  checkCode(company, phone_number, sent);
  // Whoever asked for the code as a new user owns a company from now on.
  const person = admitted(
    personByPhone(company, phone_number) ??
      addPerson(company, { ...founder, phone_number, phone_country_code: sent.phone_country_code }),
  );
  // Remembers the device for auto-login, which looks for its id here.
  person.devices = [...(person.devices ?? []), sent.device_id];
  return ok(context, letIn(person));
});

routes.post('/tenancy/api/auto-login', async context => {
  const sent = await bodyOf(context, deviceBody);
  const person = admitted(personByPhone(context.var.company, phoneIn(sent)), 'code');
  if (!person.devices?.includes(sent.device_id)) {
    refuseField('code', ['سجّل الدخول برمز التحقق أولًا', 'Sign in with a code first']);
  }
  return ok(context, letIn(person));
});

routes.post('/tenancy/api/signup/send-verification', async context => {
  const { company } = context.var;
  return ok(context, sendCode(company, freePhone(company, await bodyOf(context, signUpBody))));
});

routes.post('/tenancy/api/signup/create-tenant', async context => {
  const { company } = context.var;
  const { vid, code, business_name, privacy_policy_accept, ...details } = await bodyOf(context, founderBody);
  // Checked before `checkCode`, so that a taken name doesn't use up the code. Somebody without a
  // `tenant_id` counts under the default name, the same one that `userView` shows.
  if (company.people.find(({ tenant_id = 'Vora' }) => tenant_id === business_name)) {
    refuseField('business_name', ['اسم المستخدم محجوز، اختر اسمًا آخر', 'This username is already taken']);
  }
  checkCode(company, phoneIn(details), { vid, code });
  const person = addPerson(company, { ...founder, ...details, tenant_id: business_name });
  return ok(context, { ...letIn(person), business_name });
});

routes.post('/tenancy/api/logout', context => {
  const person = userOf(context);
  // The token is added to the ended ones, and earlier entries stay. Without a user there is
  // nothing to end, and the answer is still ok.
  if (person) person.endedTokens = [...(person.endedTokens ?? []), tokenOf(context)];
  return ok(context);
});
