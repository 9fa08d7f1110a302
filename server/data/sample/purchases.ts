/*
 * Fills a data object with what members of one location can buy or claim, and with a history of
 * what one user has already bought and claimed. `addPurchases` is the entry point; it delegates to
 * helpers for the shop, the benefits and the invoices, then sets the plans and notices itself.
 * Most lists are assigned, but orders and benefit applications are pushed, so those two arrays
 * must exist beforehand. Dates are offsets given to a clock for Berlin, chosen so that the history
 * begins after the things it refers to were created.
 */
import {
  BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
  BENEFIT_APPLICATION_TYPE_BY_EMAIL,
  BENEFIT_APPLY_BUTTON_TYPE_GET,
} from '@/data/records/benefit';
import type { Bill } from '@/data/records/bill';
import { SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import {
  WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED,
  WIDGET_ITEM_TYPE_CNAME_NOT_VALID,
} from '@/data/records/widgetItem';
import type { Data } from '../data';
import { drawThing } from '../pictures';
import { addPicture } from './addPicture';
import { createClock } from './clock';
import { payByInvoice, payCard, payCredits } from './payments';
import { getUserRef } from './people';

/** More than one page of history. */
const HISTORY_LENGTH = 31;

const organizationRef = 'harbor-pier';

/**
 * Id, title, price, credits and day passes, the last three for a month.
 */
const plans: [string, string, number, number, number][] = [
  ['plan-flex', 'Flex', 120, 10, 3],
  ['plan-desk', 'Own Desk', 290, 20, 0],
  ['plan-team', 'Team', 580, 40, 8],
];

/**
 * Category id, title, description and options; an option has a title, a price in money and one in
 * credits. The category must be one of the ids in `data.productCategories`. Keep both prices above
 * 0, because `addShop` makes no orders for an option that lacks one.
 */
const products: [string, string, string, [string, number, number][]][] = [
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

/**
 * Title, subtitle and description. The position determines the id, which the applications refer
 * to.
 */
const benefits: [string, string, string][] = [
  ['Sailing Lessons', '20 % off the first course', 'Leave the desk for a morning.'],
  ['The Quay Gym', 'First month free', 'Five minutes on foot.'],
  ['Tax Advice', 'A free first hour', 'For founders and freelancers.'],
  ['Northern Rail Card', 'A quarter off every trip', 'For all who commute.'],
];

/**
 * The three helpers can run in any order, since none reads a list that another one fills.
 */
export function addPurchases(data: Data) {
  addShop(data);
  addBenefits(data);
  addInvoices(data);
  const createDate = createClock('Europe/Berlin')(-380);
  data.plans = plans.map(([id, title, price, credits, dayPasses]) => ({
    id,
    organizationRef,
    title,
    period: 'MONTH',
    price,
    credits,
    dayPasses,
    selfSignupEnabled: true,
    createDate,
  }));
  data.notices = [
    {
      type: WIDGET_ITEM_TYPE_APPLE_DEVELOPER_ACTION_REQUIRED,
      message: 'Accept the new agreement in your Apple developer account to keep the app in the store.',
    },
    { type: WIDGET_ITEM_TYPE_CNAME_NOT_VALID },
  ];
}

/**
 * Products must be set before the loop below, which picks the ordered products and options from
 * `data.products`.
 */
function addShop(data: Data) {
  const at = createClock('Europe/Berlin');
  const createDate = at(-300);
  data.productCategories = [
    { id: 'food', organizationRef, title: 'Food and Drinks', createDate },
    { id: 'office', organizationRef, title: 'Around the Office', createDate },
  ];
  // The product id is also the picture key and the prefix of the option ids, as in
  // 'product-2-option-1'. The first three products are featured.
  data.products = products.map(([serviceCategoryRef, title, description, options], index) => {
    const id = `product-${index + 1}`;
    return {
      id,
      organizationRef,
      serviceCategoryRef,
      title,
      description,
      locale: 'en',
      coverUrl: addPicture(data, id, drawThing(index)),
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

  // Walks back in time, so 'order-1' is the newest. With 31 entries the oldest order is at offset
  // -181, well after the products were created at -300.
  for (let index = 0; index < HISTORY_LENGTH; index += 1) {
    // Product, option, quantity and payment cycle at different lengths to mix the combinations.
    // Index 7 gives the third product (7 % 5 = 2), its second option (7 % 2 = 1), a quantity of 2
    // (7 % 4 = 3) and payment by credits (7 % 3 = 1), so 2 × 70 = 140 credits.
    const product = data.products[index % data.products.length];
    const option = product?.options[index % product.options.length];
    if (!product || !option?.priceMoney || !option.priceCredits) continue;
    const quantity = 1 + (index % 4 === 3 ? 1 : 0);
    const payments = [
      payCard(option.priceMoney * quantity),
      payCredits(option.priceCredits * quantity),
      payByInvoice(option.priceMoney * quantity),
    ];
    // The payment fields are spread into the order. Indexes 5, 15 and 25 are also cancelled: order
    // 6 is created at offset -31 at 11 and deleted at -30 at 12. For other indexes `false` is
    // spread, which adds nothing.
    data.orders.push({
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
}

/**
 * Drawings start at 2, so the first benefit looks like the third product but has a picture key of
 * its own.
 */
function addBenefits(data: Data) {
  const at = createClock('Europe/Berlin');
  data.benefitCategories = [{ id: 'after-work', organizationRef, title: 'After Work', createDate: at(-300) }];
  data.benefits = benefits.map(([title, subtitle, description], index) => {
    const id = `benefit-${index + 1}`;
    return {
      id,
      organizationRef,
      benefitCategoryRef: 'after-work',
      title,
      subtitle,
      description,
      locale: 'en',
      coverUrl: addPicture(data, id, drawThing(index + 2)),
      imageKey: id,
      isFeatured: index < 2,
      visibilityType: 'members',
      applicationType: BENEFIT_APPLICATION_TYPE_BY_EMAIL,
      allowanceType: BENEFIT_ALLOWANCE_TYPE_UNLIMITED,
      applyButtonType: BENEFIT_APPLY_BUTTON_TYPE_GET,
      createDate: at(-300),
    };
  });
  // Numbers run down from 31 to 1 while the dates go back, so the newest application has the
  // highest number. The oldest is at offset -272, after the benefits were created at -300; a
  // history of more than 34 entries would reach back beyond that.
  for (let index = 0; index < HISTORY_LENGTH; index += 1)
    data.benefitApplications.push({
      id: `benefit-application-${index + 1}`,
      number: HISTORY_LENGTH - index,
      benefitRef: `benefit-${(index % benefits.length) + 1}`,
      userRef: getUserRef('ben'),
      membershipRef: '3',
      organizationRef,
      comment: index % 3 === 0 ? 'For two, please.' : '',
      createDate: at(-2 - index * 9, 10),
    });
}

function addInvoices(data: Data) {
  const at = createClock('Europe/Berlin');
  // `payer` comes last and says who owes the bill, a membership or a company; as a `Partial<Bill>`
  // it could override any default too. There are no upcoming items, so both amounts are equal.
  const issue = (id: string, title: string, amount: number, payer: Partial<Bill>): Bill => ({
    id,
    title,
    organizationRef,
    currencyCode: 'EUR',
    amount,
    amountWithUpcomingItems: amount,
    upcomingItems: [],
    createDate: at(-46),
    finalizeDate: at(-6, 8),
    timezoneId: 'Europe/Berlin',
    ...payer,
  });
  data.bills = [
    issue('bill-1', 'Invoice 2041', 142.8, { membershipRef: '3' }),
    issue('bill-2', 'Invoice 2042', 690.2, { companyRef: 'brightside' }),
    issue('bill-3', 'Invoice 2043', 19.9, { membershipRef: '1' }),
  ];
}
