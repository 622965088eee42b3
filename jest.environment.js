// A worker that has nothing left to do would still clear its memory, for longer than jest waits.
process.once('beforeExit', () => process.exit());

module.exports = require('@react-native/jest-preset/jest/react-native-env');
