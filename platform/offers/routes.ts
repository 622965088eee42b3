/*
 * Serves offers, their categories and their redemptions. A handler that changes something settles
 * the caller's right before it reads a body, and checks what was sent before it touches the tables
 * or notifies people. The checks have no `return` after them, so they count on `refuse` and its
 * like to end the request by throwing. `isOpenTo` decides who is told of an offer, who can redeem
 * it and, except for publishers, who sees it.
 */
import { type Context, Hono } from 'hono';
import {
  bodyOf,
  checked,
  formOf,
  management,
  ok,
  recordIn,
  recordSent,
  refuse,
  refuseField,
} from '../common/answers';
import { numberAsked, pageOf } from '../common/lists';
import { allowed, signedIn } from '../common/rights';
import { addUpload } from '../files/records';
import { notify } from '../notifications/records';
import { categoryNames, newOffer, offerChange, redemption } from './bodies';
import { isOpenTo, isPublisher, newOfferMessage, type Offer, redeemedMessage, redemptionOf } from './records';
import { offerCategoryView, offerView } from './views';

export const offerRoutes = new Hono();
const routes = offerRoutes.basePath(management);

routes.get('/categories', context => {
  signedIn(context);
  const { type, status } = context.req.query();
  if (type !== '2') refuseField('type', 'The selected type is invalid.');
  const categories = context.var.company.offerCategories.filter(
    ({ isActive }) => isActive || status === 'all',
  );
  return ok(
    context,
    categories.map(category => offerCategoryView(context, category)),
  );
});

routes.post('/categories', async context => {
  allowed(context, 'UPDATE', 'offers');
  const name = await bodyOf(context, categoryNames);
  return ok(
    context,
    offerCategoryView(context, context.var.company.offerCategories.add({ name, isActive: true })),
  );
});

function ownCategory(context: Context) {
  allowed(context, 'UPDATE', 'offers');
  return recordIn(context, context.var.company.offerCategories);
}

// Each call flips the state, so a repeated request undoes the first.
routes.get('/categories/change-status/:id', context => {
  const category = ownCategory(context);
  category.isActive = !category.isActive;
  return ok(context);
});

routes.put('/categories/:id', async context => {
  const category = ownCategory(context);
  category.name = await bodyOf(context, categoryNames);
  return ok(context, offerCategoryView(context, category));
});

routes.delete('/categories/:id', context => {
  // Offers keep the id of a removed category; editing one then needs a category that still exists.
  context.var.company.offerCategories.remove(ownCategory(context));
  return ok(context);
});

/** Those who publish offers see them all. */
function isSeen(context: Context) {
  // The right is checked here, when the condition is made, so calling `isSeen` once guards the
  // whole route. The condition it returns is then run for each offer.
  const reader = allowed(context, 'VIEW', 'offers');
  const seesAll = isPublisher(reader);
  return (offer: Offer) => seesAll || isOpenTo(context.var.company, offer)(reader);
}

routes.get('/offers', context => {
  const wanted = numberAsked(context, 'category_id');
  const offers = context.var.company.offers
    .filter(isSeen(context))
    .filter(({ category }) => wanted === undefined || category === wanted);
  // `reverse` works in place, on the array that `filter` has just made. It comes before paging so
  // that the first page has the offers added last.
  const { rows, paging } = pageOf(context, offers.reverse());
  return ok(context, { list: rows.map(offer => offerView(context, offer)), pagination: paging });
});

routes.get('/offers/:id', context =>
  ok(context, offerView(context, recordIn(context, context.var.company.offers, isSeen(context)))),
);

