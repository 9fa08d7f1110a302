import { useState } from 'react';
import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { urlApi } from '@/data/api/addresses';
import { downloadAndOpenFile } from '@/data/api/downloadAndOpenFile';
import { query } from '@/data/api/path';
import { getServerTime } from '@/data/api/serverClock';
import { subtractMonths } from '@/data/dates/dates';
import { getDateObjectFromInTimezone } from '@/data/dates/timeZones';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { DateRangePicker } from '@/ui/inputs/DateRangePicker';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { useReportFilterOptions } from '../api/useReportFilterOptions';
import { type ReportType, type ReportValues, reports, TRANSACTION_STATUSES } from '../rules/reportDefinitions';
import { TransactionFilters } from './TransactionFilters';

interface ReportFiltersProps {
  reportType: ReportType;
  organizationId: string;
  timezoneId: string;
}

/** Filters of a report, and a button for downloading it. */
export function ReportFilters({ reportType, organizationId, timezoneId }: ReportFiltersProps) {
  const intl = useIntl();
  const { path, getQuery, hasRange, rangeNote, switches, filterBy } = reports[reportType];
  const [values, setValues] = useState<ReportValues>(() => {
    const today = getDateObjectFromInTimezone({ date: getServerTime(), timezoneId });
    return {
      fromDate: subtractMonths(today, 1),
      toDate: today,
      kinds: Object.keys(switches ?? {}),
      transactionKind: 'money',
      statuses: TRANSACTION_STATUSES.filter((status) => status !== 'CANCELED'),
      companyRef: '',
      roomRef: '',
    };
  });
  const change = (changes: Partial<ReportValues>) => setValues((current) => ({ ...current, ...changes }));
  const recordFilter = useReportFilterOptions(filterBy, organizationId);
  const [isDownloading, setIsDownloading] = useState(false);

  const download = () => {
    trackAmplitudeEvent('Download Report');
    const filters = {
      ...getQuery(values, timezoneId),
      locale: intl.locale,
      organizationRef: organizationId,
      reportType,
    };
    downloadAndOpenFile({
      url: urlApi + path + query(filters),
      filename: `${reportType}_${Date.now()}.csv`,
      intl,
      setIsLoading: setIsDownloading,
    });
  };

  const recordFilterField = filterBy && (
    <SectionGroupSelect
      {...recordFilter.field}
      selected={filterBy === 'room' ? values.roomRef : values.companyRef}
      onChange={(id) => change(filterBy === 'room' ? { roomRef: id } : { companyRef: id })}
    />
  );

  return (
    <>
      {hasRange && (
        <SectionGroup footer={rangeNote && intl.formatMessage(rangeNote)}>
          <DateRangePicker fromDate={values.fromDate} toDate={values.toDate} onChange={change} />
        </SectionGroup>
      )}
      {switches && (
        <SectionGroup>
          {Object.entries(switches).map(([kind, label]) => (
            <ListItemSwitch
              key={kind}
              label={intl.formatMessage(label)}
              isChecked={values.kinds.includes(kind)}
              onChange={(isOn) =>
                change({ kinds: isOn ? [...values.kinds, kind] : values.kinds.filter((each) => each !== kind) })
              }
            />
          ))}
        </SectionGroup>
      )}
      {reportType === 'transactions' ? (
        <TransactionFilters values={values} onChange={change}>
          {recordFilterField}
        </TransactionFilters>
      ) : (
        recordFilterField
      )}
      <ButtonBigWrapperWithPadding8>
        <ButtonBigPrimary
          label={intl.formatMessage({ defaultMessage: 'Download' })}
          isDisabled={recordFilter.isLoading || isDownloading}
          isLoading={isDownloading}
          onTap={download}
        />
      </ButtonBigWrapperWithPadding8>
    </>
  );
}
