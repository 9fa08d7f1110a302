import type { Guide } from '@/data/records/guide';
import { findOrganization } from '../../access';
import type { AddAreaRoutes } from '../../api';
import {
  isFilledTitle,
  isListOf,
  isObject,
  isText,
  isVisibilityType,
  parseFields,
  type Validators,
} from '../../fields';
import { addCrudRoutesWithMedia } from '../../managedRecords';
import { findNotDeleted } from '../../records';
import { isGuideVisible, serializeGuide } from './serialize';

const GUIDE_NOT_FOUND = 'EXCEPTION_GUIDE_NOT_FOUND';

const validators: Validators<Guide> = {
  title: isFilledTitle,
  description: isText,
  visibilityType: isVisibilityType,
  media: isListOf(isObject),
};

/** Pages that administrators write for the members and guests of a location. */
export const addRoutes: AddAreaRoutes = (api) => {
  addCrudRoutesWithMedia<Guide>(api, '/guides/v1.0', {
    name: 'guide',
    getRecords: ({ guides }) => guides,
    notFoundType: GUIDE_NOT_FOUND,
    read: (sent) => parseFields(sent, validators),
    isVisible: isGuideVisible,
    present: serializeGuide,
  });

  api.open.get('/guides/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      guides: call.data.guides
        .filter((guide) => guide.organizationRef === organization.id && isGuideVisible(call, guide))
        .map((guide) => serializeGuide(call, guide)),
    };
  });

  api.open.get('/guides/v1.0/:guideId', (call) => ({
    guide: serializeGuide(call, findNotDeleted(call.data.guides, call.parameters.guideId, GUIDE_NOT_FOUND)),
  }));
};
