// The words that journeys are told in. None of them waits by the clock.
import { test as base, expect, type Locator, type Page, type Request } from '@playwright/test';
import dayjs from 'dayjs';
import type { Platform } from '../platform/app';
import { startServer } from '../platform/server';
import arabicMarket from '../src/localization/texts/market.ar.json';
import englishMarket from '../src/localization/texts/market.en.json';
import arabic from '../src/localization/texts/translation.ar.json';
import english from '../src/localization/texts/translation.en.json';
import {
  focusAsSafari,
  frontSelector,
  navigate,
  noteBanners,
  skipAnimations,
  slowHand,
  takeBanners,
} from './inPage';

export { orderedMessage } from '../platform/controls';
export { arabic, arabicMarket, english, englishMarket, expect };

export type Texts = typeof arabic | typeof english;

type Fixtures = {
  server: Awaited<ReturnType<typeof startServer>>;
  /** The back end of this journey alone: what it received, and answers to order or hold. */
  platform: Platform;
  language: 'ar' | 'en';
};

const phones = [
  { width: 360, height: 640 },
  { width: 375, height: 667 },
  { width: 390, height: 844 },
  { width: 412, height: 915 },
];

const underWay = new WeakMap<Page, Set<Request>>();

/** A journey in front of a fresh platform. It fails by an error that nothing caught, or an unknown request. */
export const test = base.extend<Fixtures, { selectors: undefined }>({
  selectors: [
    async ({ playwright }, use) => {
      await playwright.selectors.register('front', frontSelector);
      await use(undefined);
    },
    { scope: 'worker', auto: true },
  ],
  language: ['ar', { option: true }],
  // Each journey has a phone of its own, the same one in each run.
  // biome-ignore lint/correctness/noEmptyPattern: fixtures say by this pattern that they need no other
  viewport: ({}, use, { titlePath }) => {
    const sum = [...titlePath.join()].reduce((total, letter) => total + letter.charCodeAt(0), 0);
    return use(phones[sum % phones.length] ?? null);
  },

  // biome-ignore lint/correctness/noEmptyPattern: fixtures say by this pattern that they need no other
  server: async ({}, use, { tags }) => {
    const server = await startServer();
    const connection = process.env.POOR_CONNECTION ?? (tags.includes('@poorConnection') ? 'bus' : undefined);
    if (connection) server.platform.slowDown(connection);
    await use(server);
    server.stop();
  },
  platform: ({ server }, use) => use(server.platform),
  baseURL: ({ server }, use) => use(server.address),

  page: async ({ page, platform, language }, use) => {
    if (language === 'en') {
      await page.addInitScript(() => {
        // The frames of the browser's PDF reader have no storage.
        if (!localStorage) return;
        localStorage.lang ??= 'en';
        localStorage.direction ??= 'ltr';
      });
    }
    await page.addInitScript(noteBanners);
    await page.addInitScript(skipAnimations);
    await page.addInitScript(slowHand);
    await page.addInitScript(focusAsSafari);

    const requests = new Set<Request>();
    underWay.set(page, requests);
    page.on('request', request => {
      if (request.isNavigationRequest() && request.frame() === page.mainFrame()) requests.clear();
      requests.add(request);
    });
    page.on('requestfinished', request => requests.delete(request));
    page.on('requestfailed', request => requests.delete(request));

    const failures: Error[] = [];
    page.on('pageerror', error => failures.push(error));
    await use(page);
    expect.soft(failures, 'errors that nothing caught').toEqual([]);
    expect.soft(platform.faults, 'requests that the platform could not answer').toEqual([]);
  },
});

const languages = [
  { language: 'ar', texts: arabic, market: arabicMarket, say: (ar: string, _en: string) => ar },
  { language: 'en', texts: english, market: englishMarket, say: (_ar: string, en: string) => en },
] as const;

/** Declares the journeys once for each language. `say` picks among the platform's own words. */
export function inBothLanguages(declare: (words: (typeof languages)[number]) => void) {
  for (const words of languages) {
    test.describe(words.language, () => {
      test.use({ language: words.language });
      declare(words);
    });
  }
}

