import type { Order } from '@/data/records/order';
import {
  type Product,
  type ProductOption,
  SERVICE_APPLICATION_TYPE_BY_PURCHASE,
  SERVICE_APPLICATION_TYPE_NONE,
} from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH, pickCyclically } from '../../data/lists';
import { createCardPayment, createCreditsPayment, createInvoicePayment } from '../../data/payments';
import { getUserRef } from '../../data/people';
import { drawProduct } from '../../data/pictures';
import { createLocalDateGetter } from '../../data/sampleDates';

interface ShopData {
  productCategories: ProductCategory[];
  products: Product[];
  orders: (Order & { userRef: string; serviceRef: string; serviceOptionRef?: string })[];
}
declare module '../../data/data' {
  interface Data extends ShopData {}
}

const organizationRef = 'harbor-pier';

const categories = {
  food: 'Food and Drinks',
  office: 'Around the Office',
  lockers: 'Lockers and Keys',
  gifts: 'Gifts',
};

/** Title, and price in money and in credits. */
type SampleOption = [string, number, number, Partial<ProductOption>?];

const sampleProducts: [keyof typeof categories, string, string, SampleOption[], Partial<Product>?][] = [
  [
    'food',
    'Coffee for a Month',
    'As many cups as you like.',
    [
      ['Filter', 25, 5],
      ['Everything', 39, 8],
    ],
    { confirmationEmailEnabled: true, templateEmail: 'Show this code at the bar: HARBOR-BEANS' },
  ],
  ['office', 'Parcel Service', 'We take your parcels in and out.', [['Five parcels', 20, 4]]],
  [
    'office',
    'Business Address',
    'Your letters come to the pier.',
    [
      ['Month', 35, 7],
      ['Year', 360, 70],
    ],
  ],
  [
    'office',
    'Bicycle Repair',
    'Every Thursday in the cellar.',
    [
      ['Check', 15, 3],
      ['Check and new brakes', 45, 9],
    ],
  ],
  [
    'food',
    'Birthday Cake',
    'Tell us two days before.',
    [
      ['Small', 28, 6, { description: 'For eight, with candles.', customTaxEnabled: true, customTaxRate: 7 }],
      ['Large', 48, 10, { description: 'For twenty.', isAvailable: false }],
    ],
  ],
  ['office', 'Printer Credits', 'For the big printer on the first floor.', [['100 pages', 9, 2]]],
  ['office', 'Lost Keycard', 'It stops working at once, and you get another.', [['New keycard', 0, 0]]],
  [
    'lockers',
    'Locker on the Ground Floor, Next to the Bicycles and the Showers',
    '**Deep enough for a helmet.** Bring your own lock, or buy one at the desk.\n\n- 40 × 50 × 60 cm\n- a socket inside\n- open day and night',
    [
      ['Week', 6, 1],
      ['Month', 18, 4],
      ['Quarter', 48, 10],
    ],
  ],
  ['food', 'Lunch on Fridays', 'Just come by.', [['Lunch', 8, 2]], { applicationType: SERVICE_APPLICATION_TYPE_NONE }],
  ['food', 'Wine Tasting', 'Not open yet.', [['Glass', 12, 2]], { visibilityType: 'admins' }],
];

export function createData(addPicture: AddPicture): ShopData {
  const at = createLocalDateGetter('Europe/Berlin');
  const createDate = at(-300);
  const productCategories = Object.entries(categories).map(([id, title]) => ({
    id,
    organizationRef,
    title,
    createDate,
  }));
  const products: Product[] = sampleProducts.map(([serviceCategoryRef, title, description, options, more], index) => {
    const id = `product-${index + 1}`;
    return {
      id,
      organizationRef,
      serviceCategoryRef,
      title,
      description,
      locale: 'en',
      coverUrl: addPicture(id, drawProduct(index)),
      imageKey: id,
      isFeatured: index < 3,
      visibilityType: 'members',
      applicationType: SERVICE_APPLICATION_TYPE_BY_PURCHASE,
      createDate,
      updateDate: at(-100 - index),
      options: options.map(([optionTitle, money, credits, rest], position) => ({
        id: `${id}-option-${position + 1}`,
        title: optionTitle,
        isAvailable: true,
        isMoneyEnabled: money > 0,
        priceMoney: money,
        isCreditsEnabled: credits > 0,
        priceCredits: credits,
        createDate,
        ...rest,
      })),
      ...more,
    };
  });

  const orders = Array.from({ length: HISTORY_LENGTH }, (_, index): ShopData['orders'][number] => {
    const { id: serviceRef, title, coverUrl, options } = pickCyclically(products.slice(0, 5), index);
    const {
      id: serviceOptionRef,
      title: optionTitle,
      priceMoney = 0,
      priceCredits = 0,
    } = pickCyclically(options, index);
    const quantity = 1 + (index % 4 === 3 ? 1 : 0);
    const payments = [
      createCardPayment(priceMoney * quantity),
      createCreditsPayment(priceCredits * quantity),
      createInvoicePayment(priceMoney * quantity),
    ];
    return {
      id: `order-${index + 1}`,
      organizationRef,
      userRef: getUserRef('ben'),
      membershipRef: '3',
      serviceRef,
      service: { title, coverUrl },
      serviceOptionRef,
      serviceOption: { title: optionTitle },
      quantity,
      comment: index % 5 === 0 ? 'Please bring it to the second floor.' : '',
      createDate: at(-1 - index * 6, 11),
      ...pickCyclically(payments, index),
      ...(index % 10 === 5 && { deleteDate: at(-index * 6, 12) }),
    };
  });
  return { productCategories, products, orders };
}
