import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { User } from '@/data/records/user';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Whom somebody comes to see. */
export function SectionHost({ host, href }: { host: User; href?: string }) {
  const intl = useIntl();
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Host' })}>
      <ButtonFullWithPhoto
        label={getUserFullNameOrDeleted({ intl, user: host })}
        photoUrl={host.photoUrl}
        href={href}
      />
    </SectionGroup>
  );
}
