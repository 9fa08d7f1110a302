import type { Media } from './media';
import type { VisibilityType } from './visibility';

/** A page that the administrators of a location wrote in markdown, with pictures and videos inside. */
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
