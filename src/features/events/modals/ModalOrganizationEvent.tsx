import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { fetchEventUploadTarget } from '@/data/calls/uploadTargets';
import { CREDITS_EMOJI } from '@/data/money/prices';
import type { Event } from '@/data/records/event';
import type { Organization } from '@/data/records/organization';
import { REFUND_THRESHOLD_ARRAY } from '@/data/records/refund';
import { useAppDispatch } from '@/data/store/hooks';
import { getEventRefundLabel } from '@/features/bookings/rules/refunds';
import { getPriceLabel, isFree } from '@/features/payments/rules/priceFields';
import { SectionPrices } from '@/features/payments/sections/SectionPrices';
import { useConfirmFreePrice } from '@/features/payments/sections/useConfirmFreePrice';
import { DatePickerWithTime } from '@/ui/inputs/DatePickerWithTime';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionConfirmationEmail } from '@/ui/inputs/SectionConfirmationEmail';
import { SectionGroupDescription } from '@/ui/inputs/SectionGroupDescription';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { SectionGroupVisibility } from '@/ui/inputs/SectionGroupVisibility';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordFormWithPhoto } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { CoverUpload } from '@/ui/photos/CoverUpload';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editEvent } from '../api/editEvent';
import { fetchEventCreate } from '../api/fetchEventCreate';
import {
  getEventToSave,
  getEventValidators,
  getEventValues,
  getPriceSwitches,
  getValuesForEndDate,
  getValuesForStartDate,
} from '../rules/eventForm';
import { useEventChangeNotice } from '../sections/useEventChangeNotice';

export interface EventParameters {
  organization: Organization;
  /** Undefined for a new event. */
  event?: Event;
  /** Called immediately after saving, even if the form was closed before the response arrived. */
  pageCloseBeforeCallback?: () => void;
  pageCloseCallback?: (event: Event) => void;
}

/** Form for a new event, or for editing an existing one. */
function ModalOrganizationEvent({ route }: ModalProps<EventParameters>) {
  const { event, organization, pageCloseBeforeCallback, pageCloseCallback } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const confirmFreePrice = useConfirmFreePrice();
  const [initial] = useState(() => getEventValues(organization, event, getServerTime()));
  const { form, submit, photoArea } = useRecordFormWithPhoto({
    record: event,
    initialValues: initial,
    validators: getEventValidators(organization),
    texts: ['description', 'confirmationEmailTemplate'],
    photo: { key: event?.imageKey, url: event?.imageUrl },
    fetchTarget: fetchEventUploadTarget,
    getFields: (values, photoKey) => getEventToSave(values, photoKey, { initial, organization, event }),
    save: async (edit) => {
      const saved = await dispatch(
        event
          ? editEvent({
              eventId: event.id,
              ...edit,
              check: (current, changed) => confirmFreePrice(getPriceSwitches(current), getPriceSwitches(changed)),
            })
          : fetchEventCreate(edit),
      );
      pageCloseBeforeCallback?.();
      return saved;
    },
    onSaved: ({ payload }) => {
      close();
      pageCloseCallback?.(payload.event);
    },
  });

  const { endDate, hasLimitedAttendees, isJoinable, startDate } = form.values;
  const changeNotice = useEventChangeNotice(event, form.values);
  const { timezoneId } = organization;
  const labels = {
    name: intl.formatMessage({ id: 'name-title', defaultMessage: 'Name' }),
    location: intl.formatMessage({ id: 'event-location', defaultMessage: 'Location' }),
    maxAttendees: intl.formatMessage({ defaultMessage: 'Maximum attendees' }),
    joining: intl.formatMessage({ defaultMessage: 'Joining' }),
  };

  return (
    <ModalForm
      title={
        event
          ? intl.formatMessage({ id: 'suite-page-organization-event-edit-title', defaultMessage: 'Edit Event' })
          : intl.formatMessage({ id: 'suite-page-organization-event-create-title', defaultMessage: 'New Event' })
      }
      form={form}
      submit={submit}
    >
      <CoverUpload {...photoArea} />
      <SectionGroup footer={changeNotice}>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          label={labels.name}
          placeholder={labels.name}
          autoCapitalize="sentences"
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: labels.name })}
        />
        <TextInputAndroid
          {...form.getFieldProps('location')}
          label={labels.location}
          placeholder={labels.location}
          autoCapitalize="sentences"
        />
        <DatePickerWithTime
          iconLeftNameAndroid="access-time"
          label={intl.formatMessage({ defaultMessage: 'Start' })}
          date={startDate}
          timezoneId={timezoneId}
          onChange={(date) => form.setValues(getValuesForStartDate(date, form.getValues()))}
        />
        <DatePickerWithTime
          iconLeftNameAndroid="access-time"
          label={intl.formatMessage({ defaultMessage: 'End' })}
          date={endDate}
          timezoneId={timezoneId}
          onChange={(date) => form.setValues(getValuesForEndDate(date, form.getValues(), timezoneId))}
        />
      </SectionGroup>
      <SectionGroupDescription {...form.getFieldProps('description')} />
      <SectionGroup>
        <ListItemSwitch
          iconLeftNameAndroid="lock-open"
          label={intl.formatMessage({ defaultMessage: 'Limited Attendees' })}
          isChecked={hasLimitedAttendees}
          // Setting the unchanged number again resets its validation error.
          onChange={(isLimited) =>
            form.setValues({ hasLimitedAttendees: isLimited, maxAttendees: form.values.maxAttendees })
          }
        />
        {hasLimitedAttendees && (
          <TextInputAndroid
            {...form.getFieldProps('maxAttendees')}
            iconLeftNameAndroid="people-outline"
            type="number"
            label={labels.maxAttendees}
            placeholder={labels.maxAttendees}
            textError={intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label: labels.maxAttendees })}
          />
        )}
      </SectionGroup>
      <SectionGroupSwitch {...form.getSwitchProps('isJoinable')} header={labels.joining} label={labels.joining} />
      {isJoinable && (
        <>
          <SectionPrices
            form={form}
            gatewaySwitch="eventEnabled"
            labelCredits={intl.formatMessage({ defaultMessage: 'Price, {pointEmoji}' }, { pointEmoji: CREDITS_EMOJI })}
            labelMoney={getPriceLabel(intl, organization.currencyCode)}
          />
          {!isFree(form.values) && (
            <SectionGroupSelect
              {...form.getSelectProps('refundThreshold')}
              iconLeftNameAndroid="update"
              label={intl.formatMessage({ defaultMessage: 'Refund Policy' })}
              items={getSelectItems(intl, REFUND_THRESHOLD_ARRAY, getEventRefundLabel)}
              textHelper={intl.formatMessage({
                defaultMessage:
                  'Select whether tickets are refundable. Refunds will be issued for tickets canceled before the selected time.',
              })}
            />
          )}
          <SectionConfirmationEmail form={form} text={form.getFieldProps('confirmationEmailTemplate')} />
        </>
      )}
      <SectionGroupVisibility
        {...form.getSelectProps('visibilityType')}
        pageVisibilityType={organization.eventsVisibilityType}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEvent);
