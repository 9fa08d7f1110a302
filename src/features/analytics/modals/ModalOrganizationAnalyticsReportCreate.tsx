import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { REPORT_TYPES, type ReportType, reports } from '../rules/reportDefinitions';
import { ReportFilters } from '../sections/ReportFilters';

/** Dialog for downloading a report about a location as a CSV file. */
function ModalOrganizationAnalyticsReportCreate({ route }: ModalProps<{ organizationId: string; timezoneId: string }>) {
  const intl = useIntl();
  const close = useCloseScreen();
  const [reportType, setReportType] = useState<ReportType>('users');
  useTrackAmplitudePageOpenEvent('Analytics Create Report Opened');

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Create Report' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView>
        <SectionGroup>
          <ListItemSelect
            label={intl.formatMessage({ defaultMessage: 'Report Type' })}
            items={getSelectItems(intl, REPORT_TYPES, (_, type) => intl.formatMessage(reports[type].label))}
            selected={reportType}
            onChange={setReportType}
          />
        </SectionGroup>
        <ReportFilters key={reportType} reportType={reportType} {...route.params} />
      </PageBodyScrollView>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationAnalyticsReportCreate);
