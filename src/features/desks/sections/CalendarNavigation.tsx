import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { getDateConfig } from '@/data/dates/dateFormats';
import { addDays, type DateObject, getUtcFromDateObject } from '@/data/dates/dates';
import { displaySeatsLabel } from '@/data/records/resources';
import { showDateDialog } from '@/platform/dialogs';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { getScreenMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSubhead } from '@/ui/text/TextUniversalSubhead';

interface CalendarNavigationProps {
  date: DateObject;
  onDateChange: (date: DateObject) => void;
  seats: number;
  onSeatsChange: (seats: number) => void;
  /** Shows only the date. */
  hideFilters: boolean;
  /** Additional filters. */
  children: ReactNode;
}

/** Card for selecting the day and the number of seats. */
export function CalendarNavigation({
  date,
  onDateChange,
  seats,
  onSeatsChange,
  hideFilters,
  children,
}: CalendarNavigationProps) {
  const intl = useIntl();
  const textDate = intl.formatDate(getUtcFromDateObject(date), getDateConfig('UTC'));
  const textSeats = displaySeatsLabel({ intl, seats });
  useAnnouncementOnChange(textDate);
  useAnnouncementOnChange(textSeats);

  const pickDate = async () => {
    const picked = await showDateDialog({ date });
    if (picked) onDateChange(picked);
  };

  return (
    <SectionGroup isCardView hideMarginBottom>
      <View style={styles.row}>
        <ActionIconPrimaryAndroid
          label={intl.formatMessage({ defaultMessage: 'Previous' })}
          iconNameAndroid="navigate-before"
          onTap={() => onDateChange(addDays(date, -1))}
        />
        <ButtonTextAndroid label={textDate} onTap={pickDate} />
        <ActionIconPrimaryAndroid
          label={intl.formatMessage({ defaultMessage: 'Next' })}
          iconNameAndroid="navigate-next"
          onTap={() => onDateChange(addDays(date, 1))}
        />
      </View>
      {!hideFilters && (
        <>
          <View style={styles.row}>
            <ActionIconPrimaryAndroid
              label={intl.formatMessage({ defaultMessage: 'Fewer Seats' })}
              iconNameAndroid="remove-circle"
              isDisabled={seats <= 1}
              onTap={() => onSeatsChange(seats - 1)}
            />
            <TextUniversalSubhead>{textSeats}</TextUniversalSubhead>
            <ActionIconPrimaryAndroid
              label={intl.formatMessage({ defaultMessage: 'More Seats' })}
              iconNameAndroid="add-circle"
              onTap={() => onSeatsChange(seats + 1)}
            />
          </View>
          {children}
        </>
      )}
    </SectionGroup>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    maxWidth: getScreenMobileMaxWidth(),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
  },
});
