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
import { useChangeAnnouncement } from '@/ui/device/useAnnouncement';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { SectionError } from '@/ui/sections/SectionError';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPaymentMethodLabels } from '../rules/paymentMethodLabels';
import { SectionPaymentMethods } from '../sections/SectionPaymentMethods';
import type { Quote } from './useQuote';

interface SectionQuoteProps {
  quote: Quote;
  /** What the purchase costs, in a sentence. */
  textPrice?: string;
  /** Said when there is no way to pay. */
  textEmpty: string;
  /** More to know about the chosen way to pay. */
  footer?: string;
  footerError?: string;
  organizationId?: string;
  /** A payment method is kept for the company then, unless the viewer only belongs to it. */
  isCompanyPaying?: boolean;
  /** Some pay only this once. */
  isKept?: boolean;
}

/** The payment section of every paid screen: the ways to pay that were quoted. Nothing where all is free. */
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
  // Who pays here for the first time has no page yet, and a company that is being founded neither.
  const isMember = useSelectorHasMembershipRecord(organization.id);
  const isPageOpen = isKeptByCompany ? Boolean(membership?.companyRef) : isMember;
  const header = intl.formatMessage({ defaultMessage: 'Payment' });
  const section = { header, footerError };
  const { error, isLoading, paymentMethod, paymentMethods, reload, selectPaymentMethod } = quote;
  const [chosen, setChosen] = useState<PaymentMethodOption>();
  const label = paymentMethod && getPaymentMethodLabels({ intl, organizationId, paymentMethod })?.label;
  const textMethod = label ? `${header}: ${label}` : textEmpty;
  const isAnswered = !isLoading && !error;
  useChangeAnnouncement(isAnswered ? textPrice : undefined);
  useChangeAnnouncement(isAnswered ? textMethod : undefined, { isChangedByUser: chosen && paymentMethod === chosen });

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
