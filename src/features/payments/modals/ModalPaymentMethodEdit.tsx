import { defineMessages, useIntl } from 'react-intl';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import {
  PAYMENT_METHOD_PERMISSION_ARRAY,
  type PaymentMethod,
  type PaymentMethodPermission,
  type PaymentMethodUse,
} from '@/data/records/paymentMethod';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchPaymentMethodUpdate } from '../api/paymentMethods';

const uses = ['room', 'desk', 'event', 'service', 'credits'] as const satisfies PaymentMethodUse[];
const useLabels = defineMessages({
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
  paymentMethod: PaymentMethod;
  /** Gets what was saved. */
  pageCloseBeforeCallback: (saved: { paymentMethod: PaymentMethod }) => void;
}

/** Who in a company may pay with one of its cards, and for what. */
function ModalPaymentMethodEdit({ route }: ModalProps<PaymentMethodParameters>) {
  const { pageCloseBeforeCallback, paymentMethod } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  const form = useForm<Partial<Record<PaymentMethodUse, PaymentMethodPermission>>>({
    values: { ...paymentMethod.permissions },
    checks: {},
  });
  const submit = useSubmit(
    async () => {
      pageCloseBeforeCallback(await fetchPaymentMethodUpdate({ ...paymentMethod, permissions: form.values }));
    },
    { onSuccess: close },
  );
  const items = getSelectItems(intl, PAYMENT_METHOD_PERMISSION_ARRAY, (_, permission) =>
    intl.formatMessage(permissionLabels[permission]),
  );

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit Payment Method' })} form={form} submit={submit}>
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Permissions' })}
        footer={intl.formatMessage({ defaultMessage: 'Choose who can use the selected payment method.' })}
      >
        {uses.map((use) => (
          <ListItemSelect key={use} label={intl.formatMessage(useLabels[use])} items={items} {...form.choice(use)} />
        ))}
      </SectionGroup>
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalPaymentMethodEdit);
