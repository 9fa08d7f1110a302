import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { FormattedMessage } from 'react-intl';
import { Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { Screen } from './screen';
import { screenOptionsSettings } from './screenOptions';

/** Stands in for a screen that is not built yet, under the name that the screen will have. */
export function placeholder(name: string, options: NativeStackNavigationOptions = screenOptionsSettings): Screen {
  return { component: PagePlaceholder, options: { ...options, title: getNameInWords(name) } };
}

/** "PageOrganizationRoomCalendar" is the "Room Calendar". */
export function getNameInWords(name: string): string {
  return name
    .replace(/^(Page|Modal)(Organization(?=[A-Z]))?/, '')
    .replace(/(?<=.)Main$/, '')
    .replace(/(?<=[a-z])(?=[A-Z])/g, ' ');
}

export function PagePlaceholder() {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <Text style={styles.text}>
        <FormattedMessage defaultMessage="This page is not available yet." />
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: theme.background },
  text: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onSurfaceVariant, textAlign: 'center' },
}));
