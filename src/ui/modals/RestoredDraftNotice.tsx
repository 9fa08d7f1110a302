import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface RestoredDraftNoticeProps {
  /** Whether the text was sent, but without a response, so that it may be saved already. */
  isUnconfirmed: boolean;
  onDiscard: () => void;
}

/** Notice that the form contains a restored draft. */
export function RestoredDraftNotice({ isUnconfirmed, onDiscard }: RestoredDraftNoticeProps) {
  const intl = useIntl();
  const styles = useStyles();
  return (
    <View style={styles.container}>
      <Text style={styles.text}>
        {isUnconfirmed
          ? intl.formatMessage({
              defaultMessage: 'The text you were writing has been restored. It may already be saved.',
            })
          : intl.formatMessage({
              defaultMessage: 'The text you were writing has been restored. It is not saved yet.',
            })}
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
