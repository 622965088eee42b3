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

/** @param {import('@babel/core').ConfigAPI} api */
module.exports = api => {
  const isTest = api.env('test');
  const isWebBuild = api.caller(caller => {
    const { platform, isDev } = /** @type {{ platform?: string, isDev?: boolean }} */ (caller ?? {});
    return platform === 'web' && !isDev;
  });
  return {
    presets: ['babel-preset-expo'],
    // Node runs the tests without the bundler that understands import().
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
    overrides:
      isWebBuild && !isTest
        ? [
            {
              exclude: [
                './src/shell/SignedOut.tsx',
                './src/localization/i18n.ts',
                './src/accounting/reports/components/performance/chartLibrary.ts',
              ],
              plugins: [inOnePiece],
            },
          ]
        : [],
  };
};
