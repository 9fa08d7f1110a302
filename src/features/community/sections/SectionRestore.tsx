import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { alertSuccess } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import { useAppDispatch } from '@/data/store/hooks';
import { getPendingSubscriptionText } from '@/features/membership/rules/texts';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchCompanyRestore } from '../api/fetchCompanyRestore';
import { SectionMembershipStatus } from './SectionMembershipStatus';

/** Shows when a company was deleted, with a button to restore it. */
export function SectionRestore({ company }: { company: Company }) {
  const { id: companyId, deleteDate, isSubscriptionPurchaseInProcess } = company;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization } = useOrganizationContext();
  // A new company counts as deleted until its first subscription is paid.
  if (isSubscriptionPurchaseInProcess)
    return <SectionGroup footer={intl.formatMessage(getPendingSubscriptionText(company))} />;
  return (
    <SectionMembershipStatus
      footer={intl.formatMessage(
        { defaultMessage: 'This company was removed on {date}.' },
        { date: deleteDate ? formatDate(intl, deleteDate, getDateTimeConfig(organization.timezoneId)) : '' },
      )}
      label={intl.formatMessage({ defaultMessage: 'Restore' })}
      onTap={async () => {
        await dispatch(fetchCompanyRestore({ companyId }));
        alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Restored successfully.' }) });
      }}
    />
  );
}
