import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { UserPhotoOrPlaceholder, type UserPhotoOrPlaceholderProps } from './UserPhotoOrPlaceholder';

interface UserPhotoProps extends UserPhotoOrPlaceholderProps {
  /** Link to the user's page. */
  href?: string;
}

/** Photo of a user. Hidden from screen readers, because the name next to it has the same link. */
export function UserPhoto({ href, ...props }: UserPhotoProps) {
  return (
    <TouchableRipple label={null} href={href} isRepeated isRippleHidden>
      <UserPhotoOrPlaceholder {...props} />
    </TouchableRipple>
  );
}
