import {
  hasMembershipRoleFeedAccess,
  hasMembershipRoleFeedCommentPermission,
  hasMembershipRoleFeedPostPermission,
} from '@/data/access/access';
import { EXCEPTION_INVALID_PARAMS, EXCEPTION_STREAM_ACTIVITY_NOT_FOUND } from '@/data/api/exceptions';
import type { Activity, LinkPreview } from '@/data/records/activity';
import { ACTIVITY_REACTION_TYPE_COMMENT, ACTIVITY_REACTION_TYPE_LIKE } from '@/data/records/activityReaction';
import { BADGE_TYPE_ACTIVITY } from '@/data/records/badge';
import { parseText } from '@/data/texts/markdown/parseText';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import {
  assertAdministrator,
  assertAllowed,
  findOrganization,
  getRole,
  isAdministrator,
  listAdministrators,
  type RequestContext,
} from '../../access';
import type { AddAreaRoutes } from '../../api';
import type { Data } from '../../data/data';
import { parseSingleLineText } from '../../fields';
import { createFileUrl, findFileUrl, findUploadedMedia, removeFiles } from '../../files';
import { sendMail } from '../../mails';
import { createNoOtherAdministratorError } from '../../notifications';
import { originPlaceholder } from '../../originPlaceholder';
import { paginateSnapshot } from '../../paging';
import { findRecord, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { createUploadHandler } from '../../uploads';
import type { StoredActivity, StoredReaction } from './data';
import { canReadComments, isComment, isLike, serializeActivity, serializeReaction } from './serialize';

export const addRoutes: AddAreaRoutes = ({ open, get, post, put, delete: remove }) => {
  open.get('/activities/v1.0', (call) => {
    const { data, query } = call;
    const organization = findOrganization(call, query.organizationRef);
    assertAllowed(isAllowedAtLocation(call, hasMembershipRoleFeedAccess, organization.id));
    const activities = data.activities
      .filter(({ organizationRef, text }) => organizationRef === organization.id && hasTag(text, query.hashtag))
      .sort(comparePosts);
    return paginateSnapshot('activities', activities, query, (activity) => serializeActivity(call, activity));
  });

  open.get('/activities/v1.0/:activityId', (call) => {
    const activity = findActivity(call, call.parameters.activityId);
    const { id, organizationRef } = activity;
    const isAdmitted = isAllowedAtLocation(call, hasMembershipRoleFeedAccess, organizationRef);
    // The app needs these fields to decide whether signing in would give access.
    return { activity: isAdmitted ? serializeActivity(call, activity) : { id, organizationRef } };
  });

  post('/activities/v1.1', (call) => {
    const { data, viewer, body } = call;
    const sent = parseObject(body.activity);
    const organizationRef = findOrganization(call, sent.organizationRef).id;
    assertAllowed(isAllowedAtLocation(call, hasMembershipRoleFeedPostPermission, organizationRef));
    const activity: StoredActivity = {
      ...parsePost(call, sent),
      id: createId(),
      organizationRef,
      userRef: viewer.userRef,
      createDate: new Date().toISOString(),
      locale: viewer.locale,
      isPinned: false,
    };
    data.activities.push(activity);
    for (const reader of data.memberships)
      if (reader.organizationRef === organizationRef && reader.type === 'member' && reader.userRef !== viewer.userRef)
        data.badges.push({
          type: BADGE_TYPE_ACTIVITY,
          organizationRef,
          activityRef: activity.id,
          userRef: reader.userRef,
        });
    return { activity: serializeActivity(call, activity) };
  });

  put('/activities/v1.1/:activityId', (call) => {
    const activity = findActivity(call, call.parameters.activityId);
    assertAllowed(activity.userRef === call.viewer.userRef);
    assertAllowed(isAllowedAtLocation(call, hasMembershipRoleFeedPostPermission, activity.organizationRef));
    Object.assign(activity, parsePost(call, parseObject(call.body.activity)));
    return { activity: serializeActivity(call, activity) };
  });

  remove('/activities/v1.0/:activityId', (call) => {
    const { data, viewer, parameters } = call;
    const activity = findActivity(call, parameters.activityId);
    assertAllowed(activity.userRef === viewer.userRef || isAdministrator(call, activity.organizationRef));
    removeWhere(data.activities, (each) => each === activity);
    removeFiles(
      data,
      activity.userRef,
      (activity.attachments?.media ?? []).map(({ key }) => key),
    );
    removeWhere(data.activityReactions, ({ activityRef }) => activityRef === activity.id);
    removeWhere(data.badges, ({ activityRef }) => activityRef === activity.id);
  });

  for (const [action, isPinned] of [
    ['pin', true],
    ['unpin', false],
  ] as const)
    put(`/activities/v1.0/:activityId/${action}`, (call) => {
      const activity = findActivity(call, call.parameters.activityId);
      assertAdministrator(call, activity.organizationRef);
      activity.isPinned = isPinned;
    });

  post('/activities/v1.1/:activityId/report', (call) => {
    const { data, parameters, viewer } = call;
    const { id, organizationRef, userRef: authorRef } = findReadableActivity(call, parameters.activityId);
    // The post must be reviewed by an administrator who neither wrote nor reported it.
    const readers = listAdministrators(data, organizationRef).filter(
      ({ userRef }) => userRef !== authorRef && userRef !== viewer.userRef,
    );
    if (readers.length === 0) throw createNoOtherAdministratorError();
    for (const { userRef } of readers)
      sendMail(data, {
        to: data.accounts.find((each) => each.userRef === userRef)?.email ?? '',
        subject: 'A post was reported',
        text: 'Please review the reported post in the feed.',
        link: `${originPlaceholder}/suite/organizations/${organizationRef}/feed/activities/${id}`,
      });
  });

  open.get('/activities/v1.0/:activityId/translation', (call) => {
    const { text } = findReadableActivity(call, call.parameters.activityId);
    return { text: `${text} (${call.query.locale})` };
  });

  open.get('/activities/v1.0/:activityId/reactions', (call) => {
    const { data, parameters, query } = call;
    const { id, organizationRef } = findReadableActivity(call, parameters.activityId);
    const isIncluded =
      query.type === ACTIVITY_REACTION_TYPE_COMMENT
        ? (reaction: StoredReaction) => isComment(reaction) && canReadComments(call, organizationRef)
        : (reaction: StoredReaction) => isLike(reaction) && !reaction.parentReactionRef;
    return {
      reactions: data.activityReactions
        .filter((reaction) => reaction.activityRef === id && isIncluded(reaction))
        .map((reaction) => serializeReaction(call, organizationRef, reaction)),
    };
  });

  post('/reactions/v1.0', (call) => {
    const { data, viewer, body } = call;
    const sent = parseObject(body.reaction);
    const { id: activityRef, organizationRef } = findReadableActivity(call, sent.activityRef);
    const ofActivity = data.activityReactions.filter((reaction) => reaction.activityRef === activityRef);
    const parent = ofActivity.find((reaction) => isComment(reaction) && reaction.id === sent.parentReactionRef);
    const fields = {
      id: createId(),
      activityRef,
      ...(parent && { parentReactionRef: parent.id }),
      userRef: viewer.userRef,
      createDate: new Date().toISOString(),
    };

    let reaction: StoredReaction;
    if (sent.type === ACTIVITY_REACTION_TYPE_COMMENT) {
      assertAllowed(isAllowedAtLocation(call, hasMembershipRoleFeedCommentPermission, organizationRef));
      const text = parseString(parseObject(sent.data).text);
      if (isStringTrimmedEmpty(text)) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'A comment needs a text.');
      reaction = { ...fields, type: ACTIVITY_REACTION_TYPE_COMMENT, data: { text } };
    } else {
      if (sent.parentReactionRef && !parent)
        throw new RequestError(EXCEPTION_INVALID_PARAMS, 'The comment does not exist any more.');
      const own = ofActivity.find(
        (each) => isLike(each) && each.userRef === viewer.userRef && each.parentReactionRef === parent?.id,
      );
      reaction = own ?? { ...fields, type: ACTIVITY_REACTION_TYPE_LIKE, data: {} };
    }
    if (!ofActivity.includes(reaction)) data.activityReactions.push(reaction);
    return { reaction: serializeReaction(call, organizationRef, reaction) };
  });

  remove('/reactions/v1.0/:reactionId', (call) => {
    const { data, viewer, parameters } = call;
    const reaction = findRecord(data.activityReactions, parameters.reactionId, EXCEPTION_INVALID_PARAMS);
    const { organizationRef } = findActivity(call, reaction.activityRef);
    assertAllowed(
      reaction.userRef === viewer.userRef || (isComment(reaction) && isAdministrator(call, organizationRef)),
    );
    removeWhere(
      data.activityReactions,
      (each) => each === reaction || (isLike(each) && each.parentReactionRef === reaction.id),
    );
  });

  /** Returns an invented preview: the mock server never fetches URLs that users enter. */
  get('/stream/v1.0/og', ({ query }): { og: LinkPreview } => {
    const url = parseString(query.url);
    const { hostname, pathname } = parseUrl(url);
    const words = pathname.split(/[^\p{L}\p{N}]+/u).filter(Boolean);
    const title = [hostname.replace(/^www\./, ''), ...words].join(' ');
    return { og: { url, title, ...(words.length > 0 && { image: createFileUrl('photo-table') }) } };
  });

  post('/stream/v1.0/images/upload_url', createUploadHandler('image'));
};

