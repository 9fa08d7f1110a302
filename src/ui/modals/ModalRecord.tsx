import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { OrganizationProvider } from '@/ui/pages/OrganizationProvider';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';

interface ModalRecordProps<Shown> {
  title: string;
  recordId: string;
  fetchRecord: (id: string) => Promise<Shown>;
  /** The record in the store, if it is kept there. */
  stored?: Shown;
  children: (record: Shown) => ReactNode;
}

/**
 * A modal screen with the details of a record of any location. The caller only needs its id: lists may omit the
 * location and other details.
 */
export function ModalRecord<Shown extends { organizationRef: string }>({
  title,
  recordId,
  fetchRecord,
  stored,
  children,
}: ModalRecordProps<Shown>) {
  const intl = useIntl();
  const close = useCloseScreen();
  const load = usePageResponse(fetchRecord, recordId);
  return (
    <>
      <HeaderForModals titleText={title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PageLoadGate
        load={load}
        record={load.response ?? stored}
        connectionErrorText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
      >
        {(record) => (
          <OrganizationProvider organizationId={record.organizationRef}>{children(record)}</OrganizationProvider>
        )}
      </PageLoadGate>
    </>
  );
}
