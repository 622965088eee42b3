import { createRequire } from 'node:module';
import { register } from 'tsx/cjs/api';

// The platform is written in the application's own language, next to its types.
register();
export const { startServer } = createRequire(import.meta.url)('../platform/server.ts');
