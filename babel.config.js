// @ts-check

/**
 * In the exported web build the application comes in two pieces: the first screen, and everything else but the
 * chart library. A piece for each screen would put all that any two of them share into the first load.
 * @param {import('@babel/core')} babel
 */
const inOnePiece = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(MODULE))');
  return {
    visitor: {
      /** @param {import('@babel/core').NodePath} path */
      Import({ parentPath }) {
        if (parentPath?.isCallExpression()) {
          parentPath.replaceWith(load({ MODULE: parentPath.node.arguments[0] }));
        }
      },
    },
  };
};

/**
 * A screen that lies in the same bundle is there when it is asked for. Behind a promise, React would first draw a
 * spinner in its place, and then all around it a second time.
 * @param {import('@babel/core')} babel
 */
const screensAtOnce = ({ template }) => {
  const load = template.expression('({ then: take => take(require(MODULE)) })');
  return {
    visitor: {
      /** @param {import('@babel/core').NodePath} path */
      Import({ parentPath }) {
        const taker = parentPath?.findParent(outer => outer.isCallExpression());
        const isScreen = parentPath?.key === 'body' && String(taker?.get('callee')) === 'defineRoutes';
        if (isScreen && parentPath.isCallExpression()) {
          parentPath.replaceWith(load({ MODULE: parentPath.node.arguments[0] }));
        }
      },
    },
  };
};

/** @param {import('@babel/core').ConfigAPI} api */
module.exports = api => {
  const isTest = api.env('test');
  const web = api.caller(caller => {
    const { platform, isDev } = /** @type {{ platform?: string, isDev?: boolean }} */ (caller ?? {});
    return platform === 'web' && !isTest && (isDev ? 'served' : 'exported');
  });
  return {
    presets: ['babel-preset-expo'],
    plugins: [
      // The development server bundles each screen when it is opened.
      ...(web === 'served' ? [] : [screensAtOnce]),
      // Node runs the tests without the bundler that understands import().
      ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : []),
    ],
    overrides:
      web === 'exported'
        ? [
            {
              exclude: [
                './src/shell/loadRooms.ts',
                './src/localization/i18n.ts',
                './src/accounting/reports/components/performance/chartLibrary.ts',
              ],
              plugins: [inOnePiece],
            },
          ]
        : [],
  };
};
