import { useState } from 'react';
import { useIntl } from 'react-intl';
import type { Edit } from '@/data/api/createEditThunk';
import { getServerTime } from '@/data/api/serverClock';
import { fetchPlansGet } from '@/data/calls/fetchPlansGet';
import { alertSuccess } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useLoad } from '@/data/hooks/useLoad';
import { isFirstPeriodPrepaid } from '@/data/money/subscriptionTerms';
import type { PlanGoods } from '@/data/records/goods';
import type { Payer } from '@/data/records/payer';
import type { Subscription } from '@/data/records/subscription';
import { useSelectorDesksByOrganizationIdInProps } from '@/data/selectors/desks';
import { useSelectorPlansByOrganization } from '@/data/selectors/plans';
import { join } from '@/data/texts/texts';
import { SectionDoorAccess } from '@/features/doors/sections/SectionDoorAccess';
import { useDoorGroups } from '@/features/doors/sections/useDoorGroups';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import { useCloseOnConflict } from '@/ui/navigation/useCloseOnConflict';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { getPlanTotal } from '../rules/getPlanTotal';
import { getUnassignedOfficesWarning } from '../rules/getUnassignedOfficesWarning';
import { termValidators } from '../rules/planForm';
import { getSubscriptionChanges } from '../rules/subscriptionChanges';
import { getSubscriptionToSave, getSubscriptionValues } from '../rules/subscriptionForm';
import { SectionDeskAssignment } from './SectionDeskAssignment';
import { SectionPayWithInvoice } from './SectionPayWithInvoice';
import { SectionPlanAddons } from './SectionPlanAddons';
import { SectionPlanAmounts } from './SectionPlanAmounts';
import { SectionPlanPrice } from './SectionPlanPrice';
import { SectionRoomAssignment } from './SectionRoomAssignment';
import { SectionSubscriptionDiscounts } from './SectionSubscriptionDiscounts';
import { SectionSubscriptionPeriod } from './SectionSubscriptionPeriod';
import { SectionSubscriptionPlan } from './SectionSubscriptionPlan';
import { useSubscriptionCycles } from './useSubscriptionCycles';

interface SubscriptionFormProps {
  /** The company or member, as they were when the form was opened. */
  subscriber: Subscription & Payer;
  name: string;
  isCompany?: boolean;
  texts: { labelName: string; errorCredits: string; getInvoiceNote: (allowed: PlanGoods[]) => string };
  /** Creates a subscription. */
  assign: (terms: Subscription) => Promise<object>;
  /** Like `cancel`, this fails if the subscription isn't the one shown any more. */
  update: (edit: Edit<Subscription>) => Promise<object>;
  cancel: (seen: Subscription) => Promise<unknown>;
}

