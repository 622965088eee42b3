// @ts-check

/**
 * An import() is only a request of its own, with a promise, where it says so: import(/* own file *\/ './rooms'). Any other
 * brings what lies in the same bundle, and runs it at once: React would otherwise draw a spinner in place of each
 * screen, and then all around it a second time. A file for each screen would also put all that any two of them share
 * into the first load of a browser.
 * @param {import('@babel/core')} babel
 */
const atOnce = ({ template }) => {
  const load = template.expression(
    '(value => Object.assign(Promise.resolve(value), { value }))(require(MODULE))',
  );
  return {
    visitor: {
      /** @param {import('@babel/core').NodePath} path */
      Import({ parentPath }) {
        if (!parentPath?.isCallExpression()) return;
        const [MODULE] = parentPath.node.arguments;
        const isOwnFile = MODULE?.leadingComments?.some(({ value }) => value.trim() === 'own file');
        if (!isOwnFile) parentPath.replaceWith(load({ MODULE }));
      },
    },
  };
};

/** @param {import('@babel/core').ConfigAPI} api */
module.exports = api => {
  const isTest = api.env('test');
  const isServed = api.caller(caller => {
    const { platform, isDev } = /** @type {{ platform?: string, isDev?: boolean }} */ (caller ?? {});
    return platform === 'web' && Boolean(isDev);
  });
  return {
    presets: ['babel-preset-expo'],
    plugins: [
      // The development server bundles each screen when it is opened.
      ...(isServed && !isTest ? [] : [atOnce]),
      // Node runs the tests without the bundler that understands import().
      ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : []),
    ],
  };
};
