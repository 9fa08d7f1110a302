import type { BadgeType } from '@/data/records/badge';
import { assertAdministrator, assertAllowed, findOrganization, type RequestContext } from './access';
import type { Api, Call } from './api';
import type { Data } from './data/data';
import { findFileUrl } from './files';
import { findNotDeleted, parseObject, removeWhere } from './records';
import { createId } from './secrets';
import { createLocationUploadTarget } from './uploads';

/** A record that administrators create and edit at a location, such as a room, a desk, an event or a benefit. */
interface ManagedRecord {
  id: string;
  organizationRef: string;
  createDate?: string;
  deleteDate?: string;
  locale?: string;
  description?: string;
  imageKey?: string | null;
  imageUrl?: string | null;
  coverUrl?: string;
}

/** Configuration of the endpoints for one type of records. */
interface CrudOptions<R extends ManagedRecord> {
  /** Name of the record in requests and responses. */
  name: string;
  getRecords: (data: Data) => R[];
  /** Error type of requests for a deleted record. */
  notFoundType: string;
  /**
   * Parses the fields that administrators may set. `stored` is the existing record, or the generated fields of a new
   * one.
   */
  read: (sent: Record<string, unknown>, data: Data, stored: Partial<R> & { organizationRef: string }) => Partial<R>;
  present: (context: RequestContext, record: R) => Partial<R>;
  onCreate?: (call: Call, record: R) => void;
  /** Updates other records that depend on the changed one. */
  onChange?: (call: Call, record: R, before: R) => void;
  /** Deletes or cancels records that depend on the deleted one. */
  onDelete?: (call: Call, record: R) => void;
}

interface CrudOptionsWithMedia<R extends ManagedRecord> extends Omit<CrudOptions<R>, 'onCreate'> {
  isVisible: (context: RequestContext, record: R) => boolean;
  /** New records get this badge for all other users who may see them. */
  badgeType?: BadgeType;
}

/** Registers the endpoints to create, change and delete records. Each area registers its own GET endpoints. */
export function addCrudRoutes<R extends ManagedRecord>(
  { post, put, delete: remove }: Api,
  path: string,
  { name, getRecords, notFoundType, read, present, onCreate, onChange, onDelete }: CrudOptions<R>,
) {
  const recordPath = `${path}/:recordId` as const;

  const addPictures = (data: Data, record: R) => {
    const imageUrl = findFileUrl(data, record.imageKey);
    return Object.assign(record, { imageUrl, coverUrl: imageUrl });
  };

  post(path, (call) => {
    const sent = parseObject(call.body[name]);
    const { id: organizationRef } = findOrganization(call, sent.organizationRef);
    assertAdministrator(call, organizationRef);
    const createDate = new Date().toISOString();
    const kept = { id: createId(), organizationRef, createDate, locale: call.viewer.locale };
    const record = addPictures(call.data, { ...read(sent, call.data, kept as R), ...kept } as R);
    getRecords(call.data).push(record);
    onCreate?.(call, record);
    return { [name]: present(call, record) };
  });

  put(recordPath, (call) => {
    const record = findNotDeleted(getRecords(call.data), call.parameters.recordId, notFoundType);
    assertAdministrator(call, record.organizationRef);
    const before = { ...record };
    addPictures(call.data, Object.assign(record, read(parseObject(call.body[name]), call.data, record)));
    onChange?.(call, record, before);
    return { [name]: present(call, record) };
  });

  remove(recordPath, (call) => {
    const record = findNotDeleted(getRecords(call.data), call.parameters.recordId, notFoundType);
    assertAdministrator(call, record.organizationRef);
    record.deleteDate = new Date().toISOString();
    onDelete?.(call, record);
  });
}

/**
 * Adds a badge for all other users who can see a record now, but couldn't see it before. Removes the badges of users who
 * can't see it any more.
 */
export function updateBadges<R extends ManagedRecord>(
  { data, viewer }: Call,
  record: R,
  { badgeType, isVisible }: Pick<CrudOptionsWithMedia<R>, 'badgeType' | 'isVisible'>,
  before?: R,
) {
  if (!badgeType) return;
  const { id: recordRef, organizationRef } = record;
  const readers = data.accounts.filter((reader) => isVisible({ data, viewer: reader }, record));
  const readerRefs = new Set(readers.map(({ userRef }) => userRef));
  removeWhere(data.badges, (badge) => badge.recordRef === recordRef && !readerRefs.has(badge.userRef));
  for (const reader of readers)
    if (reader !== viewer && !(before && isVisible({ data, viewer: reader }, before)))
      data.badges.push({ type: badgeType, organizationRef, recordRef, userRef: reader.userRef });
}

/**
 * Like `addCrudRoutes`, for records with an image and a description: also registers the endpoints to upload the image
 * and to translate the description.
 */
export function addCrudRoutesWithMedia<R extends ManagedRecord>(api: Api, path: string, kind: CrudOptionsWithMedia<R>) {
  const { getRecords, notFoundType, isVisible } = kind;
  const { open, post } = api;
  addCrudRoutes(api, path, {
    ...kind,
    onCreate: (call, record) => updateBadges(call, record, kind),
    onChange: (call, record, before) => {
      updateBadges(call, record, kind, before);
      kind.onChange?.(call, record, before);
    },
    onDelete: (call, record) => {
      updateBadges(call, record, kind);
      kind.onDelete?.(call, record);
    },
  });

  post(`${path}/images/upload_url`, createLocationUploadTarget);

  open.get(`${path}/:recordId/translation`, (call) => {
    const record = findNotDeleted(getRecords(call.data), call.parameters.recordId, notFoundType);
    assertAllowed(isVisible(call, record));
    return { text: `${record.description} (${call.query.locale})` };
  });
}