/** Form for administrators with the terms of a subscription: plan, dates, price and benefits. */
export function SubscriptionForm({
  subscriber,
  name,
  isCompany = false,
  texts,
  assign,
  update,
  cancel,
}: SubscriptionFormProps) {
  const intl = useIntl();
  const close = useCloseScreen();
  const closeIfChanged = useCloseOnConflict();
  const { organization } = useOrganizationContext();
  const isNew = !subscriber.planPeriod;
  // If the subscriber's last subscription has ended, start with the defaults.
  const [subscription] = useState<Subscription>(isNew ? {} : subscriber);
  const [initialValues] = useState(() => getSubscriptionValues(subscription, getServerTime()));
  const { planDateEnd, planTitle, planWithAddonsPrice, subscriptionRef } = subscription;
  const timezoneId = subscription.planTimezoneId ?? organization.timezoneId;

  const { form, submit } = useRecordForm({
    record: isNew ? undefined : subscription,
    initialValues,
    validators: termValidators,
    getFields: (values) => getSubscriptionToSave(values, { isNew, isOfCompany: isCompany, organization }),
    save: (edit) => (isNew ? assign(edit.edited) : update(edit)),
  });
  const doorGroups = useDoorGroups({ form, isMissingKisiGroupKept: isNew, isMissingSaltoksGroupKept: isNew });
  useLoad(fetchPlansGet, { organizationId: organization.id });
  const plans = useSelectorPlansByOrganization().filter(({ period }) => isNew || period === subscription.planPeriod);

  const offices = { intl, desks: useSelectorDesksByOrganizationIdInProps({ organizationId: organization.id }) };
  const editLabel = intl.formatMessage({ defaultMessage: 'Edit Subscription' });
  const saving = useConfirmedSubmit(() => {
    const text = getUnassignedOfficesWarning({ ...offices, before: initialValues, after: form.getValues() });
    return text ? { title: editLabel, text } : undefined;
  }, submit.submit);

  const cancelLabel = intl.formatMessage({ defaultMessage: 'Cancel Subscription' });
  const cancellation = useConfirmedSubmit(
    {
      title: cancelLabel,
      text: join([
        intl.formatMessage({
          defaultMessage:
            'Are you sure you want to cancel the subscription? All plan privileges, including credits, will be lost. This action is irreversible.',
        }),
        isFirstPeriodPrepaid(subscription) && intl.formatMessage({ defaultMessage: 'The payment may be refunded.' }),
        getUnassignedOfficesWarning({ ...offices, before: initialValues }),
      ]),
    },
    () => cancel({ planDateEnd, planTitle, planWithAddonsPrice, subscriptionRef }).catch(closeIfChanged),
    () => {
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'The subscription is canceled successfully.' }) });
      close();
    },
  );

  const { desks, planAddons, price, rooms } = form.values;
  const cycles = useSubscriptionCycles(form.values, subscription);
  const changes = getSubscriptionChanges({ intl, organization, subscription, values: form.values, cycles });

  return (
    <ModalForm
      title={isNew ? intl.formatMessage({ defaultMessage: 'Create Subscription' }) : editLabel}
      form={form}
      submit={saving}
      isReady={!doorGroups.isLoading}
      isLoading={cancellation.isSubmitting}
      labelSubmit={isNew ? intl.formatMessage({ defaultMessage: 'Create' }) : undefined}
    >
      <SectionSubscriptionPlan
        header={name}
        form={form}
        plans={plans}
        subscription={subscription}
        labelName={texts.labelName}
        footer={changes.textPlan}
      />
      <SectionSubscriptionPeriod form={form} subscription={subscription} cycles={cycles} timezoneId={timezoneId} />
      <SectionPlanPrice
        form={form}
        footer={getPlanTotal({
          altCurrency: subscriber.altCurrency,
          currencyCode: organization.currencyCode,
          intl,
          textChange: changes.textPrice,
          isNeverInvoiced: !organization.chargeCardEnabled,
          planAddons,
          planPrice: price,
          taxEnabled: organization.taxEnabled,
          taxIsInclusive: organization.taxIsInclusive,
          taxRate: organization.taxRate,
        })}
      >
        <SectionPlanAddons planAddons={planAddons} onPlanAddonsUpdate={form.getFieldProps('planAddons').onChange} />
      </SectionPlanPrice>
      <SectionPlanAmounts
        form={form}
        current={changes.current}
        textLater={changes.textChange}
        textErrorCredits={isNew ? undefined : texts.errorCredits}
      />
      {isCompany && organization.roomBookingEnabled && (
        <SectionRoomAssignment selected={rooms} onSelect={form.getFieldProps('rooms').onChange} />
      )}
      {isCompany && organization.deskBookingEnabled && (
        <SectionDeskAssignment selected={desks} onSelect={form.getFieldProps('desks').onChange} />
      )}
      <SectionSubscriptionDiscounts form={form} current={changes.current} textLater={changes.textChanges} />
      {organization.chargeCardEnabled && <SectionPayWithInvoice form={form} getFooter={texts.getInvoiceNote} />}
      <SectionDoorAccess form={form} groups={doorGroups} footer={changes.textDoors} />
      {!isNew && <SectionDestructiveButton label={cancelLabel} onTap={cancellation.submit} />}
    </ModalForm>
  );
}
