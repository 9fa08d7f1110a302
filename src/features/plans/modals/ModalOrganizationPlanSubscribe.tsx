import { useState } from 'react';
import { useIntl } from 'react-intl';
import { EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED } from '@/data/api/exceptions';
import { getServerTime } from '@/data/api/serverClock';
import { fetchPlanGet } from '@/data/calls/fetchPlanGet';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/dates/timeZones';
import { getErrorMessage } from '@/data/errors/errors';
import { isStringFilled } from '@/data/forms/validation';
import { useClock } from '@/data/hooks/useClock';
import { useForm } from '@/data/hooks/useForm';
import type { Company } from '@/data/records/company';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import type { User } from '@/data/records/user';
import { useAppDispatch } from '@/data/store/hooks';
import { ButtonPay } from '@/features/payments/checkout/ButtonPay';
import { PurchaseBody } from '@/features/payments/checkout/PurchaseBody';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import { useGoodsForSale } from '@/features/payments/checkout/useGoodsForSale';
import { PAYMENT_STATUS_SUCCESS } from '@/features/payments/checkout/usePayment';
import { useQuote } from '@/features/payments/checkout/useQuote';
import { useUserLoggedIn } from '@/features/session/sections/useUserLoggedIn';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseOnConflict } from '@/ui/navigation/useCloseOnConflict';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchPaymentMethodsPlan } from '../api/fetchPaymentMethodsPlan';
import { getPlanContents } from '../rules/getPlanContents';
import {
  getPlanPriceSentence,
  getPlanSubscribeButtonLabel,
  getProratedGrantsSentence,
} from '../rules/planCheckoutTexts';
import { SectionBuyer } from '../sections/SectionBuyer';
import { SectionPlanStart } from '../sections/SectionPlanStart';
import { usePlanPurchase } from '../sections/usePlanPurchase';

interface PlanSubscribeParameters {
  organization: Organization;
  plan: Plan;
  userLoggedIn: User;
  /** The buyer's membership and company at the location. */
  membership?: Membership;
  company?: Company;
  planPurchaseAsBusiness?: boolean;
  /** Called when the user closes the checkout after a successful purchase. */
  onSuccess: () => void;
}

/** Checkout for a plan. Users buy it for themselves or for their company. */
function ModalOrganizationPlanSubscribe({ route }: ModalProps<PlanSubscribeParameters>) {
  const openedFor = route.params;
  const { onSuccess, organization, planPurchaseAsBusiness } = openedFor;
  const { timezoneId } = organization;
  const userLoggedIn = useUserLoggedIn(openedFor.userLoggedIn);
  // These records belong to the user who opened the checkout.
  const { company, membership }: Partial<PlanSubscribeParameters> =
    userLoggedIn === openedFor.userLoggedIn ? openedFor : {};
  const intl = useIntl();
  const close = useCloseScreen();
  const closeIfChanged = useCloseOnConflict();
  const dispatch = useAppDispatch();
  const { goods, item: plan } = useGoodsForSale(openedFor.plan, getPlanContents, async () => {
    const { payload } = await dispatch(fetchPlanGet({ planId: openedFor.plan.id }));
    return payload.plan;
  });
  const [pickedStart, setPickedStart] = useState<number>();
  const today = useClock((now) =>
    getDateStartInTimezone({ dateObject: getDateObjectFromInTimezone({ date: now, timezoneId }), timezoneId }),
  );
  // If no start date is selected, the plan starts immediately. Keep that time, because the prorated price may depend on
  // the second.
  const [opened] = useState(getServerTime);
  // The dialog can stay open past midnight.
  const start = Math.max(pickedStart ?? opened, today);
  const startDate = new Date(start).toISOString();
  const [isRepeated, setIsRepeated] = useState(true);
  // Only managers can buy for their company.
  const isBusinessOpen = !company || membership?.companyPermission === USER_COMPANY_MANAGER;
  const form = useForm({
    initialValues: {
      isBusiness: isBusinessOpen && (planPurchaseAsBusiness ?? false),
      companyTitle: company?.title ?? '',
      companyBillingAddress: company?.billingAddress ?? '',
      name: userLoggedIn.name ?? '',
      surname: userLoggedIn.surname ?? '',
      billingAddress: membership?.billingAddress ?? '',
    },
    validators: {
      companyTitle: (title, { isBusiness }) => !isBusiness || isStringFilled(title),
      name: (name, { isBusiness }) => isBusiness || isStringFilled(name),
    },
  });

  const { billingAddress, companyBillingAddress, companyTitle, isBusiness, name, surname } = form.values;
  const quote = useQuote((purchase) => fetchPaymentMethodsPlan({ planId: plan.id, ...purchase }), {
    isCompanyPurchase: isBusiness,
    startDate,
  });
  const { price } = quote;
  // A prorated first period requires automatic renewal. Renewal stays on if the buyer then picks a start date with a
  // full first period.
  if (price?.isProrated && !isRepeated) setIsRepeated(true);

  const purchase = usePlanPurchase({
    plan,
    // If the plan has changed, close the dialog, so that the user sees its new details on the page below.
    goods: { ...goods, check: () => goods.check().catch(closeIfChanged) },
    quote,
    planRepeat: isRepeated,
    planStartDate: startDate,
    user: { name, surname },
    ...(isBusiness
      ? { company: { ...company, title: companyTitle, billingAddress: companyBillingAddress } }
      : { membership: { ...membership, billingAddress } }),
  });

  const hasSubscription = Boolean((isBusiness ? company : membership)?.planPeriod);
  const finish = () => {
    close();
    if (purchase.status === PAYMENT_STATUS_SUCCESS) onSuccess();
  };

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'New Subscription' })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PurchaseBody
        purchase={purchase}
        successTitle={intl.formatMessage({ defaultMessage: 'Thank you!' })}
        successText={intl.formatMessage(
          { defaultMessage: 'Find the details and benefits of your plan on the {membership} page.' },
          { membership: intl.formatMessage({ defaultMessage: 'Membership' }) },
        )}
        failureTitle={intl.formatMessage({ defaultMessage: 'Payment Failed' })}
        onClose={finish}
        button={
          <ButtonPay
            label={getPlanSubscribeButtonLabel({ intl, organization, quote })}
            quote={quote}
            purchase={purchase}
            isDisabled={!form.isValid || hasSubscription}
            check={form.validate}
          />
        }
      >
        <SectionPlanStart
          title={plan.title}
          isFree={plan.price === 0}
          textGrants={getProratedGrantsSentence({ grants: price?.proratedGrants, intl, organization, plan })}
          start={start}
          onStartChange={setPickedStart}
          isRepeated={isRepeated}
          onRepeatedChange={price?.isProrated ? undefined : setIsRepeated}
        />
        <SectionBuyer form={form} company={company} isBusinessOpen={isBusinessOpen} />
        <SectionQuote
          quote={quote}
          isCompanyPaying={isBusiness}
          textPrice={
            price && getPlanPriceSentence({ intl, planPeriod: plan.period, price, timezoneId: organization.timezoneId })
          }
          textEmpty={intl.formatMessage({ defaultMessage: 'No available payment method to get a plan.' })}
          footerError={
            hasSubscription ? getErrorMessage({ type: EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED }, intl) : undefined
          }
        />
      </PurchaseBody>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationPlanSubscribe);
