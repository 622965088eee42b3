// The toolkit's own requests and forms, carried to the platform in place of the phone's sockets.
import { readFileSync } from 'node:fs';
import { nativeModules } from './renderer';

/**
 * A field of a form as React Native lists it: a text has `string`, a file has `uri` with its name
 * and type.
 */
type Part = { fieldName: string; string?: string; uri?: string; name?: string; type?: string };
type Content = { string?: string; formData?: Part[] };

type Answer = { status: number; headers: Record<string, string>; text: string };

/**
 * Taken from the global object under one name because the globals called Blob and FormData are
 * replaced further down by React Native's. `outside` has to be set before this module loads; the
 * cast checks nothing.
 */
export const { outside } = globalThis as unknown as {
  outside: Pick<typeof globalThis, 'Request' | 'Blob' | 'FormData'> & {
    createPlatform: typeof import('../../../platform/app').createPlatform;
  };
};

export const platformAddress = 'https://platform.example';
// Set while this module loads, so it has to be imported before the code that reads the address.
Object.assign(process.env, { EXPO_PUBLIC_PLATFORM: platformAddress });

export const network = {
  /** Who is at the other end. */
  answer: (_request: Request): Promise<Answer> => Promise.reject(new Error('No platform.')),
  /** How many requests have been sent so far. */
  sent: 0,
  waiting: [] as (() => Promise<void>)[],
  /** Reads get no answer for now. */
  holdsReads: false,
  held: [] as (() => Promise<void>)[],
};

/** Answers what has been asked, in order. Until then a request stays open, however long the platform takes. */
export async function answerRequests() {
  // The queue is emptied before the first answer. If A and B wait and the answer to A leads to
  // request C, this call answers A and B, and C waits for the next call.
  for (const answer of network.waiting.splice(0)) await answer();
}

/**
 * Held reads join the end of the queue, behind what already waits, and keep their own order. They
 * are answered only at the next answerRequests.
 */
export function releaseReads() {
  network.holdsReads = false;
  network.waiting.push(...network.held.splice(0));
}

/**
 * The one way out for requests of either kind. Only a GET can be held, so a change is still
 * answered while reads are stopped.
 */
function carry(request: Request, onAnswer: (answer: Answer) => void) {
  network.sent += 1;
  const line = network.holdsReads && request.method === 'GET' ? network.held : network.waiting;
  // `network.answer` is looked up when the request is answered, not when it is sent, so replacing
  // it also affects what is already waiting.
  line.push(async () => onAnswer(await network.answer(request)));
}

function formOf(parts: Part[]) {
  const form = new outside.FormData();
  for (const { fieldName, string = '', uri, name, type } of parts) {
    if (!uri) form.append(fieldName, string);
    else form.append(fieldName, new outside.Blob([readFileSync(uri.replace('file://', ''))], { type }), name);
  }
  return form;
}

/**
 * The values go as one array, which is how React Native's networking listeners receive them.
 */
const emit = (event: string, ...values: unknown[]) =>
  require('react-native/Libraries/EventEmitter/RCTDeviceEventEmitter').default.emit(event, values);

const isAndroid = process.env.EXPO_OS === 'android';

function sendRequest(method: string, url: string, id: number, pairs: [string, string][], content?: Content) {
  let [headers, body]: [typeof pairs, (string | FormData)?] = [pairs, content?.string];
  if (content?.formData) {
    // The header is dropped for a form because the new Request writes its own, with the boundary
    // that separates the parts; the old one would lack it.
    const named = pairs.find(([name]) => /^content-type$/i.test(name));
    if (isAndroid && named && !named[1].startsWith('multipart/')) {
      console.error(`Android sends no form as ${named[1]}: ${url}`);
    }
    [headers, body] = [pairs.filter(pair => pair !== named), formOf(content.formData)];
  }
  // The order matters to XMLHttpRequest: status and headers first, then the text, and completion
  // last, where null means that there was no error.
  carry(new outside.Request(url, { method, headers, body }), answer => {
    emit('didReceiveNetworkResponse', id, answer.status, answer.headers, url);
    emit('didReceiveNetworkData', id, answer.text);
    emit('didCompleteNetworkResponse', id, null);
  });
}

type IosRequest = { method: string; url: string; headers: Record<string, string>; data?: Content };

// Android passes its arguments one by one and brings the id along; iOS passes an object and learns
// the id through a callback.
nativeModules.Networking.sendRequest = isAndroid
  ? sendRequest
  : ({ method, url, headers, data }: IosRequest, onStarted: (id: number) => void) => {
      // Unique because `carry` raises the count by one before anything else can send: after 4
      // requests the id is 5, and then `sent` is 5. The id is told before sending, so the events
      // that bear it find their request.
      const id = network.sent + 1;
      onStarted(id);
      sendRequest(method, url, id, Object.entries(headers), data);
    };

/** For what asks past the toolkit's requests: `fetch`, and the download of files. */
export const ask = (url: string, options?: RequestInit) =>
  new Promise<Answer>(resolve => carry(new outside.Request(url, options), resolve));

// React Native's own classes replace those of the test environment, so the application's requests
// and forms run through its code down to sendRequest.
Object.assign(globalThis, {
  XMLHttpRequest: require('react-native/Libraries/Network/XMLHttpRequest').default,
  Blob: require('react-native/Libraries/Blob/Blob').default,
  FormData: jest
    .requireActual('expo/src/winter/FormData')
    .installFormDataPatch(require('react-native/Libraries/Network/FormData').default),
  async fetch(url: string, options?: RequestInit) {
    const { status, text } = await ask(url, options);
    // The body is kept as text and can be read more than once. A status of 204 is ok, 304 is not;
    // `json` rejects if the text isn't JSON.
    return { status, ok: status < 300, text: async () => text, json: async () => JSON.parse(text) };
  },
});
// Defined rather than assigned, since a navigator that has only a getter, as in newer Node, takes
// no assignment.
Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' }, configurable: true });
