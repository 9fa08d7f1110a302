import { ButtonFullAndroid, type ButtonFullProps } from './ButtonFullAndroid';
import { ButtonPhoto } from './ButtonPhoto';
import { BUTTON_FULL_PHOTO_BIG } from './rowHeights';

export interface ButtonFullWithPhotoProps extends ButtonFullProps {
  photoUrl?: string;
}

/** Row with a round photo, or a placeholder with the first letter of the label. */
export function ButtonFullWithPhoto({ photoUrl, renderIconLeft, ...props }: ButtonFullWithPhotoProps) {
  const renderPhoto = ({ size }: { size: number }) => (
    <ButtonPhoto label={props.label} photoUrl={photoUrl} size={size} />
  );
  return (
    <ButtonFullAndroid iconLeftSize={BUTTON_FULL_PHOTO_BIG} {...props} renderIconLeft={renderIconLeft ?? renderPhoto} />
  );
}
