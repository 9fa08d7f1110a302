import { defineMessages, type MessageDescriptor } from 'react-intl';
import * as codes from '@/data/api/exceptions';

const texts = defineMessages({
  [codes.EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS]: { defaultMessage: 'Too many attempts. Please try again later.' },
  [codes.EXCEPTION_BENEFIT_ALREADY_APPLIED]: {
    id: 'suite-alerts-errors-benefit-already-applied',
    defaultMessage: "You can't apply more than once.",
  },
  [codes.EXCEPTION_BILL_ALREADY_FINALIZED]: {
    defaultMessage: 'The invoice has already been sent. Refresh the page.',
  },
  [codes.EXCEPTION_BILL_IS_EMPTY]: { defaultMessage: 'Unable to finalize an empty invoice. Add items first.' },
  [codes.EXCEPTION_BILL_NOT_FINISHED]: {
    id: 'suite-alerts-errors-bill-not-finished',
    defaultMessage: "The month isn't over yet. Try again when the month ends.",
  },
  [codes.EXCEPTION_BILL_PRICE_IS_NOT_VALID]: {
    id: 'suite-alerts-errors-price-invalid',
    defaultMessage: 'The price is invalid. Check all fields and try again.',
  },
  [codes.EXCEPTION_BOOKING_ALREADY_STARTED]: {
    id: 'suite-alerts-errors-booking-already-started',
    defaultMessage: 'Unable to reschedule the booking that has already started.',
  },
  [codes.EXCEPTION_BOOKING_BILL_PRICE_CHANGE_NOT_ALLOWED]: {
    id: 'suite-alerts-errors-booking-charge-card-price-change-not-allowed',
    defaultMessage: 'Unable to change price for current booking.',
  },
  [codes.EXCEPTION_BOOKING_BOOKER_INVALID]: {
    id: 'suite-alerts-errors-booking-booker-invalid',
    defaultMessage: 'Booker has no permission to book in private room.',
  },
  [codes.EXCEPTION_BOOKING_CONFLICT]: {
    id: 'suite-alerts-errors-booking-conflict',
    defaultMessage: 'Another booking already exists at the same time.',
  },
  [codes.EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID]: {
    id: 'suite-alerts-errors-booking-point-balance-invalid',
    defaultMessage: 'No available credits.',
  },
  [codes.EXCEPTION_BOOKING_DAY_PASSES_BALANCE_INVALID]: { defaultMessage: 'No available day passes.' },
  [codes.EXCEPTION_BOOKING_DAY_UNAVAILABLE]: { defaultMessage: 'The day is not available for booking.' },
  [codes.EXCEPTION_BOOKING_INVALID]: {
    id: 'suite-alerts-errors-booking-invalid',
    defaultMessage: 'Failed to book. Check all fields and try again.',
  },
  [codes.EXCEPTION_BOOKING_NOT_FOUND]: { defaultMessage: 'The booking does not exist or was canceled.' },
  [codes.EXCEPTION_BOOKING_PAST_DATE]: {
    id: 'suite-alerts-errors-booking-past-date',
    defaultMessage: 'Unable to book in the past.',
  },
  [codes.EXCEPTION_BOOKING_PRICE_IS_NOT_VALID]: {
    id: 'suite-alerts-errors-price-invalid',
    defaultMessage: 'The price is invalid. Check all fields and try again.',
  },
  [codes.EXCEPTION_BOOKING_ROOM_MIN_TIME_INVALID]: {
    id: 'suite-alerts-errors-booking-property-min-time-invalid',
    defaultMessage: 'Selected time period is less than the minimum allowed.',
  },
  [codes.EXCEPTION_BOOKING_UNALLOWED_TIME_PERIOD]: {
    id: 'suite-alerts-errors-booking-unallowed-time-period',
    defaultMessage: 'The booking period is invalid.',
  },
  [codes.EXCEPTION_CAMERA_INVALID_IMAGE]: {
    id: 'suite-alerts-errors-camera-invalid-image',
    defaultMessage: 'Failed to upload the image.',
  },
  [codes.EXCEPTION_CAMERA_MISSING]: { defaultMessage: 'There is no camera on this device.' },
  [codes.EXCEPTION_CHARGE_TRANSACTION_TEAM_AMOUNT_IS_NOT_VALID]: {
    id: 'suite-alerts-errors-charge-transaction-company-amount-is-invalid',
    defaultMessage: "You can't charge more that the company has.",
  },
  [codes.EXCEPTION_CHARGE_TRANSACTION_USER_AMOUNT_IS_NOT_VALID]: {
    id: 'suite-alerts-errors-charge-transaction-user-amount-is-invalid',
    defaultMessage: "You can't charge more that the member has.",
  },
  [codes.EXCEPTION_CODE_NOT_VALID]: {
    id: 'suite-alerts-errors-auth-code-invalid',
    defaultMessage: 'Type a valid code from a text message.',
  },
  [codes.EXCEPTION_CREDIT_AMOUNT_LIMIT_EXCEEDED]: { defaultMessage: 'Exceeded the limit of credits.' },
  [codes.EXCEPTION_DESK_NOT_FOUND]: { defaultMessage: 'The desk does not exist or was deleted.' },
  [codes.EXCEPTION_EMAIL_NOT_VALID]: { defaultMessage: 'The email is incorrect.' },
  [codes.EXCEPTION_EVENT_USER_ALREADY_CHECKED_IN]: { defaultMessage: 'The user has already checked in.' },
  [codes.EXCEPTION_EZEEP_UNAUTHORIZED]: {
    id: 'suite-alerts-errors-unauthorized',
    defaultMessage: 'Authorization failed.',
  },
  [codes.EXCEPTION_FILE_TOO_LARGE]: { defaultMessage: 'The file is too large.' },
  [codes.EXCEPTION_INACTIVE_MERCHANT]: { defaultMessage: 'The merchant is inactive.' },
  [codes.EXCEPTION_IW_CAPTIVE_PORTAL_NOT_FOUND]: {
    defaultMessage: 'There was an issue with granting you access. Contact an administrator for assistance.',
  },
  [codes.EXCEPTION_KISI_ERROR]: { defaultMessage: 'The Kisi server is not responding.' },
  [codes.EXCEPTION_KISI_ORGANIZATION_UNAUTHORIZED]: {
    defaultMessage: 'Use organization owner account to connect.',
  },
  [codes.EXCEPTION_KISI_UNAUTHORIZED]: {
    id: 'suite-alerts-errors-unauthorized',
    defaultMessage: 'Authorization failed.',
  },
  [codes.EXCEPTION_MEDIA_UNAVAILABLE]: {
    defaultMessage:
      "Couldn't load the photo or video. Check your internet connection and make sure your device has free space.",
  },
  [codes.EXCEPTION_MEMBERSHIP_ALREADY_EXISTS]: {
    id: 'suite-alerts-errors-membership-already-exists',
    defaultMessage: 'Such member already exists.',
  },
  [codes.EXCEPTION_MEMBERSHIP_HAS_BOOKINGS]: {
    defaultMessage:
      'This user may still get refunds for upcoming bookings or tickets. You can delete the user once these are over or canceled.',
  },
  [codes.EXCEPTION_MEMBERSHIP_HAS_OPEN_BILLS]: {
    defaultMessage:
      'This user still has open invoices, either personal or from a former company. You can delete the user once these invoices are paid or voided.',
  },
  [codes.EXCEPTION_MEMBERSHIP_REQUEST_ALREADY_EXISTS]: {
    id: 'suite-alerts-errors-membership-request-already-exists',
    defaultMessage: "You've already sent a request.",
  },
  [codes.EXCEPTION_NO_ALTERNATIVE_LOGIN_METHODS]: {
    id: 'suite-alerts-errors-last-integration-delete',
    defaultMessage: "Last login method can't be deleted.",
  },
  [codes.EXCEPTION_NO_INTERNET]: {
    id: 'suite-alerts-errors-no-internet',
    defaultMessage: 'No internet connection.',
  },
  [codes.EXCEPTION_NO_PRINTERS_CONNECTION]: {
    id: 'suite-alerts-errors-no-printers-connections',
    defaultMessage: 'The location has no printer integration.',
  },
  [codes.EXCEPTION_NO_OTHER_ADMINISTRATOR]: {
    defaultMessage: 'There is no other administrator to review this report.',
  },
  [codes.EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR]: {
    defaultMessage: 'The location needs an administrator. Make someone else an administrator first.',
  },
  [codes.EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED]: {
    defaultMessage: 'Unable to set because another subscription is active',
  },
  [codes.EXCEPTION_ORGANIZATION_PLAN_PERIODS_EMPTY]: {
    id: 'suite-alerts-errors-plan-periods-empty',
    defaultMessage: 'Plan must have at least 1 period.',
  },
  [codes.EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS]: {
    id: 'suite-alerts-errors-organization-update-params-invalid',
    defaultMessage: 'Failed to update location. Check all fields and try again.',
  },
  [codes.EXCEPTION_ORGANIZATION_USER_ALREADY_ACTIVATED]: { defaultMessage: 'The user already exists.' },
  [codes.EXCEPTION_PAYMENT_ALREADY_FINISHED]: { defaultMessage: 'This transaction is already processing.' },
  [codes.EXCEPTION_PAYMENT_AUTHENTICATION_REQUIRED]: {
    defaultMessage: 'This transaction requires authentication.',
  },
  [codes.EXCEPTION_PAYMENT_CURRENCY_NOT_VALID]: { defaultMessage: 'Currency is not valid.' },
  [codes.EXCEPTION_PAYMENT_METHOD_IS_IN_USE]: {
    defaultMessage:
      'The payment method is in use by a subscription. To delete it, add a new payment method and set it as default.',
  },
  [codes.EXCEPTION_PAYMENT_METHOD_NOT_VALID]: { defaultMessage: 'Payment method is not valid.' },
  [codes.EXCEPTION_PAYMENT_PRICE_LIMIT_HIGH]: {
    id: 'suite-alerts-errors-payment-price-high',
    defaultMessage: 'The total amount is higher than the payment system allows.',
  },
  [codes.EXCEPTION_PAYMENT_PRICE_LIMIT_LOW]: {
    id: 'suite-alerts-errors-payment-price-low',
    defaultMessage: 'The total amount is smaller than the payment system allows.',
  },
  [codes.EXCEPTION_PAYMENT_PRICE_NOT_VALID]: {
    id: 'suite-alerts-errors-payment-price-invalid',
    defaultMessage: "The price is invalid. Make sure it's within the minimum-maximum limits of your payment system.",
  },
  [codes.EXCEPTION_PERMISSION_CALENDAR_DENIED]: {
    defaultMessage: 'We need access to your calendar. Please give permission to access your calendar.',
  },
  [codes.EXCEPTION_PERMISSION_CAMERA_DENIED]: {
    defaultMessage: 'We need access to your camera. Please give permission to access your camera.',
  },
  [codes.EXCEPTION_PERMISSION_LIBRARY_DENIED]: {
    defaultMessage: 'We need access to your photo library. Please give permission to access your photo library.',
  },
  [codes.EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID]: {
    defaultMessage: 'Unable to create a subscription that starts and ends in the past.',
  },
  [codes.EXCEPTION_PLAN_NOT_FOR_SIGN_UP]: {
    defaultMessage: 'To subscribe to a plan, contact an administrator.',
  },
  [codes.EXCEPTION_BOOKING_MOVED]: {
    defaultMessage: 'You already made this booking, and it was moved to another time. If you need both, book again.',
  },
  [codes.EXCEPTION_CHANGED_MEANWHILE]: {
    defaultMessage: 'This was changed in the meantime. Check the latest version and try again.',
  },
  [codes.EXCEPTION_TEXT_CHANGED_MEANWHILE]: {
    defaultMessage:
      'The text you were editing was changed in the meantime. It now contains both versions. Review it and save again.',
  },
  [codes.EXCEPTION_CREATED_BEFORE]: {
    defaultMessage: 'It went through when you sent it before. Nothing was sent this time.',
  },
  [codes.EXCEPTION_PRICE_CHANGED]: { defaultMessage: 'The price has changed. Check it and try again.' },
  [codes.EXCEPTION_ROOM_BOOK_FOR_FREE_LIMIT_EXCEEDED]: {
    id: 'suite-alerts-errors-room-book-for-free-limit-exceeded',
    defaultMessage: 'You already have an active free booking.',
  },
  [codes.EXCEPTION_ROOM_NOT_FOUND]: {
    id: 'suite-alerts-errors-property-is-missing',
    defaultMessage: 'Failed to book for this room.',
  },
  [codes.EXCEPTION_SUBSCRIPTION_NOT_FOUND]: {
    defaultMessage: 'The subscription does not exist or was canceled.',
  },
  [codes.EXCEPTION_UNAUTHORIZED]: {
    id: 'suite-alerts-errors-unauthorized',
    defaultMessage: 'Authorization failed.',
  },
  [codes.EXCEPTION_USER_HAS_NO_PERMISSION]: {
    id: 'suite-alerts-errors-user-have-no-permission',
    defaultMessage: 'No permission to complete the action.',
  },
  [codes.EXCEPTION_USER_HAS_NO_WIFI_ACCESS]: {
    defaultMessage:
      "You don't have access to this network. Choose another network or contact an administrator to get access.",
  },
  [codes.EXCEPTION_VISIT_DATE_NOT_VALID]: { defaultMessage: 'Visit date is not valid.' },
  [codes.EXCEPTION_VISIT_NOT_CHECKED_IN]: { defaultMessage: "You haven't checked in." },
});

/** Error messages for users by error type. For other types, there is a general message. */
export const errorMessages: ReadonlyMap<string, MessageDescriptor> = new Map(Object.entries(texts));

/**
 * Credentials that the server can reject as invalid. Their names aren't translated, because the services use the
 * English ones.
 */
export const credentialNames: ReadonlyMap<string, string> = new Map([
  [codes.EXCEPTION_ARCHILOGIC_PUBLISHABLE_ACCESS_TOKEN_INVALID, 'Publishable access token'],
  [codes.EXCEPTION_ARCHILOGIC_SECRET_ACCESS_TOKEN_INVALID, 'Secret access token'],
  [codes.EXCEPTION_INVALID_ACCESS_TOKEN, 'Access token'],
  [codes.EXCEPTION_INVALID_MERCHANT_ID, 'Merchant ID'],
  [codes.EXCEPTION_INVALID_PAYMENT_KEY, 'Payment Key'],
  [codes.EXCEPTION_INVALID_SECRET_KEY, 'Secret Key'],
]);
