import { useSelectorUser } from '@/data/selectors/user';
import { formatUserName } from '@/data/texts/names';
import { UserPhoto } from './UserPhoto';

/** The signed-in user, beside what they write. */
export function CurrentUserPhoto({ size }: { size: number }) {
  const user = useSelectorUser();
  return <UserPhoto diameter={size} userFullName={formatUserName(user)} userPhotoUrl={user?.photoUrl} />;
}
