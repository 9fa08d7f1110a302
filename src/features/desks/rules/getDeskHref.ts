import { type DateObject, getDateQuerystring } from '@/data/dates/dates';
import { getPageLink } from '@/ui/navigation/getPageLink';

interface DeskLinkOptions {
  organizationId: string;
  deskId: string;
  date: DateObject;
  seats: number;
}

/** Returns the link to a desk, with the selected day and number of seats. */
export const getDeskHref = ({ organizationId, deskId, date, seats }: DeskLinkOptions): string =>
  getPageLink(
    '/suite/organizations/:organizationId/desks/:deskId',
    { organizationId, deskId },
    { date: getDateQuerystring(date), seats },
  );
