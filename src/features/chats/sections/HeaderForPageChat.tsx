import { useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { User } from '@/data/records/user';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { pageLink } from '@/ui/navigation/pageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface HeaderForPageChatProps {
  userId: string;
  user: User | undefined;
}

/** Gives the conversation the other person as its title, who leads to their profile; draws nothing itself. */
export function HeaderForPageChat({ userId, user }: HeaderForPageChatProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const styles = useStyles();
  const name = getUserFullNameOrDeleted({ intl, user });

  useLayoutEffect(() => {
    navigation.setOptions({
      title: name,
      headerTitle: () => (
        <TouchableRipple label={name} href={pageLink('/suite/profile/:userId', { userId })} style={styles.row}>
          <ButtonPhoto label={name} photoUrl={user?.photoUrl} size={40} />
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </TouchableRipple>
      ),
    });
  });

  return null;
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, maxWidth: '100%' },
  name: { ...fontMaterialStyles.textAppearanceTitleLarge, color: theme.onSurface, flexShrink: 1 },
}));
