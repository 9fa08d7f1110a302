import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Tells somebody that a form begins with a text that they have written before, which nobody has saved. */
export function NoticeTextIsBack({ onDiscard }: { onDiscard: () => void }) {
  const intl = useIntl();
  const styles = useStyles();
  return (
    <View style={styles.container}>
      <Text style={styles.text}>
        {intl.formatMessage({ defaultMessage: 'The text that you were writing is here again. It is not saved yet.' })}
      </Text>
      <ButtonTextAndroid label={intl.formatMessage({ defaultMessage: 'Discard Text' })} onTap={onDiscard} />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: {
    alignItems: 'flex-end',
    paddingTop: 16,
    paddingHorizontal: 8,
    marginBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
  },
  text: {
    ...fontMaterialStyles.textAppearanceBodyMedium,
    alignSelf: 'stretch',
    paddingHorizontal: 8,
    color: theme.onBackground,
  },
}));
