/*
 * Turns visitor requests, cars and catalogues into the records sent to clients. Texts are put into
 * the reader's language with `say`, except in `optionsView`, which gives both. Units, buildings
 * and the people behind each step are looked up at the time of the answer, so a changed name shows
 * in old requests too, and whatever can't be found is left undefined.
 */
import type { Context } from 'hono';
import type { CarFeatureOption, ParkingCarRecord } from '@/visitors/data/cars';
import type { VisitorRequestRecord } from '@/visitors/data/visitorRequests';
import { isResident } from '../accounts/records';
import { personView } from '../accounts/views';
import { written } from '../common/days';
import { inArabic, inEnglish, say, type Text } from '../common/words';
import { addressOf, fileView } from '../files/views';
import { type Catalogue, carColors, carMakes } from './catalogue';
import { type Car, type Visitor, type VisitorRequest, visitorNameOf, visitorStatuses } from './records';

/**
 * Taken from one status but used for all, since the steps share one shape. It includes undefined,
 * for a step that has not happened.
 */
type Step = VisitorRequest['steps']['cancelled'];

/**
 * Cuts off the first 11 characters, a ten-character date and its separator, and leaves the time.
 */
const timeOf = (step: Step) => step && written(step.at).slice(11);

/**
 * A step that has not happened and a person no longer found both give undefined.
 */
function actorView(context: Context, step: Step) {
  const person = context.var.company.people.get(step?.by);
  if (!person) return undefined;
  const { name, phone_number, job_title } = personView(context, person);
  const standing: Text = isResident(person) ? ['ساكن', 'Resident'] : ['موظف', 'Staff'];
  // `||` rather than `??`, so that an empty job title also falls back to "Resident" or "Staff".
  return { name, phone_number, role: job_title || say(context, standing) };
}

const visitorView = (context: Context, { first_name, last_name, id_number, phone_number }: Visitor) => ({
  first_name: say(context, first_name),
  last_name: say(context, last_name),
  id_number,
  phone_number,
});

/**
 * A value that the catalogue doesn't know is shown as it is kept.
 */
const titleOf = (context: Context, catalogue: Catalogue, value: string) =>
  say(context, catalogue.get(value) ?? value);

export function requestView(context: Context, request: VisitorRequest): VisitorRequestRecord {
  const { units, buildings, communities } = context.var.company;
  const { id, day, time, car, steps } = request;
  // The unit leads to its building and community; if it is gone, all three names are undefined.
  const unit = units.get(request.unit);
  const nameOf = (place?: { name: Text }) => place && say(context, place.name);
  const status = visitorStatuses[request.status];
  // The passes route reads the id back from the start of this file name.
  const pass = addressOf(context, `/passes/${id}.svg`);
  const visitor = say(context, visitorNameOf(request));

  // The kept "HH:mm" gets its seconds here, so "14:30" is sent as "14:30:00". Companions have no
  // id of their own and are numbered by position from 1. The car's colour goes out as its
  // catalogue value in both fields, not as a name.
  return {
    id,
    ...visitorView(context, request),
    visit_date: day,
    visit_time: `${time}:00`,
    visit_reason: 'reason',
    status: say(context, status.name),
    status_value: String(status.id),
    unit_details: {
      unit_name: nameOf(unit),
      building_name: nameOf(buildings.get(unit?.building)),
      community_name: nameOf(communities.get(unit?.community)),
    },
    visitor_id_photo: fileView(context, request.idPhoto),
    car_details: car && {
      type: titleOf(context, carMakes, car.make),
      numbers: car.plate_number,
      letters: car.plate_char,
      color: car.color,
      color_code: car.color,
    },
    other_visitors: request.others.map((other, index) => ({ id: index + 1, ...visitorView(context, other) })),
    checkin_time: timeOf(steps.checkedIn),
    checkout_time: timeOf(steps.checkedOut),
    checkedin_by: actorView(context, steps.checkedIn),
    checkedout_by: actorView(context, steps.checkedOut),
    cancelled_by: actorView(context, steps.cancelled),
    cancel_reason: say(context, steps.cancelled?.reason ?? ''),
    qr_code: pass,
    qr_code_client: say(context, [
      `تصريح دخول ${visitor}، يُعرض عند البوابة: ${pass}`,
      `The check-in pass of ${visitor}, to be shown at the gate: ${pass}`,
    ]),
  };
}

/**
 * `value` is what a client sends back when it saves the car, `title` what it shows.
 */
export const carView = (
  context: Context,
  { id, make, color, plate_number, plate_char }: Car,
): ParkingCarRecord => ({
  id,
  make: { value: make, title: titleOf(context, carMakes, make) },
  color: { value: color, title: titleOf(context, carColors, color) },
  plate_number,
  plate_char,
});

/**
 * The options come in the order in which the catalogue lists them.
 */
export const optionsView = (catalogue: Catalogue): CarFeatureOption[] =>
  [...catalogue].map(([value, title]) => ({ value, title_ar: inArabic(title), title_en: inEnglish(title) }));
