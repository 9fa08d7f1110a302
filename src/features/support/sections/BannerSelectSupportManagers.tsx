import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Asks administrators to select support managers if the location has none. */
export function BannerSelectSupportManagers({ onTap }: { onTap: () => void }) {
  const intl = useIntl();
  const styles = useStyles();
  const title = intl.formatMessage({ defaultMessage: 'Select Support Managers' });
  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <MaterialIconPrimary name="person-add" size={40} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>
            {intl.formatMessage({ defaultMessage: 'Support managers are notified about new tickets.' })}
          </Text>
        </View>
      </View>
      <View style={styles.button}>
        <ButtonTextAndroid label={title} onTap={onTap} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: {
    paddingTop: 24,
    paddingHorizontal: 8,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
  },
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 8 },
  texts: { flex: 1 },
  title: { ...fontMaterialStyles.textAppearanceBodyLarge, color: theme.onBackground },
  text: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant },
  button: { alignItems: 'flex-end', marginTop: 8 },
}));
