const { TestEnvironment } = require('jest-environment-node');

/**
 * Lets a test choose the device's time zone with `setTimeZone(name)`. Only code outside the test can: the `process.env`
 * that a test sees is a copy, and the engine does not hear of changes to it.
 */
module.exports = class extends TestEnvironment {
  before = process.env.TZ;

  async setup() {
    await super.setup();
    this.global.setTimeZone = setTimeZone;
  }

  async teardown() {
    setTimeZone(this.before);
    await super.teardown();
  }
};

function setTimeZone(name) {
  if (name === undefined) delete process.env.TZ;
  else process.env.TZ = name;
}
