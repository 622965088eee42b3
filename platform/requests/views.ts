/*
 * Turns service requests and the ratings of professionals into the records that the application
 * reads. The row for lists and the full details both start from the same basics, which depend on
 * who is asking, and then replace or add fields of their own. Because those basics are spread
 * first, the fields written after them win. Texts are worded for the context, amounts go through
 * `riyals` and moments through `inUtc`, except for the appointment, which keeps its local digits.
 */
import type { Context } from 'hono';
import type { RatesRecord } from '@/contacts/data/reviews';
import type { ServiceRequestRecord } from '@/requests/data/requests';
import { personView } from '../accounts/views';
import { inUtc } from '../common/days';
import { riyals } from '../common/money';
import { positionView } from '../common/positions';
import { signedIn } from '../common/rights';
import { named, say } from '../common/words';
import { attachedTo } from '../files/records';
import { filesView, fileView, iconOf } from '../files/views';
import { invoiceAddress } from './invoice';
import {
  hasInvoice,
  isRated,
  lastStepOf,
  NEIGHBOURHOOD,
  type QuotationLine,
  type RequestStatus,
  rateOf,
  ratingsOf,
  requestStatuses,
  type ServiceRequest,
  stepTo,
  TO_MANAGER,
} from './records';

/**
 * Gives null when nobody is found, so callers may pass an optional id such as that of an assignee.
 * Just these few fields of the person's view are copied, which keeps the rest of it out of every
 * request.
 */
function memberView(context: Context, id?: number) {
  const person = context.var.company.people.get(id);
  if (!person) return null;
  const { name, phone_number, image, role } = personView(context, person);
  return { id: person.id, name, phone_number, image, role };
}

/** What lists and details both say, in their own words. */
function basicsOf(context: Context, request: ServiceRequest) {
  const { units, buildings, communities, subCategories, serviceTypes } = context.var.company;
  // The lookups here tolerate a gap: without a unit, the building and the community stay undefined
  // too, and the views below check for that before they use them.
  const unit = units.get(request.unit);
  const subCategory = subCategories.get(request.subCategory);
  const type = serviceTypes.get(request.type);
  // A place that isn't found keeps its position as undefined. Filtering it out instead would move
  // the community into `building`.
  const [building, community] = [buildings.get(unit?.building), communities.get(unit?.community)].map(
    place => place && named(context, place),
  );
  const isProfessional = signedIn(context).role === 'serviceProfessionals';
  // These fields are spread into both answers as they stand. An appointment of "2041-03-11 16:00"
  // becomes "2041-03-11T16:00:00.000000Z", with no shift between time zones, and a request without
  // a provider gets the company id 0.
  const both = {
    id: request.id,
    category: { id: request.category },
    sub_category: subCategory && named(context, subCategory),
    type: type && {
      name: say(context, type.name),
      fee_type: type.fee_type,
      price: riyals(type.price),
      fee_from: riyals(type.fee_from),
      fee_to: riyals(type.fee_to),
    },
    // The Z means nothing: the digits are those on the wall.
    date_time: request.appointment ? `${request.appointment.replace(' ', 'T')}:00.000000Z` : null,
    company_id: request.provider?.id ?? 0,
    assignee: memberView(context, request.assignee),
    // He is to hear it from the resident.
    confirmation_code: isProfessional ? null : request.confirmation_code,
  };
  // The unit, its places, the icon and the status stay outside `both` because the two views give
  // them different shapes. Put inside, they would be spread into answers that don't expect them.
  return {
    both,
    unit,
    building,
    community,
    icon: subCategory?.icon,
    status: named(context, requestStatuses[lastStepOf(request).status]),
  };
}

export function requestRowView(context: Context, request: ServiceRequest): ServiceRequestRecord {
  const { both, unit, building, community, icon, status } = basicsOf(context, request);
  // As long as work hasn't begun there is no such step, and `start_date` is null.
  const started = stepTo(request, 'started');
  // `type` must come after the spread to replace the one in `both`. The row also carries the
  // sub-category twice: as `sub_category`, and once more as `subCategory` with its icon.
  return {
    ...both,
    // The older interface takes requests without a type.
    type: both.type ?? named(context, context.var.company.categories.require(request.category)),
    subCategory: both.sub_category && { ...both.sub_category, icon: { url: icon && iconOf(context, icon) } },
    last_request_status: status,
    start_date: started ? inUtc(started.at) : null,
    unit: unit && { name: say(context, unit.name), rf_building: building, rf_community: community },
  };
}