/** `expect` for a value that is still to come: it is read again until it is right. */
export const eventually = <Value>(read: () => Value | Promise<Value>, message?: string) =>
  expect.poll(read, { message, intervals: [20, 50, 100] });

/** Reads from the page; one that is just starting anew has nothing to say yet. */
const orNothing = (reading: Promise<string[]>) => reading.catch((): string[] => []);

const routesOf = (page: Page, to?: Parameters<typeof navigate>[0]) =>
  orNothing(page.evaluate(navigate, to).then(({ names }) => names));

// Who is there

export const people = {
  admin: '500000001',
  accountAdmin: '500000002',
  manager: '500000003',
  owner: '500000004',
  tenant: '500000005',
  professional: '500000006',
  accountingManager: '500000007',
  leasingManager: '500000008',
  marketingManager: '500000009',
  serviceManager: '500000010',
  /** A tenant who has not accepted the terms yet. */
  newcomer: '500000011',
};

/** Signs in through the screens, with the phone number and the code. */
export async function enter(page: Page, phone: string) {
  await page.goto('/');
  await enterHere(page, phone);
}

/** The same without a new start of the application, which would forget everything. */
export async function enterHere(page: Page, phone: string) {
  await write(page.getByRole('textbox'), phone);
  await button(page, arabic.signIn.signIn).or(button(page, english.signIn.signIn)).click();
  await write(field(page, arabic.verifyPhone.title).or(field(page, english.verifyPhone.title)), '1234');
}

/** Starts the application as somebody who has signed in before, in place of whoever was there. */
export async function signIn(page: Page, phone: string) {
  // A page of the same origin without the application, whose storage can be written in peace.
  await page.goto('/metadata.json');
  await page.evaluate(async phone_number => {
    const ask = async (path: string, body?: object, token?: string) => {
      const answer = await fetch(`/api/tenancy/${path}`, {
        method: body ? 'POST' : 'GET',
        body: JSON.stringify(body),
        headers: {
          'Content-Type': 'application/json',
          'X-Tenant': 'Vora',
          'X-App-Locale': localStorage.lang ?? 'ar',
          Authorization: `Bearer ${token}`,
        },
      });
      if (!answer.ok) throw new Error(`${phone_number} can't sign in: ${await answer.text()}`);
      return (await answer.json()).data;
    };
    const person = { phone_number, phone_country_code: { id: 'SA' } };
    const { vid } = await ask('send-verification', person);
    const { token } = await ask('login', { ...person, vid, code: '1234', device_id: 'journey' });
    const data = await ask('api/me', undefined, token);
    localStorage.user = JSON.stringify({ access_token: token, subdomain: data.tenant_id, data });
    sessionStorage.clear();
  }, phone);
  await page.goto('/');
  await eventually(() => routesOf(page), 'the first screen').not.toEqual([]);
}

type Routes = ReactNavigation.RootParamList;

/**
 * Opens a route of the running application. One whose navigator isn't there yet is named with the way to it:
 * 'Settings/SetUpFaceID'.
 */
export async function open<Name extends keyof Routes & string>(
  page: Page,
  route: Name | `${string}/${Name}`,
  params?: Routes[Name],
) {
  const way = route.split('/');
  for (const [index, name] of way.entries()) {
    const to = { name, params: index === way.length - 1 ? (params as object) : undefined };
    await eventually(() => routesOf(page, to), 'the routes within reach').toContain(name);
  }
}

// What is on the screen

type Place = Page | Locator;

/** On a page only what is in front counts, as it does for the user. */
export const front = (at: Place) => ('goto' in at ? at.locator('front=') : at);

/** A field's title, whether or not it is marked as required. */
const titled = (title: string) => `^${title.trim().replace(/[$()*+.?[\\\]^{|}/]/g, '\\$&')} ?\\*?`;

export const button = (at: Place, name: string | RegExp) =>
  front(at).getByRole('button', { name, exact: true });
