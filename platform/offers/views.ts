/*
 * Turns stored offers and their categories into the records that the client reads. Both functions
 * only read: the company and the signed-in person come from the request's context, texts are
 * worded for that request, and what an offer shows depends on its reader.
 */
import type { Context } from 'hono';
import type { OfferCategoryRecord } from '@/engagement/offers/data/categories';
import type { OfferRecord } from '@/engagement/offers/data/offers';
import { isResident, nameOf } from '../accounts/records';
import { flag } from '../common/answers';
import { signedIn } from '../common/rights';
import { bothNames, named, say } from '../common/words';
import { addressOf, fileView, iconOf } from '../files/views';
import { type Offer, type OfferCategory, redemptionOf } from './records';

/**
 * A category without an icon gets the tag icon. The type is the same for each category.
 */
export const offerCategoryView = (context: Context, category: OfferCategory): OfferCategoryRecord => ({
  ...named(context, category),
  ...bothNames(category.name),
  status: flag(category.isActive),
  image: iconOf(context, category.icon ?? 'tag'),
  type: '2',
});

export function offerView(context: Context, offer: Offer): OfferRecord {
  const { company } = context.var;
  const reader = signedIn(context);
  const { id, promo } = offer;
  const category = company.offerCategories.get(offer.category);
  // The callback's offer is the redemption's own field and hides the parameter, so it is compared
  // with the id.
  const redemptions = company.redemptions.filter(({ offer }) => offer === id);
  // Called for readers who aren't residents, so names are looked up for them alone. Three
  // redemptions, one of them by a person who isn't in company.people, give two entries here, while
  // requests_count stays 3.
  const redeemers = () =>
    redemptions.flatMap(({ id, person }) => {
      const redeemer = company.people.get(person);
      return redeemer ? { id, user_name: say(context, nameOf(redeemer)) } : [];
    });

  return {
    id,
    title: say(context, offer.title),
    description: say(context, offer.description),
    provider_name: say(context, offer.provider_name),
    provider_logo: fileView(context, offer.provider_logo)?.url,
    image: fileView(context, offer.image)?.url,
    category: category ? named(context, category) : null,
    requests_count: redemptions.length,
    status: redemptionOf(company, offer, reader) ? 'redeemed' : null,
    service_provider_status: offer.isOfProvider ? 'active' : null,
    promo_code_type: promo?.type ?? null,
    ...(promo?.type === 'online' && { promo_code: promo.code, website: promo.website }),
    ...(promo?.type === 'qrcode' && { qrcode_link: addressOf(context, `/redeem/${id}/${reader.id}`) }),
    // Residents don't learn of each other.
    ...(!isResident(reader) && { offer_requests: redeemers() }),
  };
}