/** Checks one of the app's access rules for the viewer at a location. */
const isAllowedAtLocation = (
  context: RequestContext,
  rule: typeof hasMembershipRoleFeedAccess,
  organizationRef: string,
) => rule(getRole(context, organizationRef), findOrganization(context, organizationRef));

const findActivity = ({ data }: RequestContext, id: unknown) =>
  findRecord(data.activities, id, EXCEPTION_STREAM_ACTIVITY_NOT_FOUND);

function findReadableActivity(context: RequestContext, id: unknown) {
  const activity = findActivity(context, id);
  assertAllowed(isAllowedAtLocation(context, hasMembershipRoleFeedAccess, activity.organizationRef));
  return activity;
}

const hasTag = (text: string, tag: string | undefined) =>
  !tag || parseText(text).some(({ hashtag }) => hashtag?.toLowerCase() === tag.toLowerCase());

const comparePosts = (one: StoredActivity, other: StoredActivity) =>
  Number(other.isPinned) - Number(one.isPinned) || Date.parse(other.createDate) - Date.parse(one.createDate);

/** Keeps only the fields that authors can set. */
function parsePost({ data }: RequestContext, sent: Record<string, unknown>): Pick<Activity, 'text' | 'attachments'> {
  const text = parseString(sent.text);
  const attachments = parseObject(sent.attachments);
  const media = findUploadedMedia(data, attachments.media);
  if (isStringTrimmedEmpty(text) && media.length === 0)
    throw new RequestError(EXCEPTION_INVALID_PARAMS, 'A post needs a text or a picture.');
  return {
    text,
    attachments: { ...(attachments.og !== undefined && { og: parseLinkPreview(data, attachments.og) }), media },
  };
}

/** Accepts only preview images stored on this server. Images on other servers would reveal who reads the post. */
function parseLinkPreview(data: Data, sent: unknown): LinkPreview {
  const { url, title, image } = parseObject(sent);
  parseUrl(parseString(url));
  // Strip the signature that some servers add to image URLs.
  const key = parseString(image).replace(createFileUrl(''), '').split('?')[0];
  const picture = findFileUrl(data, key);
  return { url: parseString(url), title: parseSingleLineText(title), ...(picture && { image: picture }) };
}

/** Accepts URLs without a scheme, such as "example.com". */
function parseUrl(text: string): URL {
  const address = /^https?:\/\//i.test(text) ? text : `https://${text}`;
  if (!URL.canParse(address)) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'That is no web address.');
  return new URL(address);
}
