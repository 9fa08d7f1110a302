import type { BillItem } from './billItem';
import type { Product, ProductOption } from './product';
import type { Transaction } from './transaction';
import type { User } from './user';

/** An order in the shop, called "service application" in the API. Cancelled orders keep their record. */
export interface Order {
  id: string;
  organizationRef: string;
  membershipRef?: string;
  userRef?: string;
  user?: User;
  service?: Partial<Product>;
  serviceOption?: Partial<ProductOption>;
  quantity: number;
  comment?: string;
  paymentType?: string;
  transaction?: Transaction;
  billItem?: BillItem;
  createDate: string;
  deleteDate?: string | null;
}
