import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import { formatName } from '@/data/texts/names';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { isDayOver } from '../../history';
import { sendMail } from '../../mails';
import { removeWhere } from '../../records';
import { formatDateAtLocation, notifyUser } from '../../userNotifications';

/*
 * What becomes of visits and requests, and how the visitor hears of it.
 */

/** Tells the visitor where, when and whom they visit, with the code for the reception. */
export function sendVisitInvitation(asking: RequestContext, visit: Visit, { isMoved = false } = {}) {
  const { data } = asking;
  const { title } = findLocationOfVisit(data, visit);
  const date = formatVisitDate(data, visit);
  sendMail(data, {
    to: visit.visitorEmail,
    subject: isMoved ? `Your visit to ${title} was moved` : `Your visit to ${title}`,
    text: `${findHostName(data, visit)} is expecting you on ${date}. Use the code to check in at the reception.`,
    code: visit.code,
  });
  const page = `${visit.organizationRef}/visitors/${visit.id}`;
  if (isMoved) notifyHost(asking, visit, { text: `Your visitor is now expected on ${date}.`, page });
}

export function cancelVisit(asking: RequestContext, visit: Visit) {
  const { data } = asking;
  removeWhere(data.visits, (each) => each === visit);
  if (!isExpected(asking, visit)) return;
  const date = formatVisitDate(data, visit);
  sendMail(data, {
    to: visit.visitorEmail,
    subject: `Your visit to ${findLocationOfVisit(data, visit).title} was canceled`,
    text: `${findHostName(data, visit)} is no longer expecting you on ${date}.`,
  });
  notifyHost(asking, visit, { text: `Your visitor is no longer coming on ${date}.` });
}

/** An administrator, too, can change a visit. */
function notifyHost(asking: RequestContext, visit: Visit, news: { text: string; page?: string }) {
  const { userRefHost, visitorName, visitorSurname } = visit;
  notifyUser(asking, userRefHost, { title: formatName(visitorName, visitorSurname) || 'Your visitor', ...news });
}

/** A request that was decided is gone. */
export function removeRequest(data: Data, request: VisitRequest) {
  removeWhere(data.visitRequests, (each) => each === request);
  removeWhere(data.badges, ({ visitRequestRef }) => visitRequestRef === request.id);
}

export function rejectRequest(data: Data, request: VisitRequest) {
  removeRequest(data, request);
  data.visitRequestsRejected.push(request);
  sendMail(data, {
    to: request.visitorEmail,
    subject: 'Your visit request was not approved',
    text: 'Please ask for help at the reception.',
  });
}

/** A visitor can come on the whole day, whatever the time that was agreed. */
const isExpected = (asking: RequestContext, { checkInDate, date, organizationRef }: Visit) =>
  !checkInDate && !isDayOver(asking, organizationRef, date);

/** Who leaves a location receives nobody there any more. */
export function dismissVisitors(
  asking: RequestContext,
  { organizationRef, userRef }: { organizationRef: string; userRef: string },
) {
  const { data } = asking;
  const isTheirs = (each: Visit | VisitRequest) =>
    each.organizationRef === organizationRef && each.userRefHost === userRef;
  for (const visit of data.visits.filter(isTheirs)) if (isExpected(asking, visit)) cancelVisit(asking, visit);
  for (const request of data.visitRequests.filter(isTheirs)) rejectRequest(data, request);
}

const findLocationOfVisit = ({ organizations }: Data, { organizationRef }: Visit) =>
  organizations.find(({ id }) => id === organizationRef) ?? { title: '' };

function findHostName({ accounts }: Data, { userRefHost }: Visit) {
  const host = accounts.find(({ userRef }) => userRef === userRefHost)?.user;
  return formatName(host?.name, host?.surname) || 'Your host';
}

const formatVisitDate = (data: Data, { date, organizationRef }: Visit) =>
  formatDateAtLocation(data, organizationRef, date);
