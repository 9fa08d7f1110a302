import type { Platform } from './buildPhoneApp';

/**
 * The systems on which all tests run. Remove one to land other work while the simulator can't run its build, for example
 * after an upgrade of React Native.
 */
export const platforms: Platform[] = ['android', 'ios'];
