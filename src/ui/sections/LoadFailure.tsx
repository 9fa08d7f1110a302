import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface LoadFailureProps {
  text?: string;
  onRetry: () => void;
}

/** Error message in one line, with a "Retry" button. */
export function LoadFailure({ text, onRetry }: LoadFailureProps) {
  const intl = useIntl();
  const styles = useStyles();
  const failure =
    text ??
    intl.formatMessage({
      id: 'suite-alerts-errors-internal-error',
      defaultMessage: 'Something went wrong. Try again.',
    });
  useAnnouncement(failure);
  return (
    <View style={styles.line}>
      <LeftIconColumn />
      <Text style={styles.text}>{failure}</Text>
      <ButtonTextAndroid label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={onRetry} />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  line: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  text: { ...fontMaterialStyles.textAppearanceBodyMedium, flex: 1, paddingLeft: 8, color: theme.error },
}));
