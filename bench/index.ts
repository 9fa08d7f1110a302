/** Prints ratios to a baseline measured in the same run, because absolute times depend on the computer. */
import { platforms } from '../phoneSimulator/platforms';
import { calendarRefresh, calendarRendering, calendarScrolling } from './calendars';
import { communityOpening, communityScrolling, communitySearching, communitySorting } from './community';
import { isDryRun, type Measurement } from './compareDurations';
import { conversationOpening, conversationScrolling } from './conversation';
import { eventsScrolling, feedScrolling, productsScrolling } from './lists';
import { longListFirstRender, longListScrolling } from './longList';
import { occupancyOpening, occupancyScrolling } from './occupancy';
import { phoneStartUp } from './phoneStartUp';
import { deskStatisticsFetching, overviewStatisticsFetching } from './statistics';
import { messageSaving, storedStateRestoring } from './storedState';
import { timeZoneConversion } from './timeZoneConversion';
import { webAppStartUp } from './webAppStartUp';

const measurements: Measurement[] = [
  webAppStartUp,
  ...(platforms.includes('android') ? [phoneStartUp] : []),
  longListFirstRender,
  longListScrolling,
  feedScrolling,
  eventsScrolling,
  productsScrolling,
  storedStateRestoring,
  messageSaving,
  timeZoneConversion,
  calendarRendering,
  calendarScrolling,
  calendarRefresh,
  conversationOpening,
  conversationScrolling,
  communityOpening,
  communitySorting,
  communitySearching,
  communityScrolling,
  overviewStatisticsFetching,
  deskStatisticsFetching,
  occupancyOpening,
  occupancyScrolling,
];

/** Continues after a failed measurement. */
async function runMeasurements() {
  for (const { title, aim, run } of measurements) {
    const ratio = await run().catch((error: Error) => {
      console.error(error);
      process.exitCode = 1;
    });
    const result = ratio === undefined ? 'failed' : isDryRun ? 'runs' : ratio.toFixed(2);
    console.log(`${result}  ${title}${aim === undefined ? '' : ` (aim: below ${aim})`}`);
  }
}

runMeasurements();
