import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import type { RepeatedCall } from '@/data/hooks/useRepeatedCall';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { ProgressLine } from '@/ui/pages/ProgressLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Says that it isn't known yet, or can't be known, what is booked: without it all would look free. */
export function BookingsLoad({ isLoading, error, refresh }: RepeatedCall) {
  const intl = useIntl();
  const styles = useStyles();
  if (!error) return <ProgressLine isActive={isLoading} />;
  return (
    <View style={styles.failure}>
      <Text accessibilityRole="alert" style={styles.text}>
        {intl.formatMessage({ defaultMessage: "Couldn't check what is booked." })}
      </Text>
      <ButtonTextAndroid label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={refresh} />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  failure: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 20,
    paddingRight: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.surfaceVariant,
  },
  text: { ...fontMaterialStyles.textAppearanceBodyMedium, flex: 1, color: theme.error },
}));