/** The steps between the main ones go without a name. */
const unnamed: RequestStatus[] = ['accepted', 'quoteRaised', 'quoteAccepted', 'quoteRejected'];

export function requestView(context: Context, request: ServiceRequest): ServiceRequestRecord {
  const { company } = context.var;
  const { both, unit, building, community, status } = basicsOf(context, request);
  // Who took a step, and why, is told of the last step alone. The list of all steps below gives
  // just their status and moment.
  const { by, reason } = lastStepOf(request);
  const { car, quotation } = request;
  // A request can lack a provider, and then `company` is null. `rf_id` doesn't depend on this
  // lookup, since it is read from the request itself.
  const provider = company.providers.get(request.provider?.id);
  // Undefined until there is a quotation. The same amount is given twice, as the provider's cost
  // and as the total.
  const total = quotation && riyals(quotation.total);
  // No quotation and a quotation without such lines both give null, never an empty list, since a
  // length of 0 counts as missing here.
  const linesView = (lines?: readonly QuotationLine[]) =>
    lines?.length
      ? lines.map(({ description, amount }) => ({
          description: say(context, description),
          amount: riyals(amount),
        }))
      : null;
  // The request's own attachments come first, then the files that were attached to it by its id.
  // Those are filed under another kind for the neighbourhood category, so the kind has to match
  // the category or they won't be found.
  const photos = filesView(context, [
    ...request.attachments,
    ...attachedTo(company, request.category === NEIGHBOURHOOD ? 'complaint' : 'request', request.id),
  ]);

  // The `assignee` further down replaces the one from `both` to add his rate, and stays null where
  // nobody is assigned. A position stored with the request goes before that of the unit, but
  // without a unit neither is shown.
  return {
    ...both,
    status: { ...status, by: memberView(context, by), reason: reason && say(context, reason) },
    request_statuses: request.history.map(({ status, at }) => ({
      rf_status_id: `${requestStatuses[status].id}`,
      name: unnamed.includes(status) ? '' : say(context, requestStatuses[status].name),
      created_at: inUtc(at),
    })),
    start_time: inUtc(request.created_at),
    created_at: inUtc(request.created_at),
    unit: unit && {
      name: say(context, unit.name),
      building_name: building?.name,
      community_name: community?.name,
      maps: positionView(context, request.maps ?? unit.map),
    },
    rf_id: request.provider?.number,
    company: provider
      ? {
          name: say(context, provider.name),
          logo: fileView(context, provider.logo)?.url,
          super_admin: { full_phone_number: provider.admin.full_phone_number },
          service_provider_cost: total,
        }
      : null,
    visitor: [...(request.visitors ?? [])],
    data: car && {
      car_model: say(context, car.car_model),
      car_color: say(context, car.car_color),
      car_plate: say(context, car.car_plate),
    },
    description: say(context, request.description),
    attachments: photos,
    files: request.category === TO_MANAGER ? photos : [],
    before_starting: filesView(context, request.before_starting ?? []),
    after_completing: filesView(context, request.after_completing ?? []),
    resident: memberView(context, request.resident),
    unified_number: company.profile.unified_number,
    assignee: both.assignee && { ...both.assignee, rate: rateOf(company, both.assignee.id) },
    is_rated: isRated(company, request),
    service_cost: quotation && riyals(quotation.service),
    spare_parts: linesView(quotation?.spareParts),
    additional_fees: linesView(quotation?.additionalFees),
    total_cost: total,
    invoice_url: hasInvoice(request) ? invoiceAddress(context, request) : null,
  };
}

/** A professional's reviews, the newest first, and how often each number of stars was given. */
export function ratesView(context: Context, professional: number): RatesRecord {
  // Newest first means the larger `created_at` first, hence b minus a.
  const ratings = ratingsOf(context.var.company, professional).sort((a, b) => b.created_at - a.created_at);
  const rateCounts: Record<string, number> = {};
  // Ratings of 5, 5 and 3 give { 3: 1, 5: 2 }. A number of stars that nobody gave has no key,
  // rather than a 0.
  for (const { rate } of ratings) rateCounts[rate] = (rateCounts[rate] ?? 0) + 1;
  return {
    rateCounts,
    rates: ratings.map(({ id, by, rate, tags, comment, created_at }) => ({
      id,
      created_by: memberView(context, by)?.name,
      rate,
      tags: [...tags],
      comment: comment && say(context, comment),
      created_at: inUtc(created_at),
    })),
  };
}
