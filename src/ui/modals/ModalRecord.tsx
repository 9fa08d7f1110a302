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
  /** Undefined if a list has passed the whole record as `stored`. */
  recordId: string | undefined;
  fetchRecord: (id: string) => Promise<Shown>;
  /** Shown at once, and if the fetch fails: a record from the store, or from the list that has opened the screen. */
  stored?: Shown;
  children: (record: Shown) => ReactNode;
}

/**
 * A modal screen with the details of a record of any location. Callers without the record only need its id.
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
