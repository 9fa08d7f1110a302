import {
  TICKET_STATUS_CLOSED,
  TICKET_STATUS_IN_PROGRESS,
  TICKET_STATUS_NEW,
  TICKET_STATUS_SOLVED,
  type Ticket,
  type TicketStatusType,
  type TicketType,
} from '@/data/records/ticket';
import {
  TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED,
  TICKET_ACTIVITY_TYPE_COMMENT,
  TICKET_ACTIVITY_TYPE_STATUS_UPDATED,
  TICKET_ACTIVITY_TYPE_TICKET_CREATED,
  type TicketActivity,
} from '@/data/records/ticketActivity';
import type { AddPicture } from '../../data/data';
import { getUserRef, type Person } from '../../data/people';
import { createStoredPicture, crop, drawDesk, drawRoom } from '../../data/pictures';
import { minutesFromNow } from '../../data/sampleDates';

/** Stored without users and memberships, which responses add. */
export type StoredTicket = Omit<Ticket, 'userRequester' | 'userAssignee'>;
export type StoredTicketActivity = Omit<TicketActivity, 'user' | 'userAssigneeBefore' | 'userAssigneeAfter'>;

interface SupportData {
  tickets: StoredTicket[];
  ticketActivities: StoredTicketActivity[];
}
declare module '../../data/data' {
  interface Data extends SupportData {}
}

interface SampleTicket {
  by: Person;
  /** The user who has created the ticket, if not the requester. */
  writtenBy?: Person;
  /** In hours. */
  age: number;
  type: TicketType;
  description: string;
  /** Whether the ticket is assigned to Anna. */
  isTaken?: boolean;
  comments?: [Person, string | { photo: string }][];
  status?: TicketStatusType;
}

/** Newest first. */
const sampleTickets: SampleTicket[] = [
  {
    by: 'ben',
    age: 1,
    type: 'temperatureAndVentilation',
    description: 'The heating in Lighthouse is off. The thermostat says 14 degrees, and so do my fingers.',
    comments: [['ben', { photo: 'photo-lighthouse' }]],
  },
  {
    by: 'ben',
    age: 26,
    type: 'internet',
    description: 'Video calls drop every few minutes on the second floor.',
    isTaken: true,
    status: TICKET_STATUS_IN_PROGRESS,
    comments: [
      ['anna', 'Thank you, Ben. Is it the same by the window?'],
      ['ben', 'Only near the printer. My speed test: https://example.com/speed/8812'],
      ['anna', 'Then it is the old access point. A new one arrives tomorrow morning.'],
    ],
  },
  {
    by: 'grace',
    writtenBy: 'anna',
    age: 31,
    type: 'mailAndPackages',
    description: 'A parcel was handed to the wrong company.',
    isTaken: true,
  },
  {
    by: 'daniel',
    age: 50,
    type: 'discriminationAndHarassment',
    description: `I would like to talk about something that was said at the breakfast on Tuesday, and about how we deal with such things in this house.

It was not meant badly, I think. Still, two people of my team don't want to come any more, and I would like them to feel at home here. Could we meet this week? I am in from Wednesday on, or call me: +49 40 555 01777.`,
    status: TICKET_STATUS_IN_PROGRESS,
    comments: [['anna', 'Of course. Tomorrow at ten, in my office?']],
  },
  {
    by: 'felix',
    age: 75,
    type: 'repairAndMaintenance',
    description: 'The height of desk 12 can’t be changed.',
    status: TICKET_STATUS_SOLVED,
    isTaken: true,
    comments: [
      ['felix', { photo: 'photo-desk-12' }],
      ['anna', 'It was the cable.'],
    ],
  },
  {
    by: 'ben',
    age: 24 * 12,
    type: 'bookings',
    description: 'I was charged for a room that was closed.',
    status: TICKET_STATUS_CLOSED,
    comments: [['anna', 'You have the credits back.']],
  },
  {
    by: 'ben',
    age: 24 * 45,
    type: 'access',
    description: 'My phone does not open the side door.',
    status: TICKET_STATUS_SOLVED,
    comments: [['anna', 'Please try again, the lock had lost its connection.']],
  },
];

export function createData(addPicture: AddPicture): SupportData {
  const media = createTicketPhotos(addPicture);
  const tickets: StoredTicket[] = [];
  const ticketActivities: StoredTicketActivity[] = [];

  for (const [
    index,
    { by, writtenBy = by, age, type, description, isTaken, comments = [], status },
  ] of sampleTickets.entries()) {
    const id = `ticket-${index + 1}`;
    const anna = getUserRef('anna');
    const history: Pick<StoredTicketActivity, 'type' | 'userRef'>[] = [];
    const add = (person: Person, activity: Partial<StoredTicketActivity> & Pick<StoredTicketActivity, 'type'>) =>
      history.push({ ...activity, userRef: getUserRef(person) });

    add(writtenBy, { type: TICKET_ACTIVITY_TYPE_TICKET_CREATED });
    if (isTaken) add('anna', { type: TICKET_ACTIVITY_TYPE_ASSIGNEE_UPDATED, userRefAssigneeAfter: anna });
    for (const [person, comment] of comments)
      add(person, {
        type: TICKET_ACTIVITY_TYPE_COMMENT,
        ...(typeof comment === 'string' ? { text: comment } : { media: media[comment.photo] }),
      });
    if (status) add('anna', { type: TICKET_ACTIVITY_TYPE_STATUS_UPDATED, ticketStatusAfter: status });

    const getDate = (position: number) => minutesFromNow(-60 * age * (1 - position / 10));
    for (const [position, activity] of history.entries())
      ticketActivities.push({
        ...activity,
        id: `${id}-activity-${position + 1}`,
        ticketRef: id,
        createDate: getDate(position),
      });
    tickets.push({
      id,
      number: sampleTickets.length - index,
      organizationRef: 'harbor-pier',
      description,
      status: status ?? TICKET_STATUS_NEW,
      type,
      userRefRequester: getUserRef(by),
      userRefAssignee: isTaken ? anna : null,
      createDate: getDate(0),
      updateDate: getDate(history.length - 1),
    });
  }
  return { tickets, ticketActivities };
}

function createTicketPhotos(addPicture: AddPicture) {
  const files = {
    'photo-lighthouse': createStoredPicture(crop(drawRoom(0), 500, 600)),
    'photo-desk-12': createStoredPicture(drawDesk(3)),
  };
  return Object.fromEntries(
    Object.entries(files).map(([key, file]) => {
      const { type: mime, width, height } = file;
      return [key, { key, url: addPicture(key, file), mime, width, height }];
    }),
  );
}
