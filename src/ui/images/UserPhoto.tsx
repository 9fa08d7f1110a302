import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { UserPhotoOrPlaceholder, type UserPhotoOrPlaceholderProps } from './UserPhotoOrPlaceholder';

interface UserPhotoProps extends UserPhotoOrPlaceholderProps {
  /** The person's page. */
  href?: string;
}

/** Their name stands beside it, and leads to the same page. */
export function UserPhoto({ href, ...props }: UserPhotoProps) {
  return (
    <TouchableRipple label={null} href={href} isRepeated isRippleHidden>
      <UserPhotoOrPlaceholder {...props} />
    </TouchableRipple>
  );
}
