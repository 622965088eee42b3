// Brings a fresh clone to the point where the other scripts can run. Stands on Node alone.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, lstatSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';

process.chdir(join(import.meta.dirname, '..'));
Object.assign(process.env, { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' });

export function fail(message) {
  console.error(message);
  process.exit(1);
}

/** What a lock file holds beside the optional packages, of which each system installs others. */
function lockedPackages(file) {
  const { packages } = JSON.parse(readFileSync(file, 'utf8'));
  const needed = Object.entries(packages).filter(([folder, { optional }]) => folder && !optional);
  return needed.map(([folder, { version, integrity }]) => [folder, version, integrity].join()).join('\n');
}

/** Installs the packages unless those of the lock file are there. */
export function install() {
  const installed = 'node_modules/.package-lock.json';
  if (existsSync(installed) && lockedPackages(installed) === lockedPackages('package-lock.json')) return;
  // npm would empty the folder behind the link, which another checkout works with.
  if (lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink()) {
    fail(
      "node_modules is a link to a folder that doesn't fit package-lock.json: install there, or remove the link.",
    );
  }
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], { stdio: 'inherit' });
  if (status !== 0) fail('The packages could not be installed; npm says why above.');
}

function onPath(names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const file = join(folder, name);
      try {
        accessSync(file, constants.X_OK);
        return file;
      } catch {
        // The next one.
      }
    }
  }
}

export const browserOnPath = () =>
  process.env.CHROMIUM_PATH || onPath(['chromium', 'chromium-browser', 'google-chrome']);

async function findBrowser() {
  const found = browserOnPath();
  if (found) return found;
  const { chromium } = await import('@playwright/test');
  return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

/** The browser for the journeys; when there is none it is installed in the way that this machine allows. */
export async function browser() {
  const found = await findBrowser();
  if (found) return found;
  console.log('Installing a browser for the tests …');
  const tries = [['npx', 'playwright', 'install', '--with-deps', 'chromium']];
  if (process.getuid?.() === 0 && onPath(['apt-get'])) {
    // The system's own updates hold the lock for a while after a start.
    const patiently = ['apt-get', '-qq', '-o', 'DPkg::Lock::Timeout=300'];
    tries.push([...patiently, 'update'], [...patiently, 'install', '-y', 'chromium']);
  }
  for (const [command, ...options] of tries) {
    spawnSync(command, options, {
      stdio: 'ignore',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = await findBrowser();
    if (installed) return installed;
  }
  return fail('No browser: install Chromium, or name one in CHROMIUM_PATH.');
}

/** Runs a command to its end; when it fails, so do we, and it has said why. */
export function run(command, ...options) {
  const { status } = spawnSync(command, options, { stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

/** What follows an option of the command line. */
export function option(name) {
  const at = process.argv.indexOf(name);
  return at > 0 ? process.argv[at + 1] : undefined;
}

/** The port that follows --port, if it is free. */
export async function freePort(otherwise) {
  const port = Number(option('--port') ?? otherwise);
  const isFree = await new Promise(resolve => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });
  return isFree ? port : fail(`Port ${port} is in use; choose another with --port.`);
}

export const people = `
Sign in with one of these numbers and the code 1234:
  500000001  administrator            500000007  accounting manager
  500000002  account administrator    500000008  sales and leasing manager
  500000003  manager                  500000009  marketing manager
  500000004  owner                    500000010  service manager
  500000005  tenant                   500000011  tenant, terms not yet accepted
  500000006  service professional     500000020  owner, two handovers to sign
`;
