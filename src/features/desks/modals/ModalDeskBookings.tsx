import { useIntl } from 'react-intl';
import type { DeskBooking } from '@/data/records/deskBooking';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { getSortedDeskBookingsByDeskAsc } from '../rules/getSortedDeskBookingsByDeskAsc';
import { ListButtonDeskBooking } from '../sections/ListButtonDeskBooking';

function ModalDeskBookings({ route }: ModalProps<{ deskBookings: DeskBooking[] }>) {
  const intl = useIntl();
  const close = useCloseScreen();
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Desk Bookings' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <SectionGroupFlatList
        items={getSortedDeskBookingsByDeskAsc(route.params.deskBookings)}
        keyExtractor={({ id }) => id}
        rowHeight={BUTTON_3_LINES_HEIGHT}
        renderRow={({ item }) => <ListButtonDeskBooking deskBooking={item} />}
      />
    </>
  );
}

export default withMiddlewareLoginRequired(ModalDeskBookings);
