/*
 * Lets management switch outside companies, their services and their offers on or off, and checks
 * the number given for an invitation. The handlers use arranging for the rights, as the catalogue
 * does. The switching routes find their target by ids in the body instead of the path, and flip
 * the present state, so a repeated call undoes the first.
 */
import { type Context, Hono } from 'hono';
import { api, bodyOf, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { flagAsked, list, numberAsked, searched } from '../common/lists';
import { named } from '../common/words';
import { invitationBody, providerBody, providerOfferBody, providerServiceBody } from './bodies';
import { arranging } from './catalogueRoutes';
import { offerStatusOf } from './records';
import { providerOfferView, providerView } from './views';

// The company decides which outside companies, and what of theirs, its residents get.

export const providerRoutes = new Hono();
/**
 * Registers on providerRoutes itself, under another prefix than the catalogue's.
 */
const routes = providerRoutes.basePath(`${api}/api/serviceprovider`);

/**
 * Looks the provider up by an id from the body; the field's name goes along so that a failure can
 * be tied to company_id.
 */
const providerSent = (context: Context, { company_id }: { company_id: number }) =>
  recordSent('company_id', context.var.company.providers, company_id);

routes.get('/companies', context =>
  list(
    context,
    searched(context, arranging(context).providers.all(), ({ name }) => [name]),
    (context, provider) => ({ ...named(context, provider), is_active: provider.isActive }),
  ),
);

routes.get('/companies/:id', context =>
  ok(context, providerView(context, recordIn(context, arranging(context).providers))),
);

routes.post('/companies/change-status', async context => {
  // Called for its check of rights alone, before the body is read; the provider comes from
  // providerSent.
  arranging(context);
  const provider = providerSent(context, await bodyOf(context, providerBody));
  // publishesOffers and the states of the services are left alone, so they apply again once the
  // provider is switched back on.
  provider.isActive = !provider.isActive;
  return ok(context);
});

routes.post('/companies/change-offer-available', async context => {
  arranging(context);
  const provider = providerSent(context, await bodyOf(context, providerBody));
  // Publishing can be changed in either direction only while the provider is active.
  if (!provider.isActive) refuse(409, ['مزود الخدمة غير نشط', 'The service provider is not active']);
  provider.publishesOffers = !provider.publishesOffers;
  return ok(context);
});

routes.post('/services/change-status', async context => {
  arranging(context);
  const body = await bodyOf(context, providerServiceBody);
  // The search stays within the named provider, so a service id of another one is refused.
  // refuseField doesn't return, which is why service is defined below.
  const service =
    providerSent(context, body).services.find(({ id }) => id === body.service_id) ??
    refuseField('service_id', ['المزود لا يقدم هذه الخدمة', "The provider doesn't offer this service"]);
  service.isActive = !service.isActive;
  return ok(context);
});

// Offers

routes.get('/offers', context => {
  const asked = numberAsked(context, 'company_id');
  const offers = arranging(context).providerOffers.filter(({ provider }) => provider === asked);
  // The same offers come as a page or as a plain array, depending on is_paginate.
  if (flagAsked(context, 'is_paginate')) return list(context, offers, providerOfferView);
  return ok(
    context,
    offers.map(offer => providerOfferView(context, offer)),
  );
});

routes.get('/offers/:id', context =>
  ok(context, providerOfferView(context, recordIn(context, arranging(context).providerOffers))),
);

routes.post('/offers/change-status', async context => {
  const { providerOffers } = arranging(context);
  const { company_id, offer_id } = await bodyOf(context, providerOfferBody);
  const offer = recordSent('offer_id', providerOffers, offer_id);
  // The offer is found by its own id, so its owner has to be compared with the company that was
  // sent.
  if (offer.provider !== company_id) refuseField('company_id', 'The offer is of another provider.');
  // An offer still counts on its last day: one that ends today can be switched, one that ended
  // yesterday can't.
  if (offerStatusOf(offer) === 'expired') refuse(409, ['انتهى هذا العرض', 'This offer has expired']);
  offer.isActive = !offer.isActive;
  return ok(context);
});

routes.post('/invite/send', async context => {
  const { providers } = arranging(context);
  const { dial_code, phone_number } = await bodyOf(context, invitationBody);
  // Digits alone, without spaces or a plus sign. The length is measured with a leading zero still
  // in place.
  if (!/^\d{6,14}$/.test(phone_number)) {
    refuseField('phone_number', ['رقم الهاتف غير صحيح', 'The phone number is not valid']);
  }
  // Drops one leading zero, as numbers are stored in international form: 966 with 0512345 becomes
  // +966512345. Without this step the comparison below would miss a number typed the local way.
  const number = `+${dial_code}${phone_number.replace(/^0/, '')}`;
  if (providers.find(({ admin }) => admin.full_phone_number === number)) {
    refuseField('phone_number', [
      'هذا الرقم مسجل لمزود خدمة آخر',
      'A service provider has this number already',
    ]);
  }
  return ok(context);
});
