const ToolkitEnvironment = require('../../jest.environment');
const { require: requireTypeScript } = require('tsx/cjs/api');

const { createPlatform } = requireTypeScript('../../platform/app.ts', __filename);

/** The platform lives outside the phone, where the clock, requests and forms are Node's own. */
module.exports = class extends ToolkitEnvironment {
  constructor(...options) {
    super(...options);
    this.global.outside = { createPlatform, Request, Response, Blob, FormData };
  }
};
