import journeys from '../playwright.config.mjs';

// One after the other, or they would measure each other.
export default { ...journeys, testDir: '.', workers: 1, timeout: 0, reporter: 'dot' };
