import { ButtonFull, type ButtonFullProps } from '@/ui/rows/ButtonFull';

/*
 * The rows that lead to what a member or a company has. They look the same on their own pages and on those of the
 * administrators.
 */
type IconRowProps = Omit<ButtonFullProps, 'iconLeftNameAndroid' | 'isSmallAndroid'>;

/** Credits. */
export const ButtonFullWithIconGrade = (props: IconRowProps) => <ButtonFull {...props} iconLeftNameAndroid="grade" />;

/** Day passes. */
export const ButtonFullWithIconLocalActivity = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="local-activity" />
);

/** Invoices. */
export const ButtonFullWithIconReceipt = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="receipt" />
);

/** The saved payment method, if there is one. */
export const ButtonFullWithIconCard = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="credit-card" isSmallAndroid={!props.value} />
);

/** Transactions. */
export const ButtonFullWithIconLayers = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="layers" isSmallAndroid />
);

/** The members of a company. */
export const ButtonFullWithIconSupervisorAccount = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="supervisor-account" isSmallAndroid />
);

/** The subscription. */
export const ButtonFullWithIconFactCheck = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="fact-check" isSmallAndroid />
);

/** Printed pages. */
export const ButtonFullWithIconPrint = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="print" isSmallAndroid />
);

export const ButtonFullWithIconSettings = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="settings" isSmallAndroid />
);
