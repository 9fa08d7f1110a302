import { useIntl } from 'react-intl';
import { fetchDeskUploadTarget } from '@/data/calls/uploadTargets';
import { CREDITS_EMOJI, getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import { DESK_TYPE_HOT_DESK, DESK_TYPE_OFFICE, DESK_TYPES_ARRAY, type Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { getDeskTypeDescription, getDeskTypeLabel } from '@/data/records/resources';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionDoorAccess } from '@/features/doors/sections/SectionDoorAccess';
import { useDoorGroups } from '@/features/doors/sections/useDoorGroups';
import { isFree } from '@/features/payments/rules/priceFields';
import { SectionPrices } from '@/features/payments/sections/SectionPrices';
import { useConfirmFreePrice } from '@/features/payments/sections/useConfirmFreePrice';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { SectionGroupDescription } from '@/ui/inputs/SectionGroupDescription';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { SectionGroupVisibility } from '@/ui/inputs/SectionGroupVisibility';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordFormWithPhoto } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { CoverUpload } from '@/ui/photos/CoverUpload';
import { editDesk } from '../api/editDesk';
import { fetchDeskCreate } from '../api/fetchDeskCreate';
import { getDeskToSave, getDeskValidators, getDeskValues, getPriceSwitches, getValuesForType } from '../rules/deskForm';

/** Form for a new desk, or for the settings of an existing one. */
function ModalOrganizationDesk({ route }: ModalProps<{ desk?: Desk; organization: Organization }>) {
  const { desk, organization } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const confirmFreePrice = useConfirmFreePrice();
  const { form, submit, photoArea } = useRecordFormWithPhoto({
    record: desk,
    initialValues: getDeskValues(organization, desk),
    validators: getDeskValidators(organization),
    texts: ['description'],
    photo: { key: desk?.imageKey, url: desk?.imageUrl },
    fetchTarget: fetchDeskUploadTarget,
    getFields: (values, photoKey) => getDeskToSave(values, photoKey, { organization, desk }),
    save: async (edit) => {
      const check = (current: Partial<Desk>, changed: Partial<Desk>) =>
        confirmFreePrice(getPriceSwitches(current), getPriceSwitches(changed));
      if (desk) return dispatch(editDesk({ deskId: desk.id, ...edit, check }));
      await check({ isMoneyEnabled: true }, edit.edited);
      return dispatch(fetchDeskCreate(edit));
    },
  });
  const doorGroups = useDoorGroups({ form });

  const { type, ...prices } = form.values;
  // Also shown if the location has disabled day passes, but they are the desk's only price. Without them, the desk
  // would be free.
  const isDayPassShown =
    type === DESK_TYPE_HOT_DESK &&
    (organization.dayPassesEnabled || (prices.isDayPassesEnabled && isFree({ ...prices, isDayPassesEnabled: false })));
  const nameLabel = intl.formatMessage({ defaultMessage: 'Name' });
  const seatsLabel = intl.formatMessage({ defaultMessage: 'Seating Capacity' });

  return (
    <ModalForm
      title={
        desk
          ? intl.formatMessage({ id: 'suite-page-organization-desk-edit-title', defaultMessage: 'Edit Desk' })
          : intl.formatMessage({ id: 'suite-page-organization-desk-create-title', defaultMessage: 'New Desk' })
      }
      form={form}
      submit={submit}
      isReady={!doorGroups.isLoading}
    >
      <CoverUpload {...photoArea} />
      <SectionGroupSelect
        selected={type}
        onChange={(chosen) => {
          animateEaseInEaseOutIOS();
          form.setValues(getValuesForType(chosen, form.values));
        }}
        label={intl.formatMessage({ defaultMessage: 'Type' })}
        items={getSelectItems(intl, DESK_TYPES_ARRAY, getDeskTypeLabel)}
        textHelper={getDeskTypeDescription(intl, type)}
      />
      <SectionGroupInput
        {...form.getFieldProps('title')}
        isRequired
        label={nameLabel}
        placeholder={getDeskTypeLabel(intl, type)}
        autoCapitalize="sentences"
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: nameLabel })}
      />
      <SectionGroupDescription {...form.getFieldProps('description')} />
      <SectionGroupInput
        {...form.getFieldProps('seats')}
        isRequired
        type="number"
        label={seatsLabel}
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: seatsLabel })}
        textHelper={intl.formatMessage({
          defaultMessage: 'If a desk has multiple seats, add each one of them for booking.',
        })}
      />
      {type !== DESK_TYPE_OFFICE && (
        <SectionPrices
          form={form}
          gatewaySwitch="deskBookingEnabled"
          labelCredits={intl.formatMessage(
            {
              id: 'suite-page-organization-desk-create-price-credits',
              defaultMessage: 'Price, {pointEmoji}/seat',
            },
            { pointEmoji: CREDITS_EMOJI },
          )}
          labelMoney={intl.formatMessage(
            {
              id: 'suite-page-organization-desk-create-price-money',
              defaultMessage: 'Price, {currencySymbol}/seat',
            },
            { currencySymbol: getCurrencySymbolByCurrencyCode({ currencyCode: organization.currencyCode, intl }) },
          )}
        />
      )}
      {isDayPassShown && (
        <SectionGroupSwitch
          {...form.getSwitchProps('isDayPassesEnabled')}
          iconLeftNameAndroid="local-activity"
          label={intl.formatMessage({ defaultMessage: 'Day Passes' })}
        />
      )}
      <SectionGroupVisibility
        {...form.getSelectProps('visibilityType')}
        pageVisibilityType={organization.desksVisibilityType}
        companies={desk?.companies}
      />
      <SectionDoorAccess form={form} groups={doorGroups} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationDesk);
