import { useIntl } from 'react-intl';
import { Platform, Text, useWindowDimensions } from 'react-native';
import type { User } from '@/data/records/user';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { useHeaderOptions } from '@/ui/headers/useHeaderOptions';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useChatPartnerNames } from './useChatPartnerNames';

interface HeaderForPageChatProps {
  userId: string;
  user: User | undefined;
}

/** Sets the title of the header: the other user, with a link to the profile. Renders nothing itself. */
export function HeaderForPageChat({ userId, user }: HeaderForPageChatProps) {
  const intl = useIntl();
  const name = useChatPartnerNames().get(userId) ?? getUserFullNameOrDeleted({ intl, user });
  const person = { userId, name, photoUrl: user?.photoUrl };
  useHeaderOptions({ titleText: name, buttons: [], person }, () => ({
    headerTitle: () => <ChatPartner {...person} />,
  }));
  return null;
}

function ChatPartner({ userId, name, photoUrl }: { userId: string; name: string; photoUrl: string | undefined }) {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  // Set a width, because native headers clip titles that have none.
  const titleWidth = Platform.OS === 'web' ? undefined : width - BACK_BUTTON_WIDTH;

  return (
    <TouchableRipple
      label={name}
      href={getPageLink('/suite/profile/:userId', { userId })}
      style={[styles.row, { width: titleWidth }]}
    >
      <ButtonPhoto label={name} photoUrl={photoUrl} size={40} />
      {/* The height of the header is fixed. */}
      <Text role="heading" aria-level={1} numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.name}>
        {name}
      </Text>
    </TouchableRipple>
  );
}

/** Width of the back button with its margins, and of the margin at the other end of the header. */
const BACK_BUTTON_WIDTH = 120;

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, maxWidth: '100%' },
  name: { ...fontMaterialStyles.textAppearanceTitleLarge, color: theme.onSurface, flexShrink: 1 },
}));
