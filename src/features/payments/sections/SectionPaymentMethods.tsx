import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { IconAdminOnlyWithMarginLeft } from '@/ui/images/IconAdminOnlyWithMarginLeft';
import { ListItemRadioButton } from '@/ui/rows/ListItemRadioButton';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ButtonLabelWithBadges } from '@/ui/text/ButtonLabelWithBadges';
import { getPaymentMethodLabels } from '../rules/paymentMethodLabels';

interface SectionPaymentMethodsProps {
  paymentMethods: PaymentMethodOption[];
  paymentMethodSelected?: PaymentMethodOption;
  onPaymentMethodSelectedChange: (paymentMethod: PaymentMethodOption) => void;
  /** Location of the page. Credits of another location are shown with its name. */
  organizationId?: string;
  footer?: ReactNode;
  footerError?: ReactNode;
}

/** Payment methods for a purchase. One of them is selected. */
export function SectionPaymentMethods({
  paymentMethods,
  paymentMethodSelected,
  onPaymentMethodSelectedChange,
  organizationId,
  ...section
}: SectionPaymentMethodsProps) {
  const intl = useIntl();
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Payment' })} {...section}>
      {paymentMethods.map((paymentMethod, index) => {
        const labels = getPaymentMethodLabels({ intl, organizationId, paymentMethod });
        return (
          labels && (
            <ListItemRadioButton
              // biome-ignore lint/suspicious/noArrayIndexKey: the server's list is replaced as a whole
              key={index}
              {...labels}
              isLabelFitting
              isChecked={paymentMethod === paymentMethodSelected}
              onTap={() => onPaymentMethodSelectedChange(paymentMethod)}
              renderLabel={(label) => (
                <ButtonLabelWithBadges label={label}>
                  {paymentMethod.isAdminBadge && <IconAdminOnlyWithMarginLeft />}
                </ButtonLabelWithBadges>
              )}
            />
          )
        );
      })}
    </SectionGroup>
  );
}
