import { moveClock, testStartTime } from './testClock';

moveClock(testStartTime - Date.now());
