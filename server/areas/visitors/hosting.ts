import { formatName } from '@/data/helpers/names';
import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import type { Asking } from '../../access';
import type { Data } from '../../data/data';
import { isDayOver } from '../../history';
import { sendMail } from '../../mails';
import { removeWhere } from '../../records';
import { tell, writeDate } from '../../telling';

/*
 * What becomes of visits and requests, and how the visitor hears of it.
 */

/** Tells the visitor where, when and whom they visit, with the code for the reception. */
export function announceVisit(asking: Asking, visit: Visit, { isMoved = false } = {}) {
  const { data } = asking;
  const { title } = findPlace(data, visit);
  const date = writeVisitDate(data, visit);
  sendMail(data, {
    to: visit.visitorEmail,
    subject: isMoved ? `Your visit to ${title} was moved` : `Your visit to ${title}`,
    text: `${findHostName(data, visit)} is expecting you on ${date}. Use the code to check in at the reception.`,
    code: visit.code,
  });
  const page = `${visit.organizationRef}/visitors/${visit.id}`;
  if (isMoved) tellHost(asking, visit, { text: `Your visitor is now expected on ${date}.`, page });
}

export function cancelVisit(asking: Asking, visit: Visit) {
  const { data } = asking;
  removeWhere(data.visits, (each) => each === visit);
  if (!isExpected(asking, visit)) return;
  const date = writeVisitDate(data, visit);
  sendMail(data, {
    to: visit.visitorEmail,
    subject: `Your visit to ${findPlace(data, visit).title} was canceled`,
    text: `${findHostName(data, visit)} is no longer expecting you on ${date}.`,
  });
  tellHost(asking, visit, { text: `Your visitor is no longer coming on ${date}.` });
}

/** An administrator, too, can change a visit. */
function tellHost(asking: Asking, visit: Visit, news: { text: string; page?: string }) {
  const { userRefHost, visitorName, visitorSurname } = visit;
  tell(asking, userRefHost, { title: formatName(visitorName, visitorSurname) || 'Your visitor', ...news });
}

/** A request that was decided is gone. */
export function dropRequest(data: Data, request: VisitRequest) {
  removeWhere(data.visitRequests, (each) => each === request);
  removeWhere(data.badges, ({ visitRequestRef }) => visitRequestRef === request.id);
}

export function rejectRequest(data: Data, request: VisitRequest) {
  dropRequest(data, request);
  data.visitRequestsRejected.push(request);
  sendMail(data, {
    to: request.visitorEmail,
    subject: 'Your visit request was not approved',
    text: 'Please ask for help at the reception.',
  });
}

/** A visitor can come on the whole day, whatever the time that was agreed. */
const isExpected = (asking: Asking, { checkInDate, date, organizationRef }: Visit) =>
  !checkInDate && !isDayOver(asking, organizationRef, date);

/** Who leaves a location receives nobody there any more. */
export function dismissVisitors(
  asking: Asking,
  { organizationRef, userRef }: { organizationRef: string; userRef: string },
) {
  const { data } = asking;
  const isTheirs = (each: Visit | VisitRequest) =>
    each.organizationRef === organizationRef && each.userRefHost === userRef;
  for (const visit of data.visits.filter(isTheirs)) if (isExpected(asking, visit)) cancelVisit(asking, visit);
  for (const request of data.visitRequests.filter(isTheirs)) rejectRequest(data, request);
}

const findPlace = ({ organizations }: Data, { organizationRef }: Visit) =>
  organizations.find(({ id }) => id === organizationRef) ?? { title: '' };

function findHostName({ accounts }: Data, { userRefHost }: Visit) {
  const host = accounts.find(({ userRef }) => userRef === userRefHost)?.user;
  return formatName(host?.name, host?.surname) || 'Your host';
}

const writeVisitDate = (data: Data, { date, organizationRef }: Visit) => writeDate(data, organizationRef, date);
