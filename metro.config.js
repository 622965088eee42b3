// @ts-check
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The validation library speaks forty languages, and the application writes its own messages.
config.resolver.resolveRequest = (context, name, platform) =>
  /\/zod\//.test(context.originModulePath) && /locales\/index/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

// In development the local platform and the gallery page answer on the bundler's own port.
config.server.enhanceMiddleware = metro => {
  const { register } = require('tsx/cjs/api');
  const unregister = register();
  const { developmentMiddleware } = require('./platform/development.ts');
  unregister();
  return developmentMiddleware(metro);
};

module.exports = config;
