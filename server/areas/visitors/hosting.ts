import type { Visit } from '@/data/records/visit';
import type { VisitRequest } from '@/data/records/visitRequest';
import { formatName } from '@/data/texts/names';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { isDayOver } from '../../history';
import { sendMail } from '../../mails';
import { removeWhere } from '../../records';
import { formatDateAtLocation, notifyUser } from '../../userNotifications';

/* Changes to visits and visit requests, with the emails and notifications about them. */

/** Emails the visitor the place, time and host of the visit, and the code to check in. */
export function sendVisitInvitation(context: RequestContext, visit: Visit, { isMoved = false } = {}) {
  const { data } = context;
  const { title } = findLocationOfVisit(data, visit);
  const date = formatVisitDate(data, visit);
  sendMail(data, {
    to: visit.visitorEmail,
    subject: isMoved ? `Your visit to ${title} was moved` : `Your visit to ${title}`,
    text: `${findHostName(data, visit)} is expecting you on ${date}. Use the code to check in at the reception.`,
    code: visit.code,
  });
  const page = `${visit.organizationRef}/visitors/${visit.id}`;
  if (isMoved) notifyHost(context, visit, { text: `Your visitor is now expected on ${date}.`, page });
}

export function cancelVisit(context: RequestContext, visit: Visit) {
  const { data } = context;
  removeWhere(data.visits, (each) => each === visit);
  if (!isVisitorExpected(context, visit)) return;
  const date = formatVisitDate(data, visit);
  sendMail(data, {
    to: visit.visitorEmail,
    subject: `Your visit to ${findLocationOfVisit(data, visit).title} was canceled`,
    text: `${findHostName(data, visit)} is no longer expecting you on ${date}.`,
  });
  notifyHost(context, visit, { text: `Your visitor is no longer coming on ${date}.` });
}

/** Notifies the host when an administrator has changed the visit. */
function notifyHost(context: RequestContext, visit: Visit, message: { text: string; page?: string }) {
  const { userRefHost, visitorName, visitorSurname } = visit;
  notifyUser(context, userRefHost, { title: formatName(visitorName, visitorSurname) || 'Your visitor', ...message });
}

/** Called when a request was approved or rejected. */
export function removeVisitRequest(data: Data, request: VisitRequest) {
  removeWhere(data.visitRequests, (each) => each === request);
  removeWhere(data.badges, ({ visitRequestRef }) => visitRequestRef === request.id);
}

export function rejectVisitRequest(data: Data, request: VisitRequest) {
  removeVisitRequest(data, request);
  data.visitRequestsRejected.push(request);
  sendMail(data, {
    to: request.visitorEmail,
    subject: 'Your visit request was not approved',
    text: 'Please ask for help at the reception.',
  });
}

/** Whether the visitor can still come: at any time of the day, regardless of the agreed time. */
const isVisitorExpected = (context: RequestContext, { checkInDate, date, organizationRef }: Visit) =>
  !checkInDate && !isDayOver(context, organizationRef, date);

/** Cancels the visits and rejects the requests of a host who leaves the location. */
export function cancelVisitsOfHost(
  context: RequestContext,
  { organizationRef, userRef }: { organizationRef: string; userRef: string },
) {
  const { data } = context;
  const isTheirs = (each: Visit | VisitRequest) =>
    each.organizationRef === organizationRef && each.userRefHost === userRef;
  for (const visit of data.visits.filter(isTheirs)) if (isVisitorExpected(context, visit)) cancelVisit(context, visit);
  for (const request of data.visitRequests.filter(isTheirs)) rejectVisitRequest(data, request);
}

const findLocationOfVisit = ({ organizations }: Data, { organizationRef }: Visit) =>
  organizations.find(({ id }) => id === organizationRef) ?? { title: '' };

function findHostName({ accounts }: Data, { userRefHost }: Visit) {
  const host = accounts.find(({ userRef }) => userRef === userRefHost)?.user;
  return formatName(host?.name, host?.surname) || 'Your host';
}

const formatVisitDate = (data: Data, { date, organizationRef }: Visit) =>
  formatDateAtLocation(data, organizationRef, date);
