import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import {
  BENEFIT_ALLOWANCE_TYPE_ONCE,
  BENEFIT_APPLY_BUTTON_TYPE_APPLY,
  BENEFIT_APPLY_BUTTON_TYPE_BUY,
  BENEFIT_APPLY_BUTTON_TYPE_CONTACT,
  BENEFIT_APPLY_BUTTON_TYPE_GET,
  BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE,
} from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';

const applyButtonLabels: Record<string, MessageDescriptor> & { [BENEFIT_APPLY_BUTTON_TYPE_APPLY]: MessageDescriptor } =
  defineMessages({
    [BENEFIT_APPLY_BUTTON_TYPE_APPLY]: {
      id: 'utils-benefits-apply-button-type-apply',
      defaultMessage: 'Apply',
    },
    [BENEFIT_APPLY_BUTTON_TYPE_BUY]: { id: 'utils-benefits-apply-button-type-buy', defaultMessage: 'Buy' },
    [BENEFIT_APPLY_BUTTON_TYPE_CONTACT]: {
      id: 'utils-benefits-apply-button-type-contact',
      defaultMessage: 'Contact',
    },
    [BENEFIT_APPLY_BUTTON_TYPE_GET]: { id: 'utils-benefits-apply-button-type-get', defaultMessage: 'Get' },
    [BENEFIT_APPLY_BUTTON_TYPE_LEARN_MORE]: { defaultMessage: 'Learn More' },
  });

/** Returns the label of the button to apply for a benefit. */
export const getBenefitApplyButtonTypeTranslated = (intl: IntlShape, type = '') =>
  intl.formatMessage(applyButtonLabels[type] ?? applyButtonLabels[BENEFIT_APPLY_BUTTON_TYPE_APPLY]);

/** Returns how often a user can apply for a benefit. */
export const getBenefitAllowanceTypeTranslated = (intl: IntlShape, type?: string) =>
  type === BENEFIT_ALLOWANCE_TYPE_ONCE
    ? intl.formatMessage({ id: 'utils-benefits-allowance-type-once', defaultMessage: 'Once' })
    : intl.formatMessage({ id: 'utils-benefits-allowance-type-unlimited', defaultMessage: 'Unlimited' });

/** Formats the title of an application, such as "#12 Sailing Lessons". */
export const getBenefitApplicationTitle = ({ benefit, number }: BenefitApplication) =>
  `#${number} ${benefit?.title ?? ''}`;
