import type { Order } from '@/data/records/order';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { createClock } from '../../data/clock';
import type { AddPicture } from '../../data/data';
import { HISTORY_LENGTH } from '../../data/lists';
import { payByInvoice, payCard, payCredits } from '../../data/payments';
import { getUserRef } from '../../data/people';
import { drawThing } from '../../data/pictures';

interface ShopData {
  productCategories: ProductCategory[];
  products: Product[];
  orders: (Order & { userRef: string; serviceRef: string; serviceOptionRef?: string })[];
}
declare module '../../data/data' {
  interface Data extends ShopData {}
}

const organizationRef = 'harbor-pier';

const offers: [string, string, string, [string, number, number][]][] = [
  [
    'food',
    'Coffee for a Month',
    'As many cups as you like.',
    [
      ['Filter', 25, 5],
      ['Everything', 39, 8],
    ],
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
      ['Small', 28, 6],
      ['Large', 48, 10],
    ],
  ],
];

export function createData(addPicture: AddPicture): ShopData {
  const at = createClock('Europe/Berlin');
  const createDate = at(-300);
  const productCategories = [
    { id: 'food', organizationRef, title: 'Food and Drinks', createDate },
    { id: 'office', organizationRef, title: 'Around the Office', createDate },
  ];
  const products: Product[] = offers.map(([serviceCategoryRef, title, description, options], index) => {
    const id = `product-${index + 1}`;
    return {
      id,
      organizationRef,
      serviceCategoryRef,
      title,
      description,
      locale: 'en',
      coverUrl: addPicture(id, drawThing(index)),
      imageKey: id,
      isFeatured: index < 3,
      visibilityType: 'members',
      applicationType: SERVICE_APPLICATION_TYPE_BY_PURCHASE,
      createDate,
      options: options.map(([optionTitle, money, credits], position) => ({
        id: `${id}-option-${position + 1}`,
        title: optionTitle,
        isAvailable: true,
        isMoneyEnabled: true,
        priceMoney: money,
        moneyPriceDiscounted: money,
        isCreditsEnabled: true,
        priceCredits: credits,
        creditsPriceDiscounted: credits,
        createDate,
      })),
    };
  });

  const orders: ShopData['orders'] = [];
  for (let index = 0; index < HISTORY_LENGTH; index += 1) {
    const product = products[index % products.length];
    const option = product?.options[index % product.options.length];
    if (!product || !option?.priceMoney || !option.priceCredits) continue;
    const quantity = 1 + (index % 4 === 3 ? 1 : 0);
    const payments = [
      payCard(option.priceMoney * quantity),
      payCredits(option.priceCredits * quantity),
      payByInvoice(option.priceMoney * quantity),
    ];
    orders.push({
      id: `order-${index + 1}`,
      organizationRef,
      userRef: getUserRef('ben'),
      membershipRef: '3',
      serviceRef: product.id,
      serviceOptionRef: option.id,
      quantity,
      comment: '',
      createDate: at(-1 - index * 6, 11),
      ...payments[index % payments.length],
      ...(index % 10 === 5 && { deleteDate: at(-index * 6, 12) }),
    });
  }
  return { productCategories, products, orders };
}
