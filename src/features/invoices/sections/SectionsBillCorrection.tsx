import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Bill } from '@/data/records/bill';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { formatDecrease } from '../rules/billAmounts';
import { getCorrectionText } from '../rules/billItemTexts';
import { ButtonBillItem } from './ButtonBillItem';
import { ButtonFullBill } from './ButtonFullBill';

interface SectionsBillCorrectionProps {
  bill: Bill;
  isForAdministrators?: boolean;
}

/**
 * Links to the invoice that this one corrects, and to those that correct this one. If one invoice has replaced the
 * other, also shows the items that were removed.
 */
export function SectionsBillCorrection({ bill, isForAdministrators = false }: SectionsBillCorrectionProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const { corrected, corrections, organizationRef: organizationId } = bill;
  const path = isForAdministrators
    ? '/suite/organizations/:organizationId/community/bills/:billId'
    : '/suite/organizations/:organizationId/membership/bills/:billId';
  const sections = [
    ...(corrected ? [{ ...corrected, before: corrected.bill, after: bill }] : []),
    ...(corrections ?? []).map((correction) => ({ ...correction, before: bill, after: correction.bill })),
  ];

  return sections.map(({ after, before, bill: other, changes }) => (
    <SectionGroup
      key={other.id}
      header={
        other === before ? getCorrectionText(intl, other.title) : intl.formatMessage({ defaultMessage: 'Correction' })
      }
      footer={
        changes.length > 0 &&
        intl.formatMessage(
          { defaultMessage: '{after} replaces {before}. The total is {amount} lower.' },
          { after: after.title, before: before.title, amount: formatDecrease(intl, after, before) },
        )
      }
    >
      <ButtonFullBill bill={other} href={getPageLink(path, { organizationId, billId: other.id })} />
      {changes.map((change) => (
        <ButtonBillItem
          key={change.id}
          bill={before}
          billItem={change}
          onTap={() =>
            navigation.navigate('ModalOrganizationBillItemDetails', { bill: before, billItem: change, organization })
          }
        />
      ))}
    </SectionGroup>
  ));
}
