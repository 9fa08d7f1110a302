import { useSelectorUser } from '@/data/selectors/user';
import { formatUserName } from '@/data/texts/names';
import { UserPhoto } from './UserPhoto';

/** Photo of the signed-in user, shown next to their input. */
export function CurrentUserPhoto({ size }: { size: number }) {
  const user = useSelectorUser();
  return <UserPhoto diameter={size} userFullName={formatUserName(user)} userPhotoUrl={user?.photoUrl} />;
}
