import { formatUserName } from '@/data/helpers/names';
import { useSelectorUser } from '@/data/selectors/user';
import { UserPhoto } from './UserPhoto';

/** The signed-in user, beside what they write. */
export function OwnPhoto({ size }: { size: number }) {
  const user = useSelectorUser();
  return <UserPhoto diameter={size} userFullName={formatUserName(user)} userPhotoUrl={user?.photoUrl} />;
}
