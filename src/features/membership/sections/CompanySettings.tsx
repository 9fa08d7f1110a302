import { useRef } from 'react';
import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { isEmailEmptyOrValid } from '@/data/forms/validation';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useAutosavedText } from '@/data/hooks/useAutosavedText';
import { useAutosavedValue } from '@/data/hooks/useAutosavedValue';
import { useAutosaveFields } from '@/data/hooks/useAutosaveFields';
import { useClock } from '@/data/hooks/useClock';
import type { Company } from '@/data/records/company';
import { type PlanGoods, planGoods } from '@/data/records/goods';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroupInputEmail } from '@/ui/inputs/SectionGroupInputEmail';
import type { TextFieldHandle } from '@/ui/inputs/TextInputAndroid';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getCompanyInvoiceNote, isInvoicingEnabledFor } from '../rules/companyInvoiceNote';
import { SectionBillingDetails } from './SectionBillingDetails';

const goodsLabels: Record<PlanGoods, MessageDescriptor> = defineMessages({
  RoomBooking: { defaultMessage: 'Room Booking' },
  DeskBooking: { defaultMessage: 'Desk Booking' },
  Event: { defaultMessage: 'Event' },
  Service: { defaultMessage: 'Shop' },
  Credits: { defaultMessage: 'Credit Packages' },
});

/** Settings of a company for its managers. Each change is saved immediately. */
export function CompanySettings({ company }: { company: Company }) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const invoicing = intl.formatMessage({ defaultMessage: 'Pay with Invoice' });
  const changeInvoicing = useAutosaveFields<Company>('company', company.id, invoicing);

  const billingLabel = intl.formatMessage({ defaultMessage: 'Billing Details' });
  const billingAddress = useAutosavedText('company', company, 'billingAddress', billingLabel);
  const emailInput = useRef<TextFieldHandle>(null);
  const emailLabel = intl.formatMessage({ defaultMessage: 'Email' });
  const changeEmail = useAutosaveFields<Company>('company', company.id, emailLabel);
  const email = useAutosavedValue({
    savedValue: company.email,
    check: isEmailEmptyOrValid,
    textError: intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label: emailLabel }),
    onInvalid: () => emailInput.current?.focus(),
    save: (address) => changeEmail({ email: address }),
  });

  const shownGoods = planGoods.filter(({ name }) => name !== 'Credits' || organization.creditsEnabled);
  const invoiceNote = useClock((now) =>
    getCompanyInvoiceNote({ intl, company, goods: shownGoods.map(({ name }) => name), now }),
  );

  return (
    <PageBodyScrollView>
      <SectionBillingDetails field={billingAddress} />
      <SectionGroupInputEmail
        {...email}
        ref={emailInput}
        iconLeftNameAndroid="email"
        textHelper={intl.formatMessage({
          defaultMessage: 'Additional email to send invoices and receipts in addition to company managers.',
        })}
      />
      {organization.chargeCardEnabled && (
        <SectionGroup header={invoicing} footer={invoiceNote}>
          {shownGoods.map(({ name }) => {
            const field = `billMembers${name}` as const;
            return (
              <ListItemSwitch
                key={name}
                label={intl.formatMessage(goodsLabels[name])}
                isDisabled={!isInvoicingEnabledFor(company, name)}
                isChecked={isInvoicingEnabledFor(company, name) && Boolean(company[field])}
                onChange={(isAllowed) => changeInvoicing({ [field]: isAllowed })}
              />
            );
          })}
        </SectionGroup>
      )}
    </PageBodyScrollView>
  );
}
