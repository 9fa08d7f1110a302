import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { User } from '@/data/records/user';
import { TextRich } from '@/ui/text/TextRich';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { SectionGroupContactInfoUser } from './SectionGroupContactInfoUser';
import { SectionUserBase } from './SectionUserBase';

interface SectionUserDetailsProps {
  user: User | undefined;
  /** Stands in the place of what they say about themselves. */
  introduction?: ReactNode;
  /** More about them, unless they can't be seen. */
  children?: ReactNode;
}

/** Somebody as others see them: who they are and how to reach them. */
export function SectionUserDetails({ user = { id: '' }, introduction, children }: SectionUserDetailsProps) {
  const { about, blocked, email, id, phoneNumber, restricted } = user;
  const intl = useIntl();
  const notice =
    (restricted && intl.formatMessage({ defaultMessage: 'The user is not available.' })) ||
    (blocked && intl.formatMessage({ defaultMessage: 'The user is blocked.' }));

  return (
    <>
      <SectionUserBase user={user} />
      {notice ? (
        <TextUniversalCenterSmall>{notice}</TextUniversalCenterSmall>
      ) : (
        <>
          {introduction ??
            (!isStringTrimmedEmpty(about) && (
              <TextUniversalCenterSmall selectable>
                <TextRich>{about}</TextRich>
              </TextUniversalCenterSmall>
            ))}
          <SectionGroupContactInfoUser chat={{ userId: id }} email={email} phoneNumber={phoneNumber} />
          {children}
        </>
      )}
    </>
  );
}
