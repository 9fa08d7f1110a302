import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

export interface GoogleCalendar {
  id: string;
  title: string;
}

/** Fetches the calendars of the Google account that is connected to the location. */
export async function fetchGoogleCalendarsGet({
  organizationRef,
}: {
  organizationRef: string;
}): Promise<GoogleCalendar[]> {
  const { calendars } = await fetchJson<{ calendars: GoogleCalendar[] }>(
    get('/integrations/google/v1.0/calendars', { organizationRef }),
  );
  return calendars;
}
