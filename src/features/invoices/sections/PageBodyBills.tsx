import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { formatBillBalance } from '@/data/money/formatBillBalance';
import type { Bill } from '@/data/records/bill';
import type { Payer } from '@/data/records/payer';
import { type BillPayerIds, useSelectorBillsByPayer } from '@/data/selectors/bills';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { Rows } from '@/ui/rows/Rows';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { SectionLoadingWithHeight } from '@/ui/sections/SectionLoadingWithHeight';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { fetchBillsGet } from '../api/fetchBillsGet';
import { ButtonFullBill } from './ButtonFullBill';
import { CreateBillButton } from './CreateBillButton';

interface PageBodyBillsProps {
  owner: BillPayerIds;
  /** The record of the owner, with the balances. */
  payer: Payer;
  /** Administrators can create invoices, and their balance includes drafts. */
  isForAdministrators?: boolean;
}

/** All invoices of a company or member. The active one, which collects the current charges, comes first. */
export function PageBodyBills({ owner, payer, isForAdministrators = false }: PageBodyBillsProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const load = useLoadOnFocus(fetchBillsGet, owner);
  const bills = useSelectorBillsByPayer(owner);
  const activeBills = bills.filter(({ isActive }) => isActive);
  const otherBills = bills.filter(({ isActive }) => !isActive);
  const { id: organizationId } = organization;
  const balanceField = isForAdministrators ? 'billBalanceTotal' : 'billBalanceToPay';

  const renderRow = (bill: Bill) => (
    <ButtonFullBill
      bill={bill}
      href={getPageLink(
        isForAdministrators
          ? '/suite/organizations/:organizationId/community/bills/:billId'
          : '/suite/organizations/:organizationId/membership/bills/:billId',
        { organizationId, billId: bill.id },
      )}
    />
  );

  const renderEmpty = () => {
    if (bills.length > 0) return null;
    if (load.isLoading) return <SectionLoadingWithHeight />;
    return (
      load.error && (
        <PageBodyError
          text={intl.formatMessage({
            id: 'suite-alerts-errors-internal-error',
            defaultMessage: 'Something went wrong. Try again.',
          })}
          onRetry={load.reload}
        />
      )
    );
  };

  return (
    <>
      {isForAdministrators && <CreateBillButton owner={owner} />}
      <SectionGroupFlatList
        items={otherBills}
        rowHeight={BUTTON_FULL_ANDROID_HEIGHT}
        renderRow={({ item }) => renderRow(item)}
        header={otherBills.length > 0 ? intl.formatMessage({ defaultMessage: 'Other Invoices' }) : undefined}
        contentContainerStylePaddingBottom={isForAdministrators ? FLOATING_BUTTON_HEIGHT : 0}
        ListHeaderComponent={
          <>
            <SectionGroup isIndented={false}>
              <TitleValueLabel value={formatBillBalance({ intl, organization, payer, field: balanceField })} />
              <TextUniversalCenterSmallVariant>
                {isForAdministrators
                  ? intl.formatMessage({ defaultMessage: 'The sum of past draft and unpaid invoices.' })
                  : intl.formatMessage({ defaultMessage: 'The sum of unpaid invoices.' })}
              </TextUniversalCenterSmallVariant>
            </SectionGroup>
            {activeBills.length > 0 && (
              <SectionGroup header={intl.formatMessage({ defaultMessage: 'Active Invoice' })}>
                <Rows items={activeBills}>{renderRow}</Rows>
              </SectionGroup>
            )}
          </>
        }
        ListEmptyComponent={renderEmpty()}
      />
    </>
  );
}

const FLOATING_BUTTON_HEIGHT = 72;
