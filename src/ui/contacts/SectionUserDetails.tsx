import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { TextRich } from '@/ui/text/TextRich';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { SectionGroupContactInfoUser } from './SectionGroupContactInfoUser';
import { SectionUserBase, type SectionUserBaseProps } from './SectionUserBase';

interface SectionUserDetailsProps extends SectionUserBaseProps {
  /** Shown instead of the user's "about" text. */
  introduction?: ReactNode;
  /** Shown below the name, for example the name of a company. */
  subtitle?: ReactNode;
  /** Further details. Hidden if the user is blocked or unavailable. */
  children?: ReactNode;
}

/** Photo, name, "about" text and contact buttons of a user. */
export function SectionUserDetails({
  user = { id: '' },
  introduction,
  subtitle,
  children,
  ...head
}: SectionUserDetailsProps) {
  const { about, blocked, deleteDate, email, id, phoneNumber, restricted } = user;
  const intl = useIntl();

  if (restricted || blocked)
    return (
      <>
        <SectionUserBase {...head} user={user} />
        <TextUniversalCenterSmall>
          {restricted
            ? intl.formatMessage({ defaultMessage: 'The user is not available.' })
            : intl.formatMessage({ defaultMessage: 'The user is blocked.' })}
        </TextUniversalCenterSmall>
      </>
    );

  const renderAccount = () => (
    <>
      {introduction ??
        (!isStringTrimmedEmpty(about) && (
          <TextUniversalCenterSmall selectable>
            <TextRich>{about}</TextRich>
          </TextUniversalCenterSmall>
        ))}
      <SectionGroupContactInfoUser chat={{ userId: id }} email={email} phoneNumber={phoneNumber} />
    </>
  );

  return (
    <>
      <SectionUserBase {...head} user={user} />
      {subtitle}
      {deleteDate ? (
        <TextUniversalCenterSmallVariant>
          {intl.formatMessage({ defaultMessage: 'The user has deleted the account along with their personal data.' })}
        </TextUniversalCenterSmallVariant>
      ) : (
        renderAccount()
      )}
      {children}
    </>
  );
}
