// @ts-check
const { unstableBeforeAssetSerializationDebugIdPlugin } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname, {
  unstable_beforeAssetSerializationPlugins: [
    // The id by which a crash report finds the source map of its bundle. A browser sends no reports.
    bundle =>
      bundle.graph.transformOptions.platform === 'web'
        ? bundle.premodules
        : unstableBeforeAssetSerializationDebugIdPlugin(bundle),
  ],
});

/** What libraries bring along and nothing calls: who asks for it, and by what name. */
const leftOut = [
  // Messages in forty languages; the application writes its own.
  { from: /\/zod\//, name: /locales\/index/ },
  // Style sheets within drawings. Ours have none.
  { from: /\/react-native-svg\//, name: /^css-(select|tree)$/ },
  // What a crash reporter does on a web page: films, forms, profiles, and the routers there.
  { from: /\/@sentry\/(browser|react)\//, name: /^@sentry-internal\/replay|feedback|\/profiling\/|router/ },
];

config.resolver.resolveRequest = (context, name, platform) =>
  leftOut.some(row => row.from.test(context.originModulePath) && row.name.test(name))
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

/**
 * In the exported web build a module runs when something first uses it, not at the start. The page in `bench/`, against
 * which starts are measured, is built without this, so that it stays comparable.
 */
config.transformer.getTransformOptions = async ([entry], { platform, dev }) => {
  const isLazy = platform === 'web' && !dev && !entry?.includes('bench/');
  return {
    transform: {
      experimentalImportSupport: !isLazy,
      inlineRequires: isLazy,
      // The first three are used everywhere; immer would be bundled twice.
      nonInlinedRequires: ['react', 'react/jsx-runtime', 'react-native', 'immer'],
    },
  };
};

// In development the local platform and the gallery page answer on the bundler's own port.
config.server.enhanceMiddleware = metro => {
  const { register } = require('tsx/cjs/api');
  const unregister = register();
  const { developmentMiddleware } = require('./platform/development.ts');
  unregister();
  return developmentMiddleware(metro);
};

module.exports = config;
