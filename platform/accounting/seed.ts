/*
 * Fills a company's books with sample data. `seedAccounting` completes the invoice settings,
 * enters the known stories, bills a choice of leases, adds sundries for owners and last settles
 * most of what is due. The stories have to come first, because `known.transactions` names them by
 * id. They are also kept out of the settling, so the overdue one stays unpaid and the partly paid
 * one keeps its rest. Their dates count from today, so they don't age.
 */
import { addDays, addMonths, type Day, fromToday, momentOn, today } from '../common/days';
import { createDice, type Dice, inTurn } from '../common/dice';
import { halalas, percentOf } from '../common/money';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { paper } from '../files/samples';
import { known } from '../known';
import type { Lease } from '../leasing/records';
import { notify } from '../notifications/records';
import { transactionCategories as categories, type TransactionCategory } from './catalogue';
import { paidMessage, reminderMessage } from './news';
import { billLease, pay, type Transaction } from './records';

/**
 * Repeats are weights: three of the eight entries are bank transfers and two are Mada.
 */
const methods = [4, 4, 4, 2, 2, 3, 1, 5] as const;

const taxed: TransactionCategory[] = [categories.serviceCharges, categories.maintenance];

type Entry = { assignee: number; unit: number; riyals: number; entered: Day; due_on: Day; details?: Text };

/**
 * 1,000 riyals of service charges become 100,000 halalas plus 15,000 of tax, 115,000 in all, while
 * utilities stay untaxed. The part is picked by the unit's id, and a category without parts gets
 * none.
 */
function enter(company: Company, category: TransactionCategory, entry: Entry, share = 1) {
  const net = halalas(entry.riyals);
  const tax = taxed.includes(category) ? percentOf(net, 15) : 0;
  return company.transactions.add({
    category: category.id,
    subcategory: inTurn(category.subcategories, entry.unit)?.id,
    assignee: entry.assignee,
    unit: entry.unit,
    amount: net + tax,
    tax,
    due_on: entry.due_on,
    details: entry.details,
    payments: [],
    created_at: momentOn(entry.entered, share),
  });
}

function seedStories(company: Company) {
  const { tenant, owner, formerTenant } = known.people;
  const { home, ownersFlat, ownersVilla, vacant } = known.units;
  const story = (assignee: number, unit: number, riyals: number, entered: number, due: number) => ({
    assignee,
    unit,
    riyals,
    entered: fromToday(entered),
    due_on: fromToday(due),
  });
  // The type demands an entry for each name in `known.transactions`. The table isn't told these
  // names when it gives out ids, so the order of the entries has to fit the known ids.
  const stories: Record<keyof typeof known.transactions, [TransactionCategory, Entry]> = {
    overdue: [categories.utilities, story(tenant, home, 386.4, -25, -10)],
    partlyPaid: [categories.serviceCharges, story(tenant, home, 1000, -6, 9)],
    ofOwner: [categories.serviceCharges, story(owner, ownersVilla, 4200, -1, 20)],
    payout: [categories.payout, story(owner, ownersFlat, 11_250, 0, 0)],
    refund: [categories.refund, story(formerTenant, vacant, 2500, 0, 14)],
  };
  for (const [category, entry] of Object.values(stories)) enter(company, category, entry);

  // `map` loses the fixed length and the order of the names, so the cast must follow the list if
  // that changes.
  const [overdue, partlyPaid, payout] = (['overdue', 'partlyPaid', 'payout'] as const).map(name =>
    company.transactions.require(known.transactions[name]),
  ) as [Transaction, Transaction, Transaction];
  const paid_at = fromToday(-3);
  // Leaves 750 of 1,150 riyals open, a rest that the test of payments counts on.
  const payment = pay(company, partlyPaid, {
    amount: halalas(400),
    paid_at,
    method: 4,
    details: ['الدفعة الأولى، حوالة من حساب المستأجر', "First part, from the tenant's own account"],
  });
  addFile(company, paper(['إيصال التحويل', 'Transfer slip']), momentOn(paid_at, 0.4)).attachedTo = {
    model_type: 'transaction_payment',
    model_id: payment.id,
  };
  pay(company, payout, { amount: payout.amount, paid_at: today(), method: 4 });

  notify(company, [{ id: tenant }], paidMessage(company, partlyPaid, payment), momentOn(paid_at, 0.4));
  // Nothing has been paid on it, so the message names the full 386.40 riyals. It is dated six days
  // after the due day.
  notify(company, [{ id: tenant }], reminderMessage(company, overdue), momentOn(fromToday(-4), 0.2));
}

