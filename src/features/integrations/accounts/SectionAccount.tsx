import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Whose account at the service it is. */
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
