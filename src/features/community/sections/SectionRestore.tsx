import { useIntl } from 'react-intl';
import { getDateTimeConfig } from '@/data/helpers/dateFormats';
import { alertSuccess } from '@/data/helpers/errors';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Company } from '@/data/records/company';
import { useAppDispatch } from '@/data/store/hooks';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchCompanyRestore } from '../api/fetchCompanyRestore';

/** Since when a company is deleted, and the way back. */
export function SectionRestore({ company: { id: companyId, deleteDate } }: { company: Company }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { submit, isSubmitting } = useSubmit(async () => {
    await dispatch(fetchCompanyRestore({ companyId }));
    // The section is gone by now, and with it whoever would hear of the success.
    alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Restored successfully.' }) });
  });

  return (
    <SectionGroup
      footer={intl.formatMessage(
        { defaultMessage: 'This company was removed on {date}.' },
        { date: intl.formatDate(deleteDate ?? undefined, getDateTimeConfig()) },
      )}
    >
      <ButtonsRowColumn>
        <ButtonFullListItem
          label={intl.formatMessage({ defaultMessage: 'Restore' })}
          isDisabled={isSubmitting}
          isLoading={isSubmitting}
          onTap={submit}
        />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}
