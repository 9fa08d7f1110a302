import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useUnconfirmedRequestAlert } from '@/data/hooks/useSubmitOnce';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { createBillItemRequestDefinition } from '../api/findBillItem';
import { getActiveBillNote } from '../rules/billNotes';
import { BillNotes } from './BillNotes';
import { BillTitle } from './BillTitle';
import { SectionBillItems } from './SectionBillItems';
import type { BillActions } from './useBillActions';

interface PageBodyDraftBillProps extends Pick<BillActions, 'act'> {
  bill: Bill;
  billItems: BillItem[];
}

/** A draft invoice, which administrators can edit and issue. */
export function PageBodyDraftBill({ bill, billItems, act }: PageBodyDraftBillProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const { amountWithUpcomingItems, isActive, isAutoChargeAvailable, isAutoFinalizeEnabled, upcomingItems } = bill;
  useUnconfirmedRequestAlert(createBillItemRequestDefinition(bill.id));
  const card = bill.paymentMethod?.mask;
  const isDisabled = isActive || upcomingItems.length + billItems.length === 0;

  const footer = (
    <>
      <BillNotes bill={bill} text={getActiveBillNote({ bill, intl })} />
      <ButtonBigWrapper>
        {isAutoChargeAvailable && amountWithUpcomingItems > 0 && !(isActive && isAutoFinalizeEnabled) && (
          <ButtonBigWrapper>
            <ButtonBigPrimary
              label={
                card
                  ? intl.formatMessage({ defaultMessage: 'Issue and charge {card}' }, { card })
                  : intl.formatMessage({ defaultMessage: 'Issue and charge' })
              }
              isDisabled={isDisabled}
              onTap={() => act('issueAndCharge')}
            />
          </ButtonBigWrapper>
        )}
        {!(isActive && isAutoFinalizeEnabled) && (
          <ButtonBigWrapper>
            <ButtonOutlinedAndroid
              label={intl.formatMessage({ defaultMessage: 'Issue' })}
              isDisabled={isDisabled}
              onTap={() => act('issue')}
            />
          </ButtonBigWrapper>
        )}
      </ButtonBigWrapper>
    </>
  );

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={footer}>
      <PageBodyScrollView>
        <BillTitle bill={bill} />
        <SectionBillItems bill={bill} billItems={billItems} isForAdministrators>
          <ButtonsRowColumn>
            <ButtonFullListItem
              typeAndroid="filled-tonal"
              label={intl.formatMessage({ defaultMessage: 'Create Item' })}
              onTap={() => navigation.navigate('ModalOrganizationBillItemCreate', { bill, organization })}
            />
          </ButtonsRowColumn>
        </SectionBillItems>
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}
