import { type DateObject, getDateObjectFromQuerystring, getDaysBetween } from '@/data/helpers/dates';

/** How wide a day is in the occupancy timeline. */
export const DATE_WIDTH = 8;

/** How far today's cell stands from the timeline's left edge. */
export const getDaysUntilTimelineStart = ({
  dateQuerystringNow,
  timelineStartDate,
}: {
  dateQuerystringNow: string;
  timelineStartDate: DateObject;
}) => getDaysBetween(timelineStartDate, getDateObjectFromQuerystring(dateQuerystringNow)) * DATE_WIDTH;
