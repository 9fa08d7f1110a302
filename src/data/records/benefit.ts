import type { VisibilityType } from './visibility';

/** Members can apply for the benefit. */
export const BENEFIT_APPLICATION_TYPE_BY_EMAIL = 'APPLICATION_TYPE_BY_EMAIL';
export const BENEFIT_APPLICATION_TYPE_NONE = 'APPLICATION_TYPE_NONE';

export const BENEFIT_ALLOWANCE_TYPE_ONCE = 'BENEFIT_ALLOWANCE_TYPE_ONCE';
export const BENEFIT_ALLOWANCE_TYPE_UNLIMITED = 'BENEFIT_ALLOWANCE_TYPE_UNLIMITED';

/** How often a user can apply, in the order of the select options. */
export const BENEFIT_ALLOWANCE_TYPES = [BENEFIT_ALLOWANCE_TYPE_ONCE, BENEFIT_ALLOWANCE_TYPE_UNLIMITED] as const;

export const BENEFIT_APPLY_BUTTON_TYPE_APPLY = 'BENEFIT_APPLY_BUTTON_TYPE_APPLY';
export const BENEFIT_APPLY_BUTTON_TYPE_BUY = 'BENEFIT_APPLY_BUTTON_TYPE_BUY';
export const BENEFIT_APPLY_BUTTON_TYPE_CONTACT = 'BENEFIT_APPLY_BUTTON_TYPE_CONTACT';
export const BENEFIT_APPLY_BUTTON_TYPE_GET = 'BENEFIT_APPLY_BUTTON_TYPE_GET';
export const BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE = 'BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE';

/** Labels of the apply button, in the order of the select options. */
export const BENEFIT_APPLY_BUTTON_TYPES = [
  BENEFIT_APPLY_BUTTON_TYPE_APPLY,
  BENEFIT_APPLY_BUTTON_TYPE_BUY,
  BENEFIT_APPLY_BUTTON_TYPE_CONTACT,
  BENEFIT_APPLY_BUTTON_TYPE_GET,
  BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE,
] as const;

/** An offer to members, such as a discount at a partner. */
export interface Benefit {
  id: string;
  organizationRef: string;
  benefitCategoryRef: string;
  title: string;
  subtitle?: string;
  description?: string;
  /** Language of the texts. */
  locale?: string;
  coverUrl?: string;
  imageKey?: string | null;
  isFeatured?: boolean;
  visibilityType: VisibilityType;
  applicationType: typeof BENEFIT_APPLICATION_TYPE_BY_EMAIL | typeof BENEFIT_APPLICATION_TYPE_NONE;
  allowanceType?: (typeof BENEFIT_ALLOWANCE_TYPES)[number];
  applyButtonType?: (typeof BENEFIT_APPLY_BUTTON_TYPES)[number];
  confirmationEmailEnabled?: boolean;
  templateEmail?: string | null;
  createDate?: string;
  updateDate?: string;
}
