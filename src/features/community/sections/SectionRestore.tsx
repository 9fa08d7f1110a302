import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/helpers/dateFormats';
import { alertSuccess } from '@/data/helpers/errors';
import { usePlace } from '@/data/hooks/place';
import type { Company } from '@/data/records/company';
import { useAppDispatch } from '@/data/store/hooks';
import { getPendingSubscriptionText } from '@/features/membership/rules/texts';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchCompanyRestore } from '../api/fetchCompanyRestore';
import { SectionStatus } from './SectionStatus';

/** Since when a company is deleted, and the way back. */
export function SectionRestore({ company }: { company: Company }) {
  const { id: companyId, deleteDate, isSubscriptionPurchaseInProcess } = company;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization } = usePlace();
  // Until its first plan is paid, a company counts as removed.
  if (isSubscriptionPurchaseInProcess)
    return <SectionGroup footer={intl.formatMessage(getPendingSubscriptionText(company))} />;
  return (
    <SectionStatus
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
