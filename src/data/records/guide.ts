import type { Media } from './media';
import type { VisibilityType } from './visibility';

/** A page written by the administrators of a location, in markdown with images and videos. */
export interface Guide {
  id: string;
  organizationRef: string;
  title: string;
  description: string;
  /** Language of the description. */
  locale?: string;
  visibilityType: VisibilityType;
  media?: Media[];
}