export const tab = (at: Place, name: string) => front(at).getByRole('tab', { name, exact: true });
export const radio = (at: Place, name: string) => front(at).getByRole('radio', { name, exact: true });
export const checkbox = (at: Place, name: string) => front(at).getByRole('checkbox', { name, exact: true });
export const toggle = (at: Place, name: string) => front(at).getByRole('switch', { name, exact: true });
export const link = (at: Place, name: string | RegExp) => front(at).getByRole('link', { name, exact: true });
export const heading = (at: Place, name: string) => front(at).getByRole('heading', { name, exact: true });
export const group = (at: Place, name: string) => front(at).getByRole('group', { name, exact: true });
export const field = (at: Place, title: string) =>
  front(at).getByRole('textbox', { name: new RegExp(`${titled(title)}$`) });

/** A field that opens something to choose from. Its name is "title, what is chosen". */
export const picker = (at: Place, title: string) =>
  front(at).getByRole('button', { name: new RegExp(`${titled(title)}(,|$)`) });

/** Words on the screen in front, not those being written in a text area. The screens behind keep theirs in the page. */
export const text = (at: Place, words: string | RegExp) =>
  front(at).getByText(words).and(at.locator(':not(textarea)')).filter({ visible: true });

/** The card or row with this name: the least that holds the name and a button. */
export const card = (page: Page, name: string) =>
  front(page)
    .locator('div')
    .filter({ has: page.getByText(name, { exact: true }) })
    .filter({ has: page.getByRole('button') })
    .last();

// What the user does

export const press = (at: Place, name: string) => button(at, name).click();

/** By the clock of the hand, this time passes between two touches from now on, or again a second. */
export const setPause = (page: Page, ms?: number) =>
  page.evaluate(pause => {
    window.pauseOfHand = pause;
  }, ms);

/** Presses as many people do: more taps follow on the spot, when something `else` has come under the finger. */
export async function pressQuickly(page: Page, control: Locator, somethingElse: Locator) {
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  await tap();
  await expect(somethingElse).toBeVisible();
  await settled(page);
  await setPause(page, 300);
  for (let more = 0; more < 2; more++) await tap();
  await setPause(page);
  await settled(page);
}

/** Touches the field, and types this in place of what stood there. Nobody types a long text that can be pasted. */
export async function write(field: Locator, words: string) {
  const { keyboard } = field.page();
  await field.click();
  await keyboard.press('ControlOrMeta+A');
  if (words.length > 100) await keyboard.insertText(words);
  else await (words ? keyboard.type(words) : keyboard.press('Backspace'));
}

/** Opens a drop-down and takes one of its options. */
export async function choose(page: Page, title: string, option: string) {
  await picker(page, title).click();
  await press(page, option);
}

/** Searches a list on the platform. What stood in it before is replaced, and a press on that would be lost. */
export async function lookFor(page: Page, title: string, words: string) {
  const answered = page.waitForResponse(answer =>
    [...new URL(answer.url()).searchParams.values()].includes(words),
  );
  await write(field(page, title), words);
  await answered;
  await settled(page);
}

/** Takes the place in the middle of the map, once its address is known. */
export async function takePlace(page: Page, texts: Texts) {
  await expect(button(page, texts.confirmLocation)).toBeVisible();
  await expect(text(page, texts.selectLocation)).toBeHidden();
  await press(page, texts.confirmLocation);
}

/** Turns the open calendar to its next month. */
export const turnMonth = (page: Page) =>
  front(page)
    .getByRole('button', { name: /^\S+ \d{4}$/ })
    .last()
    .click();

/** Opens a field for a day with a time, and takes noon on the 15th of the next month. In English; gives that day. */
export async function chooseNextMonth(page: Page, title: string) {
  const day = dayjs().add(1, 'month').date(15);
  await picker(page, title).click();
  await press(page, day.format('MMMM YYYY'));
  await press(page, day.format('dddd D MMMM YYYY'));
  await button(page, /\d\d:\d\d [AP]M$/).click();
  await turnWheels(page, english, '12', '00', 'PM');
  await press(page, english.common.confirm);
  return day.format('YYYY-MM-DD');
}

