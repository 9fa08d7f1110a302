import type { VisibilityType } from './visibility';

/** Members can order the product. */
export const SERVICE_APPLICATION_TYPE_BY_PURCHASE = 'SERVICE_APPLICATION_TYPE_BY_PURCHASE';
export const SERVICE_APPLICATION_TYPE_NONE = 'SERVICE_APPLICATION_TYPE_NONE';

/** A product in the shop, called "service" in the API. */
export interface Product {
  id: string;
  organizationRef: string;
  serviceCategoryRef: string;
  title: string;
  description?: string;
  /** Language of the texts. */
  locale?: string;
  coverUrl?: string;
  imageKey?: string | null;
  isFeatured?: boolean;
  visibilityType: VisibilityType;
  applicationType: typeof SERVICE_APPLICATION_TYPE_BY_PURCHASE | typeof SERVICE_APPLICATION_TYPE_NONE;
  confirmationEmailEnabled?: boolean;
  templateEmail?: string | null;
  options: ProductOption[];
  createDate?: string;
  updateDate?: string;
}

/** A variant of a product with its own price. */
export interface ProductOption {
  id: string;
  title: string;
  description?: string;
  isAvailable?: boolean;
  isMoneyEnabled?: boolean;
  priceMoney?: number;
  /** Price for the viewer, calculated by the server. */
  moneyPriceDiscounted?: number;
  isCreditsEnabled?: boolean;
  priceCredits?: number;
  creditsPriceDiscounted?: number;
  customTaxEnabled?: boolean;
  /** In percent. */
  customTaxRate?: number;
  createDate?: string;
}
