import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import type { CreditOption } from '@/data/records/creditOption';
import { type Asking, findOrganization } from '../../access';
import type { Area } from '../../api';
import { keepPlainLocationRecords } from '../../locationRecords';
import { getDiscountedPrice } from '../../quotes';
import { pickFields } from '../../records';
import { Refusal } from '../../refusal';
import type { CreditPackage } from './data';

/** The packages in which locations sell credits. */
export const calls: Area = (api) => {
  keepPlainLocationRecords<CreditPackage>(api, '/credit_options/v1.0', {
    name: 'creditOption',
    getRecords: ({ creditOptions }) => creditOptions,
    goneType: 'EXCEPTION_CREDIT_OPTION_NOT_FOUND',
    read: (sent, _, stored) => {
      const { amount, price } = { ...stored, ...pickFields<CreditPackage>(sent, ['amount', 'price']) };
      if (!isCount(amount) || !isCount(price))
        throw new Refusal(EXCEPTION_INVALID_PARAMS, 'A package has an amount of credits and a price.');
      return { amount, price };
    },
    present: presentCreditOption,
  });

  api.get('/credit_options/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      creditOptions: call.data.creditOptions
        .filter(({ organizationRef }) => organizationRef === organization.id)
        .map((creditOption) => presentCreditOption(call, creditOption)),
    };
  });
};

const isCount = (value: unknown): value is number => typeof value === 'number' && value >= 0;

/** A package at the price that the viewer pays. */
function presentCreditOption({ data, viewer }: Asking, creditOption: CreditPackage): CreditOption {
  const { money } = getDiscountedPrice(data, creditOption.organizationRef, viewer?.userRef, 'Credits', {
    money: creditOption.price,
  });
  return { ...creditOption, priceDiscounted: money ?? creditOption.price };
}
