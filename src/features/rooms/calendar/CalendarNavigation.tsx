import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { formatToday } from '@/data/helpers/dateFormats';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';

interface CalendarNavigationProps {
  /** Names the days that are shown. */
  children: ReactNode;
  onDateNext: () => void;
  onDatePrev: () => void;
  onDateToday: () => void;
}

/** The bar above a calendar that moves it through time. */
export function CalendarNavigation({ children, onDateNext, onDatePrev, onDateToday }: CalendarNavigationProps) {
  const intl = useIntl();
  return (
    <View style={styles.container}>
      <ButtonTextAndroid label={formatToday({ intl })} onTap={onDateToday} />
      <ActionIconPrimaryAndroid
        label={intl.formatMessage({ defaultMessage: 'Previous' })}
        iconNameAndroid="keyboard-arrow-left"
        onTap={onDatePrev}
      />
      <ActionIconPrimaryAndroid
        label={intl.formatMessage({ defaultMessage: 'Next' })}
        iconNameAndroid="keyboard-arrow-right"
        onTap={onDateNext}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  /** Large text takes a second line on small screens. */
  container: {
    minHeight: 64,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    paddingHorizontal: 8,
  },
});