/** Turns the wheels of a time to these entries, such as "09" and "AM", and takes it. */
export async function turnWheels(page: Page, texts: Texts, ...entries: string[]) {
  for (const entry of entries) {
    await radio(page, entry).click();
    await expect(radio(page, entry)).toBeChecked();
  }
  await press(page, texts.common.save);
}

/** Opens a field for a whole hour, and picks one. */
export async function pickHour(page: Page, texts: Texts, title: string, hour: string, half: string) {
  await picker(page, title).click();
  await turnWheels(page, texts, hour, half);
}

export const picture = { name: 'front.png', mimeType: 'image/png', buffer: Buffer.from('a picture') };
export const paper = { name: 'deed.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

/** Presses the buttons, one after the other, that lead to the phone's files, and picks these. */
export async function attach(page: Page, buttons: string | string[], ...files: (typeof picture)[]) {
  const lead = async () => {
    for (const name of [buttons].flat()) await press(page, name);
  };
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), lead()]);
  await chooser.setFiles(files);
}

/** Scrolls down the list in the middle of the screen until this is seen, through as many pages as it takes. */
export async function scrollTo(page: Page, target: Locator) {
  const { width = 0, height = 0 } = page.viewportSize() ?? {};
  await page.mouse.move(width / 2, height * 0.7);
  await eventually(async () => {
    if (await target.isVisible()) return true;
    await page.mouse.wheel(0, height / 2);
    await drawn(page);
    return false;
  }, `scrolling to ${target}`).toBe(true);
}

/** What reaches a phone from outside (a link, a push message) reaches the page as an event. */
export const fromOutside = (page: Page, kind: string, detail: unknown) =>
  page.evaluate(([kind, detail]) => window.dispatchEvent(new CustomEvent(`kivo:${kind}`, { detail })), [
    kind,
    detail,
  ] as const);

/** What is sent to this address stays on its way until the function is called that this gives. */
export async function delaySending(page: Page, address: string) {
  let send = () => {};
  const isDue = new Promise<void>(resolve => {
    send = resolve;
  });
  await page.route(address, async route => {
    if (route.request().method() !== 'GET') await isDue;
    await route.continue();
  });
  return send;
}

// What comes of it

/** This route has come to the front, with at least these parameters. */
export const ledTo = (page: Page, name: keyof Routes, params?: object) =>
  eventually(async () => (await page.evaluate(navigate, undefined)).inFront).toMatchObject({
    name,
    ...(params && { params }),
  });

/** The banners since the user last pressed or typed, but for those that `told` has seen. */
export const banners = (page: Page) => page.evaluate(takeBanners, undefined);

/** A banner has said this since the user last pressed or typed. Each banner counts once. */
export const told = (page: Page, words: string) =>
  eventually(
    () => orNothing(page.evaluate(takeBanners, words)),
    'banners since the last touch',
  ).toContainEqual(expect.stringContaining(words));

/** The bodies sent so far to 'POST /rf/units'. `platform.requests` has their headers too. */
export const bodies = <Body = unknown>(platform: Platform, request: string) =>
  platform.requests(request).map(({ body }) => body as Body);

/** The queries sent so far to 'GET /rf/units'. */
export const queries = (platform: Platform, request: string) =>
  platform.requests(request).map(({ query }) => query);

/** `expect` for the query of the latest such request, which may be still to come. */
export const lastQuery = (platform: Platform, request: string) =>
  eventually(() => queries(platform, request).at(-1), request);

/** Just these bodies were sent, or are about to be. */
export const sent = (platform: Platform, request: string, ...expected: [unknown, ...unknown[]]) =>
  eventually(() => bodies(platform, request), request).toEqual(expected);

const drawn = (page: Page) =>
  page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))));

/** Every answer has come and is drawn. Goes before saying that something is not there, or was not sent. */
export const settled = (page: Page) =>
  eventually(async () => {
    const before = [...(underWay.get(page) ?? [])];
    await drawn(page);
    return [...before, ...(underWay.get(page) ?? [])].map(request => request.url());
  }, 'requests under way').toEqual([]);
