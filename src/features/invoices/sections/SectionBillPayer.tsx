import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { selectBillPayer } from '@/data/selectors/bills';
import { useAppSelector } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** The payer of an invoice, for administrators. Links to the company or member once it is loaded. */
export function SectionBillPayer({ bill }: { bill: Bill }) {
  const intl = useIntl();
  const { companyRef, organizationRef: organizationId, payerName } = bill;
  const payer = useAppSelector((state) => selectBillPayer(state, bill));
  const known = payer && ('userRef' in payer ? getUserFullNameOrDeleted({ intl, user: payer.user }) : payer.title);
  const getHref = (id: string) =>
    companyRef
      ? getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
          organizationId,
          companyId: id,
        })
      : getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
          organizationId,
          membershipSelectedId: id,
        });
  return (
    <SectionGroup>
      <TouchableRipple label={null} href={payer && getHref(String(payer.id))}>
        <ListItemLabelValue
          iconLeftNameAndroid={companyRef ? 'business' : 'person'}
          label={intl.formatMessage({ id: 'report-payer', defaultMessage: 'Billed To' })}
          value={payerName || known}
        />
      </TouchableRipple>
    </SectionGroup>
  );
}
