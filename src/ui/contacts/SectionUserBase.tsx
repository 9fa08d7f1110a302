import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { UserPhotoWithShadow } from '@/ui/images/UserPhotoWithShadow';
import { TextUniversalCenterLarge } from '@/ui/text/TextUniversalCenterLarge';

export interface SectionUserBaseProps {
  user?: User;
  /** Shown right after the name. */
  userFullNameIcon?: ReactNode;
}

/** Photo and name at the top of a user's page. */
export function SectionUserBase({ user, userFullNameIcon }: SectionUserBaseProps) {
  const name = getUserFullNameOrDeleted({ intl: useIntl(), user });
  return (
    <>
      <UserPhotoWithShadow label={name} url={user?.restricted ? undefined : user?.photoUrl} />
      <TextUniversalCenterLarge label={name}>{userFullNameIcon}</TextUniversalCenterLarge>
    </>
  );
}
