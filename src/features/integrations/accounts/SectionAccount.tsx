import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** The details of the connected account. */
export function SectionAccount({ footerError, children }: { footerError?: ReactNode; children: ReactNode }) {
  const intl = useIntl();
  return (
    <SectionGroup
      header={intl.formatMessage({ id: 'account-section', defaultMessage: 'Account' })}
      footerError={footerError}
    >
      {children}
    </SectionGroup>
  );
}