routes.post('/offers', async context => {
  const author = allowed(context, 'CREATE', 'offers');
  const { company } = context.var;
  const form = await formOf(context);
  // Places come as `model_ids[0]`, `model_ids[1]` and so on, and are gathered here under one name.
  // The indexed names and the picture files are still in the object, but `newOffer` drops keys it
  // doesn't know.
  const { category_id, model_type, model_ids, ...sent } = checked(newOffer, {
    ...Object.fromEntries(form),
    model_ids: [...form].filter(([name]) => /^model_ids\[\d+]$/.test(name)).map(([, id]) => id),
  });
  if (sent.date_to <= sent.date_from) {
    refuseField('date_to', ['يجب أن ينتهي العرض بعد بدايته', 'The offer must end after it starts']);
  }
  const needsPlaces = sent.role === 'Owners' || sent.role === 'Tenants';
  // Role, kind and ids must agree: Tenants with `building` and one id pass, Owners without ids
  // don't, and Admins, or an offer without a role, can name no place.
  if (needsPlaces !== Boolean(model_type) || needsPlaces !== model_ids.length > 0) {
    refuseField('model_ids', 'Properties are named for owners and tenants, and for nobody else.');
  }
  for (const id of model_ids) {
    if (model_type === 'community') recordSent('model_ids', company.communities, id);
    else recordSent('model_ids', company.buildings, id);
  }

  // The category is looked up before the pictures are added, and both come before the offer, so an
  // unknown category leaves nothing behind.
  const offer = company.offers.add({
    ...sent,
    category: recordSent('category_id', company.offerCategories, category_id).id,
    provider_logo: addUpload(company, 'provider_logo', form.get('provider_logo')).id,
    image: addUpload(company, 'image', form.get('image')).id,
    places: model_type && { kind: model_type, ids: model_ids },
    promo: { type: 'qrcode' },
  });
  // An offer that starts later is open to nobody yet, so its audience is empty and no message goes
  // out.
  const audience = company.people.filter(isOpenTo(company, offer)).filter(person => person !== author);
  notify(company, audience, newOfferMessage(company, offer));
  return ok(context, offerView(context, offer));
});

function ownOffer(context: Context, action: 'UPDATE' | 'DELETE') {
  allowed(context, action, 'offers');
  const offer = recordIn(context, context.var.company.offers);
  if (offer.isOfProvider)
    refuse(403, ['هذا العرض يديره مزود الخدمة', 'The service provider manages this offer']);
  return offer;
}

routes.post('/offers/:id', async context => {
  const offer = ownOffer(context, 'UPDATE');
  if (context.req.query('_method') !== 'PUT') refuse(405, 'The POST method is not supported for this route.');
  const { company } = context.var;
  const form = await formOf(context);
  // `offerChange` has no dates, role or places, so these stay as published whatever the form
  // holds.
  const { category_id, ...texts } = checked(offerChange, Object.fromEntries(form));
  // A picture that isn't in the form keeps its present file id.
  const picture = (name: 'image' | 'provider_logo') =>
    form.has(name) ? addUpload(company, name, form.get(name)).id : offer[name];
  Object.assign(offer, texts, {
    category: recordSent('category_id', company.offerCategories, category_id).id,
    image: picture('image'),
    provider_logo: picture('provider_logo'),
  });
  return ok(context, offerView(context, offer));
});

routes.delete('/offers/:id', context => {
  context.var.company.offers.remove(ownOffer(context, 'DELETE'));
  return ok(context, null, ['تم حذف العرض', 'The offer has been deleted']);
});

routes.post('/offer_requests', async context => {
  const person = allowed(context, 'REDEEM', 'offers');
  const { company } = context.var;
  const { offer_id, user_id } = await bodyOf(context, redemption);
  if (user_id !== person.id) refuseField('user_id', 'An offer is redeemed for oneself.');
  const offer = recordSent('offer_id', company.offers, offer_id);
  // Publishers have no exception here as they have for seeing: they too must be in the audience
  // while the offer runs.
  if (!isOpenTo(company, offer)(person)) refuse(422, ['هذا العرض غير متاح', 'This offer is not available']);
  // One redemption for each person and offer. No `await` lies between this test and the `add`
  // below, so two requests at once can't both pass.
  if (redemptionOf(company, offer, person)) {
    refuse(422, ['سبق أن استبدلت هذا العرض', 'You have already redeemed this offer']);
  }
  company.redemptions.add({ offer: offer.id, person: person.id });
  notify(company, company.people.filter(isPublisher), redeemedMessage(company, offer));
  return ok(context);
});
