const gatewayTypes = [
  'FLOW_PAYMENT_TYPE',
  'FONDY_PAYMENT_TYPE',
  'KAKAOPAY_PAYMENT_TYPE',
  'MERCADOPAGO_PAYMENT_TYPE',
  'PAYBOX_PAYMENT_TYPE',
  'PAYPAL_PAYMENT_TYPE',
  'PAYSTACK_PAYMENT_TYPE',
  'STRIPE_PAYMENT_TYPE',
  'TAP_PAYMENT_TYPE',
  'WAYFORPAY_PAYMENT_TYPE',
];

/** Whether money came through a gateway, which tells how far the payment is. */
export const isTransactionMoneyPaymentTypeCard = (paymentType = '') => gatewayTypes.includes(paymentType);
