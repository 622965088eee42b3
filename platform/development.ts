/*
 * Splits requests by path between the local platform, a static gallery page and the bundler. The
 * platform is created once, when the middleware is built, so its state lasts from one request to
 * the next.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { getRequestListener } from '@hono/node-server';
import { createPlatform } from './app';

type Middleware = (request: IncomingMessage, response: ServerResponse, next: () => void) => void;

/**
 * The inline script must run before the bundle, which then finds language and direction in
 * localStorage. With ?lang=en they are en and ltr, otherwise ar and rtl.
 */
const galleryPage = `<!doctype html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Gallery</title><style>html,body,#root{height:100%;margin:0}#root{display:flex}</style></head>
<body><div id="root"></div>
<script>
  const english = new URLSearchParams(location.search).get('lang') === 'en';
  localStorage.lang = english ? 'en' : 'ar';
  localStorage.direction = english ? 'ltr' : 'rtl';
</script>
<script src="/src/gallery/index.bundle?platform=web&dev=true&hot=false&lazy=true&transform.routerRoot=app"></script>
</body></html>`;

/** Puts the local platform before the bundler, so that the application finds both on one address. */
export function developmentMiddleware(metro: Middleware): Middleware {
  const platform = getRequestListener(createPlatform().fetch);

  return (request, response, next) => {
    // The query is cut off first, so that /gallery?lang=en still equals /gallery.
    const path = request.url?.split('?')[0] ?? '';
    if (path === '/gallery') {
      response.setHeader('Content-Type', 'text/html; charset=utf-8');
      response.end(galleryPage);
    } else if (path.startsWith('/api/') || path.startsWith('/pages/') || path.startsWith('/stored/')) {
      // The listener answers by itself, so next isn't called; void marks its promise as
      // deliberately not awaited.
      void platform(request, response);
    } else {
      metro(request, response, next);
    }
  };
}
