import type { ReactElement } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { hasMembershipInNetwork } from '@/data/access/access';
import type { DateObject } from '@/data/dates/dates';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getLargeCellColumnCount } from '@/ui/pages/getGridCellWidth';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { displayDeskPriceLabel } from '../rules/deskPrices';
import { type DeskWithAvailableSeats, getDeskAvailabilityText } from '../rules/deskSeats';
import { getDeskHref } from '../rules/getDeskHref';
import { BUTTON_DESK_HEIGHT, ButtonDesk } from './ButtonDesk';

interface DesksButtonsProps {
  date: DateObject;
  /** Selected number of seats. */
  seats: number;
  desks: DeskWithAvailableSeats[];
  /** Whether the bookings are loaded. */
  areBookingsLoaded: boolean;
  isDayUnavailable: boolean;
  /** Rendered above the cards. */
  notice: ReactElement | null;
}

/** Cards of a location's desks, with their available seats on a day. */
export function DesksButtons({ date, seats, desks, areBookingsLoaded, isDayUnavailable, notice }: DesksButtonsProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { membership, organization, roleType } = useOrganizationContext();
  const userHasMembershipInNetwork = hasMembershipInNetwork(roleType);
  const columns = getLargeCellColumnCount(usePageWidth());
  return (
    <SectionGroupFlatList
      items={desks}
      keyExtractor={({ id }) => id}
      rowHeight={BUTTON_DESK_HEIGHT + 16}
      numColumns={columns}
      // `FlatList` only accepts this style with several columns.
      columnWrapperStyle={columns > 1 ? styles.sides : undefined}
      ListHeaderComponent={notice}
      renderRow={({ item: desk }) => (
        <View style={[styles.cell, columns === 1 && styles.sides]}>
          <ButtonDesk
            title={desk.title}
            imageUrl={desk.imageUrl}
            availabilityText={areBookingsLoaded ? getDeskAvailabilityText(intl, desk, isDayUnavailable) : undefined}
            isAvailable={!isDayUnavailable && desk.seatsAvailable >= seats}
            price={displayDeskPriceLabel({ desk, intl, organization, userHasMembershipInNetwork })}
            href={getDeskHref({ organizationId: organization.id, deskId: desk.id, date, seats })}
            onInformationTap={() =>
              navigation.navigate('ModalOrganizationDeskDetails', { desk, membership, organization })
            }
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  /** Together with the padding of the cells, there are 16 pixels at the edges and between the cards. */
  sides: { marginHorizontal: 8 },
  cell: { flex: 1, padding: 8 },
});
