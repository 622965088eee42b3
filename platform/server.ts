import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { createPlatform } from './app';

/**
 * Serves the exported web build and a fresh platform on one port: to this machine alone, unless `host` is the
 * address that it has in a network.
 */
export async function startServer(port = 0, host = '127.0.0.1') {
  const platform = createPlatform();
  const app = new Hono();
  app.use('*', serveStatic({ root: 'dist/web' }));
  // The application has one page; unknown files and interfaces stay unknown.
  app.get('/', serveStatic({ path: 'dist/web/index.html' }));
  app.all('*', context => platform.fetch(context.req.raw));

  const server = await new Promise<ReturnType<typeof serve>>((resolve, reject) => {
    const starting = serve({ fetch: app.fetch, port, hostname: host }, () => resolve(starting));
    starting.once('error', reject);
  });
  const name = host === '127.0.0.1' ? 'localhost' : host;
  const address = `http://${name}:${(server.address() as AddressInfo).port}`;
  return { platform, address, stop: () => (server as Server).close().closeAllConnections() };
}
