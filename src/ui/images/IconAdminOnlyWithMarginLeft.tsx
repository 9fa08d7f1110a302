/** Marks a payment method that only administrators may choose. */
export { IconAdminWithMarginLeft as IconAdminOnlyWithMarginLeft } from './IconAdminWithMarginLeft';
