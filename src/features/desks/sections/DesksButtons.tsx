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
import { type DeskWithFreeSeats, getDeskAvailabilityText } from '../rules/deskSeats';
import { getDeskHref } from '../rules/getDeskHref';
import { BUTTON_DESK_HEIGHT, ButtonDesk } from './ButtonDesk';

interface DesksButtonsProps {
  date: DateObject;
  /** How many somebody looks for. */
  seats: number;
  desks: DeskWithFreeSeats[];
  /** False while nobody knows yet what is free. */
  isKnown: boolean;
  isDayUnavailable: boolean;
  /** Above the cards. */
  notice: ReactElement | null;
}

/** The cards of a location's desks on a day. */
export function DesksButtons({ date, seats, desks, isKnown, isDayUnavailable, notice }: DesksButtonsProps) {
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
      // A list of one column has no rows that could be padded.
      columnWrapperStyle={columns > 1 ? styles.sides : undefined}
      ListHeaderComponent={notice}
      renderRow={({ item: desk }) => (
        <View style={[styles.cell, columns === 1 && styles.sides]}>
          <ButtonDesk
            title={desk.title}
            imageUrl={desk.imageUrl}
            availabilityText={isKnown ? getDeskAvailabilityText(intl, desk, isDayUnavailable) : undefined}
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
  /** With those of the cells, 16 from the edges and between the cards. */
  sides: { marginHorizontal: 8 },
  cell: { flex: 1, padding: 8 },
});
