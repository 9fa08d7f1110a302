import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { planGoods } from '@/data/records/goods';
import {
  PAYMENT_METHOD_PERMISSION_ARRAY,
  type PaymentMethod,
  type PaymentMethodPermission,
  type PaymentMethodUse,
} from '@/data/records/paymentMethod';
import { useAppDispatch } from '@/data/store/hooks';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editPaymentMethodPermissions } from '../api/editPaymentMethodPermissions';
import type { PayerIds } from '../frames/PayerLoadGate';

const paymentMethodUseLabels: Record<PaymentMethodUse, MessageDescriptor> = defineMessages({
  room: { defaultMessage: 'Room Booking' },
  desk: { defaultMessage: 'Desk Booking' },
  event: { defaultMessage: 'Events' },
  service: { defaultMessage: 'Shop' },
  credits: { defaultMessage: 'Credits' },
});
const permissionLabels = defineMessages({
  companyManagers: { defaultMessage: 'Company Managers' },
  everyone: { defaultMessage: 'Company Members' },
});

interface PaymentMethodParameters {
  payer: PayerIds;
  paymentMethod: PaymentMethod;
  /** Called with the saved payment method. */
  pageCloseBeforeCallback: (saved: { paymentMethod: PaymentMethod }) => void;
}

/** Edits which members of a company can pay with one of its cards, and for which purchases. */
function ModalPaymentMethodEdit({ route }: ModalProps<PaymentMethodParameters>) {
  const { pageCloseBeforeCallback, payer, paymentMethod } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const initial: Partial<Record<PaymentMethodUse, PaymentMethodPermission>> = { ...paymentMethod.permissions };
  const { form, submit } = useRecordForm({
    record: initial,
    initialValues: initial,
    validators: {},
    getFields: (values) => values,
    save: async (edit) => {
      const saved = await dispatch(editPaymentMethodPermissions({ payer, id: paymentMethod.id, ...edit }));
      pageCloseBeforeCallback(saved);
      return saved;
    },
  });
  const items = getSelectItems(intl, PAYMENT_METHOD_PERMISSION_ARRAY, (_, permission) =>
    intl.formatMessage(permissionLabels[permission]),
  );

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit Payment Method' })} form={form} submit={submit}>
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Permissions' })}
        footer={intl.formatMessage({ defaultMessage: 'Choose who can use the selected payment method.' })}
      >
        {planGoods.map(({ cardPermission: use }) => (
          <ListItemSelect
            key={use}
            label={intl.formatMessage(paymentMethodUseLabels[use])}
            items={items}
            {...form.getSelectProps(use)}
          />
        ))}
      </SectionGroup>
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalPaymentMethodEdit);
