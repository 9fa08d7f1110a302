import { type DateObject, getDateQuerystring } from '@/data/helpers/dates';
import { pageLink } from '@/ui/navigation/pageLink';

interface DeskSearch {
  organizationId: string;
  deskId: string;
  date: DateObject;
  seats: number;
}

/** The page of a desk, on the day and for the seats that somebody looks for. */
export const getDeskHref = ({ organizationId, deskId, date, seats }: DeskSearch): string =>
  pageLink(
    '/suite/organizations/:organizationId/desks/:deskId',
    { organizationId, deskId },
    { date: getDateQuerystring(date), seats },
  );
