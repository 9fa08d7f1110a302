import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { UserPhotoOrPlaceholder, type UserPhotoOrPlaceholderProps } from './UserPhotoOrPlaceholder';

interface UserPhotoProps extends UserPhotoOrPlaceholderProps {
  /** The person's page. */
  href?: string;
}

export function UserPhoto({ href, ...props }: UserPhotoProps) {
  return (
    <TouchableRipple label={props.userFullName ?? null} href={href} isRippleHidden>
      <UserPhotoOrPlaceholder {...props} />
    </TouchableRipple>
  );
}
