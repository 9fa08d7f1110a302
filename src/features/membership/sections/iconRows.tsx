import { ButtonFull, type ButtonFullProps } from '@/ui/rows/ButtonFull';

/* Links to the pages of a member or company. Members and administrators see the same icons. */
type IconRowProps = Omit<ButtonFullProps, 'iconLeftNameAndroid' | 'isSmallAndroid'>;

/** Links to credits. */
export const ButtonFullWithIconGrade = (props: IconRowProps) => <ButtonFull {...props} iconLeftNameAndroid="grade" />;

/** Links to day passes. */
export const ButtonFullWithIconLocalActivity = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="local-activity" />
);

/** Links to invoices. */
export const ButtonFullWithIconReceipt = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="receipt" />
);

/** Links to payments and shows the saved payment method, if there is one. */
export const ButtonFullWithIconCard = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="credit-card" isSmallAndroid={!props.value} />
);

/** Links to transactions. */
export const ButtonFullWithIconLayers = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="layers" isSmallAndroid />
);

/** Links to the members of a company. */
export const ButtonFullWithIconSupervisorAccount = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="supervisor-account" isSmallAndroid />
);

/** Links to the subscription. */
export const ButtonFullWithIconFactCheck = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="fact-check" isSmallAndroid />
);

/** Row with a printer icon. Opens the list of pages that a member has printed. */
export const ButtonFullWithIconPrint = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="print" isSmallAndroid />
);

export const ButtonFullWithIconSettings = (props: IconRowProps) => (
  <ButtonFull {...props} iconLeftNameAndroid="settings" isSmallAndroid />
);