/** Most pay on time. Of what fell due lately more is open, some of it in part. */
function settle(company: Company, dice: Dice, day: Day, transaction: Transaction) {
  const { due_on, amount, assignee } = transaction;
  if (due_on > day) return;
  // Ids up to the former tenant's count as known people. What they owe is settled in full on the
  // due day, without a throw for lateness.
  const isKnown = assignee <= known.people.formerTenant;
  // The chance of being late is 25 for what fell due in the last 45 days and 2 for anything older.
  const isLate = !isKnown && dice.chance(due_on > addDays(day, -45) ? 25 : 2);
  // A late one has a chance of 65 of staying wholly open; otherwise half of it is paid below.
  if (isLate && dice.chance(65)) return;
  pay(company, transaction, {
    amount: isLate ? percentOf(amount, 50) : amount,
    paid_at: due_on,
    method: dice.oneOf(methods),
  });
}

/** Categories with the least and the most that they come to, in riyals. */
const sundries = [
  [categories.serviceCharges, 800, 4500],
  [categories.maintenance, 300, 6000],
  [categories.utilities, 150, 900],
  [categories.payout, 9000, 32_000],
  [categories.serviceCharges, 800, 4500],
  [categories.compensation, 200, 1500],
  [categories.damages, 250, 2500],
] as const;

/** What owners are charged and paid beside the leases: often in the last year, and now and then since 2022. */
function seedSundries(company: Company, dice: Dice, day: Day) {
  // Units without an owner are dropped here, so the default for `owner` further down only
  // satisfies the type.
  const owned = company.units.filter(({ community, owner }) => community === known.community && owner);
  const days: Day[] = [];
  const yearAgo = addMonths(day, -12);
  // Every 8 days until a year ago and every 2 days since: about 45 entries a year at first, and
  // about 180 in the last one.
  for (let on = '2022-02-01'; on <= day; on = addDays(on, on < yearAgo ? 8 : 2)) days.push(on);
  return days.map((entered, turn) => {
    // The kinds take turns, and service charges come up twice in each round of seven because they
    // are listed twice.
    const [category, least, most] = inTurn(sundries, turn);
    const { id, owner = known.people.landlord } = dice.oneOf(owned);
    // Drawn in steps of 50 riyals: 800 to 4,500 is a draw from 16 to 90, times 50. The bounds in
    // `sundries` should therefore be multiples of 50.
    const riyals = dice.between(least / 50, most / 50) * 50;
    // Due two weeks after entry, so those of the last fortnight are not yet due and `settle`
    // leaves them open.
    const entry = { assignee: owner, unit: id, riyals, entered, due_on: addDays(entered, 14) };
    return enter(company, category, entry, dice.share());
  });
}

/**
 * Books are kept for the known community, for the last days' leases, and for those that head the three lists of
 * expiring leases: those of all would slow every test.
 */
export function seedAccounting(company: Company) {
  const dice = createDice('accounting');
  const day = today();
  const lately = momentOn(fromToday(-2), 0);
  // The old settings are spread first, so the id and the VAT rate from `accountingRecords` stay.
  company.invoiceSettings = {
    ...company.invoiceSettings,
    company_name: ['شركة فورا العقارية', 'Vora Real Estate Co.'],
    address: ['طريق أنس بن مالك، حي الياسمين، الرياض', 'Anas Ibn Malik Road, Al Yasmin, Riyadh'],
    instructions: [
      'يرجى ذكر رقم الفاتورة عند التحويل.',
      'Please name the invoice number with your transfer.',
    ],
    vat_number: '310245881700003',
    cr_number: '1010458817',
  };

  seedStories(company);
  // A lease of several units is judged by its first, the one that `billLease` puts on the
  // transactions.
  const isKept = ({ units, created_at }: Lease) =>
    created_at >= lately || company.units.get(units[0])?.community === known.community;
  const firstEnds = [1, 31, 61].map(fromToday);
  const bill = (matches: (lease: Lease) => boolean) =>
    company.leases.filter(matches).flatMap(lease => billLease(company, lease));
  // The leases of the last line are billed only if they aren't kept already; without that test one
  // that fits both would be billed twice.
  const transactions = [
    ...bill(isKept),
    ...seedSundries(company, dice, day),
    ...bill(lease => firstEnds.includes(lease.end_date) && !isKept(lease)),
  ];
  for (const transaction of transactions) settle(company, dice, day, transaction);
}
