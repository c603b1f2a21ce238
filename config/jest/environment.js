const { setFlagsFromString } = require('node:v8');
const { runInNewContext } = require('node:vm');
const Environment = require(require('jest-expo/jest-preset').testEnvironment);

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc');

/**
 * Jest waits half a second for a worker's end, and calls it leaking then. One that has held the whole
 * app several times needs longer to give its memory back, so it lets go of it on the way.
 */
module.exports = class extends Environment {
  async teardown() {
    await super.teardown();
    if (process.memoryUsage().heapUsed < 400_000_000) return;
    collectGarbage();
    // What the first round has found free, the system gets back with the second.
    collectGarbage();
  }
};

// Nothing is open any more when this comes; without it Node frees its objects one by one.
process.once('beforeExit', () => process.exit());
