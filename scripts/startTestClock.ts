import { moveClock, testMoment } from './testClock';

moveClock(testMoment - Date.now());
