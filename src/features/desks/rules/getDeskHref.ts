import { type DateObject, getDateQuerystring } from '@/data/dates/dates';
import { getPageLink } from '@/ui/navigation/getPageLink';

interface DeskLinkOptions {
  organizationId: string;
  deskId: string;
  date: DateObject;
  seats: number;
}

/** The page of a desk, on the day and for the seats that somebody looks for. */
export const getDeskHref = ({ organizationId, deskId, date, seats }: DeskLinkOptions): string =>
  getPageLink(
    '/suite/organizations/:organizationId/desks/:deskId',
    { organizationId, deskId },
    { date: getDateQuerystring(date), seats },
  );
