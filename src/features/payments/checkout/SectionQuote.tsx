import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getErrorMessage } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { paymentTypeIsSavable } from '@/data/money/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { useSelectorHasMembershipRecord } from '@/data/selectors/memberships';
import { isPayingAsCompany } from '@/features/membership/rules/permissions';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { SectionError } from '@/ui/sections/SectionError';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPaymentMethodLabels } from '../rules/paymentMethodLabels';
import { SectionPaymentMethods } from '../sections/SectionPaymentMethods';
import type { Quote } from './useQuote';

interface SectionQuoteProps {
  quote: Quote;
  /** A sentence with the price. */
  textPrice?: string;
  /** Shown if there is no payment method. */
  textEmpty: string;
  /** Additional text about the selected payment method. */
  footer?: string;
  footerError?: string;
  organizationId?: string;
  /** Whether the company pays. New payment methods are saved for the company if the user manages it. */
  isCompanyPaying?: boolean;
  /** Whether new payment methods are saved. */
  isKept?: boolean;
}

/** Payment section of every checkout screen, with the quoted payment methods. Hidden if the purchase is free. */
export function SectionQuote({
  quote,
  textPrice,
  textEmpty,
  footer,
  footerError,
  organizationId,
  isCompanyPaying = false,
  isKept = true,
}: SectionQuoteProps) {
  const intl = useIntl();
  const { membership, organization } = useOrganizationContext();
  const place = { organizationId: organization.id };
  const isKeptByCompany = isCompanyPaying && isPayingAsCompany({ membership });
  // First-time buyers have no payments page yet, and neither has a company that is founded with this purchase.
  const isMember = useSelectorHasMembershipRecord(organization.id);
  const isPageOpen = isKeptByCompany ? Boolean(membership?.companyRef) : isMember;
  const header = intl.formatMessage({ defaultMessage: 'Payment' });
  const section = { header, footerError };
  const { error, isLoading, paymentMethod, paymentMethods, reload, selectPaymentMethod } = quote;
  const [chosen, setChosen] = useState<PaymentMethodOption>();
  const label = paymentMethod && getPaymentMethodLabels({ intl, organizationId, paymentMethod })?.label;
  const textMethod = label ? `${header}: ${label}` : textEmpty;
  const isAnswered = !isLoading && !error;
  useAnnouncementOnChange(isAnswered ? textPrice : undefined);
  useAnnouncementOnChange(isAnswered ? textMethod : undefined, { isChangedByUser: chosen && paymentMethod === chosen });

  if (isLoading) return <SectionGroup {...section} isLoading />;
  if (error) return <SectionError {...section} text={getErrorMessage({ type: error.type }, intl)} onRetry={reload} />;
  if (!paymentMethod) return <SectionGroup {...section} footer={textEmpty} />;
  if (paymentMethods.length === 1 && paymentMethod.type === PAYMENT_TYPE_FREE)
    return footerError ? <SectionGroup footerError={footerError} /> : null;

  const textKept = isKept
    ? intl.formatMessage(
        { defaultMessage: 'The payment method will be saved for quick payments. Manage it on the {payments} page.' },
        {
          payments: !isPageOpen ? (
            intl.formatMessage({ defaultMessage: 'Payments' })
          ) : (
            <ActionLinkPrimary
              key="payments"
              href={
                isKeptByCompany
                  ? getPageLink('/suite/organizations/:organizationId/membership/company/payments', place)
                  : getPageLink('/suite/organizations/:organizationId/membership/member/payments', place)
              }
            >
              {intl.formatMessage({ defaultMessage: 'Payments' })}
            </ActionLinkPrimary>
          ),
        },
      )
    : intl.formatMessage({ defaultMessage: 'The payment method will not be saved.' });
  const texts = [textPrice, footer, paymentTypeIsSavable(paymentMethod.type) && textKept].filter(Boolean);
  return (
    <SectionPaymentMethods
      footerError={footerError}
      organizationId={organizationId}
      paymentMethods={paymentMethods}
      paymentMethodSelected={paymentMethod}
      onPaymentMethodSelectedChange={(method) => {
        setChosen(method);
        selectPaymentMethod(method);
      }}
      footer={texts.length > 0 && texts.flatMap((text, index) => (index > 0 ? ['\n\n', text] : [text]))}
    />
  );
}
