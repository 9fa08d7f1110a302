import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { Membership } from '@/data/records/membership';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchPrintedPagesGet } from '../api/fetchPrintedPagesGet';
import { getMonthNames } from '../rules/months';

/**
 * Number of pages that a member has printed in the current and the previous month, and their login for the printers.
 */
export function PageBodyPrintedPages({ membershipId }: { membershipId: Membership['id'] }) {
  const intl = useIntl();
  const { timezoneId } = useOrganizationContext().organization;
  const month = useClock((now) => getMonthNames(intl, timezoneId, now).join());
  // Refetch when a new month begins, because the response counts the pages by month.
  const { response, error, isLoading, reload } = useLatestResponse(fetchPrintedPagesGet, { membershipId, month });

  if (isLoading) return <PageBodyLoading />;
  if (!response || error)
    return (
      <PageBodyError
        error={error}
        connectionErrorText={intl.formatMessage({
          defaultMessage: "Couldn't show printed pages. Check the internet and try again.",
        })}
        onRetry={reload}
      />
    );

  const [current, previous] = month.split(',');
  const months = [
    { header: current, grayscale: response.printedMonthCurrentBnw, color: response.printedMonthCurrentColor },
    { header: previous, grayscale: response.printedMonthPreviousBnw, color: response.printedMonthPreviousColor },
  ];
  return (
    <PageBodyScrollView>
      <SectionGroup>
        <ListItemLabelValue
          iconLeftNameAndroid="account-box"
          label={intl.formatMessage({
            id: 'suite-page-organization-community-user-printed-pages-user-id',
            defaultMessage: 'Sindoh Login',
          })}
          value={response.printersUserId}
        />
      </SectionGroup>
      {months.map(({ header, grayscale, color }) => (
        <SectionGroup key={header} header={header}>
          <ListItemLabelValue
            iconLeftNameAndroid="description"
            label={intl.formatMessage({ defaultMessage: 'Grayscale' })}
            value={grayscale}
          />
          <ListItemLabelValue
            iconLeftNameAndroid="description"
            label={intl.formatMessage({ defaultMessage: 'Color' })}
            value={color}
          />
        </SectionGroup>
      ))}
    </PageBodyScrollView>
  );
}
