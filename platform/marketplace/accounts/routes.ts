/*
 * Registers marketplace members, signs them in by a code sent to their phone, and lets them see,
 * edit or close their account. Both ways in have two steps: one request sends a code, and the next
 * checks it under the same line name before a token is given. Sign-in shares its two addresses
 * with another sign-in, so `ofMarketplace` looks at the body and passes on what isn't meant for
 * these handlers. The handlers behind it must therefore be registered later than these. Members
 * live in `company.members`, at most one to a phone number.
 */
import { type Context, Hono, type Next } from 'hono';
import { z } from 'zod';
import type { MarketProfileRecord } from '@/core/store/marketplace';
import { codeBody, email, gender, signUpBody } from '../../accounts/bodies';
import { phoneIn } from '../../accounts/records';
import { checkCode, sendCode } from '../../accounts/signIn';
import { api, bodyOf, ok, recordIn, refuseField } from '../../common/answers';
import { say } from '../../common/words';
import type { Company } from '../../company';
import { type Member, signedInMember, tokenFor } from './records';

export const marketAccountRoutes = new Hono();
const routes = marketAccountRoutes.basePath(api);

/**
 * Accepts 966 and "966" and stores both as "966", so later comparisons are between strings. Text
 * with a plus sign is refused.
 */
const dialCode = z.union([z.int(), z.string().regex(/^\d+$/)]).transform(String);
const confirmation = { vid: z.string(), code: z.string(), fcm_token: z.string().optional() };

const details = {
  first_name: z.string().min(1),
  last_name: z.string().min(1),
  email,
  interested: z.enum(['buy', 'rent', 'buying', 'renting', 'investing']),
  gender: gender.optional(),
};

/**
 * Both registration steps check these fields, so a faulty form is refused before a code goes out.
 */
const registrationBody = signUpBody.extend({ ...details, dial_code: dialCode });

const profileBody = z.object({
  ...details,
  phone_number: z.string(),
  phone_country_code: dialCode,
  birth_date: z.union([z.literal(''), z.iso.date()]),
});

/**
 * Compares exactly, so the number has to be in the form that `phoneIn` gives.
 */
const memberByPhone = ({ members }: Company, number: string) =>
  members.find(({ phone_number }) => phone_number === number);

const registered = (company: Company, number: string) =>
  memberByPhone(company, number) ??
  refuseField('phone_number', ['رقم الجوال غير مسجل', 'This phone number is not registered']);

/**
 * Gives the number back so that a caller can check and use it in one step. Registration asks
 * twice, before sending the code and before adding the member, because the number may be taken in
 * between.
 */
function unregistered(company: Company, number: string) {
  if (!memberByPhone(company, number)) return number;
  return refuseField('phone_number', ['رقم الجوال مسجل مسبقًا', 'This phone number is already registered']);
}

/** A code for the marketplace opens no management account of the same number. */
const lineOf = (number: string) => `marketplace ${number}`;

/** The sheet says that it is the marketplace's. The full screen is known by its bare country beside a captcha. */
const ofMarketplace =
  (handle: (context: Context) => Promise<Response>) => async (context: Context, next: Next) => {
    // A body that isn't JSON becomes null and goes on to the next handler instead of failing here.
    // Hono keeps the body it has read, so it can be read again afterwards.
    const sent = await context.req.json().catch(() => null);
    // The order matters: `in` throws on null, and the first test has already ruled that out.
    const isOfScreen = typeof sent?.phone_country_code === 'string' && 'recaptcha_token' in sent;
    return sent?.is_market_place || isOfScreen ? handle(context) : next();
  };

routes.post(
  '/tenancy/send-verification',
  ofMarketplace(async context => {
    const { company } = context.var;
    // An unknown number is refused before a code is made.
    const member = registered(company, phoneIn(await bodyOf(context, codeBody)));
    return ok(context, sendCode(company, lineOf(member.phone_number)));
  }),
);

routes.post(
  '/tenancy/login',
  ofMarketplace(async context => {
    const { company } = context.var;
    const sent = await bodyOf(context, codeBody.extend(confirmation));
    const member = registered(company, phoneIn(sent));
    // The line name must be the one the code was sent under, and the check must come before the
    // token is made.
    checkCode(company, lineOf(member.phone_number), sent);
    return ok(context, { token: tokenFor(member), user_id: member.id });
  }),
);

routes.post('/tenancy/marketplace/register/send-verification', async context => {
  const { company } = context.var;
  const number = unregistered(company, phoneIn(await bodyOf(context, registrationBody)));
  // Answers with the code's `vid` alone, under the name `id`, unlike the sign-in, which returns
  // all that `sendCode` gives.
  return ok(context, { id: sendCode(company, lineOf(number)).vid });
});

routes.post('/tenancy/marketplace/register', async context => {
  const { company } = context.var;
  const sent = await bodyOf(context, registrationBody.extend(confirmation));
  const phone_number = unregistered(company, phoneIn(sent));
  checkCode(company, lineOf(phone_number), sent);
  const { first_name, last_name, email, interested, gender, dial_code } = sent;
  const member = company.members.add({
    first_name,
    last_name,
    email,
    interested,
    gender,
    dial_code,
    phone_number,
  });
  return ok(context, { access_token: tokenFor(member), user_id: member.id });
});

/**
 * The phone goes out in two forms: with dial code 966 and number 501234567, `phoneNumber` is the
 * bare number and `phone_number` is "+966501234567".
 */
function profileView(context: Context, member: Member): MarketProfileRecord {
  const { id, email, gender, dial_code, interested, birth_date, national_id } = member;
  const [firstName, lastName] = [say(context, member.first_name), say(context, member.last_name)];
  return {
    ...{ id, email, gender, dial_code, interested, birth_date, national_id, firstName, lastName },
    name: `${firstName} ${lastName}`,
    nationalityId: national_id,
    phoneNumber: member.phone_number,
    phone_number: `+${dial_code}${member.phone_number}`,
  };
}

routes.get('/tenancy/marketplace/profile/me', context =>
  ok(context, profileView(context, signedInMember(context))),
);

routes.post('/profile/edit-profile', async context => {
  const member = signedInMember(context);
  const { phone_number, phone_country_code, birth_date, ...sent } = await bodyOf(context, profileBody);
  // The form sends the number along, with or without the dial code: 501234567 and 966501234567
  // both count as unchanged. Any other value is refused, since the sign-in and the token both rest
  // on the number.
  const sameNumber = [member.phone_number, member.dial_code + member.phone_number];
  if (!sameNumber.includes(phone_number) || phone_country_code !== member.dial_code) {
    refuseField('phone_number', ['لا يمكن تغيير رقم الجوال', "The phone number can't be changed"]);
  }
  // Changes the stored member in place. The phone fields were split off above and can't be
  // overwritten, an empty birth date clears the old one, and a gender that wasn't sent stays as it
  // was.
  Object.assign(member, sent, { birth_date: birth_date || undefined });
  return ok(context);
});

/** Each member may end only the own account. */
routes.post('/visitors/:id', context => {
  const { members } = context.var.company;
  const own = signedInMember(context);
  // The id in the path has to lead to the very record of whoever asks. Once it is removed,
  // `memberOf` no longer finds the member, so the token stops working too.
  members.remove(recordIn(context, members, member => member === own));
  return ok(context);
});
