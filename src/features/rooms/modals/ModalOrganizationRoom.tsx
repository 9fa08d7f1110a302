import { useIntl } from 'react-intl';
import { fetchRoomUploadTarget } from '@/data/calls/uploadTargets';
import { CREDITS_EMOJI, getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import { REFUND_THRESHOLD_ARRAY } from '@/data/records/refund';
import type { Room } from '@/data/records/room';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionDoorAccess } from '@/features/doors/sections/SectionDoorAccess';
import { useDoorGroups } from '@/features/doors/sections/useDoorGroups';
import { isFree } from '@/features/payments/rules/priceFields';
import { SectionPrices } from '@/features/payments/sections/SectionPrices';
import { useConfirmFreePrice } from '@/features/payments/sections/useConfirmFreePrice';
import { SectionGroupDescription } from '@/ui/inputs/SectionGroupDescription';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupVisibility } from '@/ui/inputs/SectionGroupVisibility';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordFormWithPhoto } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { CoverUpload } from '@/ui/photos/CoverUpload';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editRoom } from '../api/editRoom';
import { fetchRoomCreate } from '../api/fetchRoomCreate';
import { getRoomBookingRefundLabel } from '../rules/refundPolicy';
import { getRoomToSave, getRoomValidators, getRoomValues } from '../rules/roomForm';
import { SectionAbandonedBookingProtection } from '../sections/SectionAbandonedBookingProtection';
import { SectionCalendarSync } from '../sections/SectionCalendarSync';
import { SectionRoomTimes } from '../sections/SectionRoomTimes';

/** Form for a new room, or for the settings of an existing one. */
function ModalOrganizationRoom({ route }: ModalProps<{ organization: Organization; room?: Room }>) {
  const { organization, room } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const confirmFreePrice = useConfirmFreePrice();
  const { form, submit, photoArea } = useRecordFormWithPhoto({
    record: room,
    initialValues: getRoomValues(organization, room),
    validators: getRoomValidators(organization),
    texts: ['description'],
    photo: { key: room?.imageKey, url: room?.imageUrl ?? undefined },
    fetchTarget: fetchRoomUploadTarget,
    getFields: (values, photoKey) => getRoomToSave(values, photoKey, { organization, room }),
    save: (edit) =>
      dispatch(room ? editRoom({ roomId: room.id, ...edit, check: confirmFreePrice }) : fetchRoomCreate(edit)),
  });
  const doorGroups = useDoorGroups({ form, isMissingSaltoksGroupKept: true });

  const title = form.getFieldProps('title');
  const nameLabel = intl.formatMessage({ defaultMessage: 'Name' });
  const seatsLabel = intl.formatMessage({ defaultMessage: 'Seating Capacity' });

  return (
    <ModalForm
      title={
        room
          ? intl.formatMessage({ defaultMessage: 'Edit Room' })
          : intl.formatMessage({
              id: 'suite-page-organization-bookings-property-create-title',
              defaultMessage: 'New Room',
            })
      }
      form={form}
      submit={submit}
      isReady={!doorGroups.isLoading}
    >
      <CoverUpload {...photoArea} />
      <SectionGroup>
        <TextInputAndroid
          {...title}
          onChange={(name) => {
            title.onChange(name);
            // Validate the name of an existing room immediately, so that users notice if they delete it.
            if (room) title.onBlur();
          }}
          isRequired
          label={nameLabel}
          placeholder={intl.formatMessage({ defaultMessage: 'Phone Booth' })}
          autoCapitalize="sentences"
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: nameLabel })}
        />
        <TextInputAndroid
          {...form.getFieldProps('numberOfSeats')}
          iconLeftNameAndroid="people-outline"
          type="number"
          label={seatsLabel}
          placeholder={seatsLabel}
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: seatsLabel })}
        />
      </SectionGroup>
      <SectionGroupDescription {...form.getFieldProps('description')} />
      <SectionRoomTimes form={form} />
      <SectionPrices
        form={form}
        gatewaySwitch="roomBookingEnabled"
        labelCredits={intl.formatMessage({ defaultMessage: 'Price, {pointEmoji}/hr' }, { pointEmoji: CREDITS_EMOJI })}
        labelMoney={intl.formatMessage(
          { defaultMessage: 'Price, {currencySymbol}/hr' },
          { currencySymbol: getCurrencySymbolByCurrencyCode({ currencyCode: organization.currencyCode, intl }) },
        )}
      />
      <SectionGroupSelect
        {...form.getSelectProps('bookingRefundThreshold')}
        iconLeftNameAndroid="update"
        label={intl.formatMessage({ defaultMessage: 'Rescheduling Policy' })}
        items={getSelectItems(intl, REFUND_THRESHOLD_ARRAY, (_, refundThreshold) =>
          getRoomBookingRefundLabel({ intl, refundThreshold }),
        )}
        textHelper={intl.formatMessage({
          defaultMessage:
            'Select whether bookings can be rescheduled. Editing the start time and refunds upon deletion are allowed before the selected time.',
        })}
      />
      {isFree(form.values) && <SectionAbandonedBookingProtection form={form} />}
      <SectionGroupVisibility
        {...form.getSelectProps('visibilityType')}
        pageVisibilityType={organization.roomsVisibilityType}
        companies={room?.companies}
      />
      <SectionDoorAccess form={form} groups={doorGroups} />
      <SectionCalendarSync form={form} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationRoom);
