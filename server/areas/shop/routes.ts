import { hasMembershipRoleShopAccess } from '@/data/access/access';
import { EXCEPTION_INVALID_PARAMS, EXCEPTION_SERVICE_NOT_FOUND } from '@/data/api/exceptions';
import { BADGE_TYPE_PRODUCT } from '@/data/records/badge';
import { NOTIFICATION_TYPE_ORDER_CREATED } from '@/data/records/notification';
import { type Product, SERVICE_APPLICATION_TYPE_BY_PURCHASE } from '@/data/records/product';
import { assertAllowed, getMembership, isAdministrator } from '../../access';
import type { AddAreaRoutes } from '../../api';
import { addCatalogRoutes } from '../../catalogs';
import type { Data } from '../../data/data';
import { isQuantity } from '../../fields';
import { filterHistory } from '../../history';
import { sendConfirmationEmail } from '../../mails';
import { buy } from '../../money/purchases';
import { createQuote } from '../../money/quotes';
import { notifyAdministrators } from '../../notifications';
import { paginate } from '../../paging';
import { findRecord, parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { getOptionOffer, parseOptions, withDiscountedPrices } from './options';
import { serializeOrder } from './serialize';

type StoredOrder = Data['orders'][number];

export const addRoutes: AddAreaRoutes = (api) => {
  const { get, post } = api;

  const { findVisible } = addCatalogRoutes<Product>(api, {
    path: '/services/v1.0',
    categoriesPath: '/service_categories/v1.0',
    name: 'service',
    getItems: ({ products }) => products,
    getCategories: ({ productCategories }) => productCategories,
    notFoundType: EXCEPTION_SERVICE_NOT_FOUND,
    hasFeatureAccess: hasMembershipRoleShopAccess,
    read: (sent, data, { options }) => ({ options: parseOptions(data, sent.options, options) }),
    present: ({ data, viewer }, product) => withDiscountedPrices(data, product, viewer?.userRef),
    badgeType: BADGE_TYPE_PRODUCT,
  });

  get('/shop/v1.0/options/:optionId/payment_methods', (call) => {
    const { data, parameters, query } = call;
    const isRequested = ({ id }: { id: string }) => id === parameters.optionId;
    const owner = data.products.find(({ options }) => options.some(isRequested));
    const product = findVisible(call, owner?.id);
    const option = findRecord(product.options, parameters.optionId, EXCEPTION_SERVICE_NOT_FOUND);
    return createQuote(call, getOptionOffer(call, product, option, parseQuantity(Number(query.quantity))));
  });

  post('/service_applications/v1.0', (call) => {
    const { data, viewer } = call;
    const sent = parseObject(call.body.serviceApplication);
    const product = findVisible(call, sent.serviceRef);
    const option = findRecord(product.options, sent.serviceOptionRef, EXCEPTION_SERVICE_NOT_FOUND);
    if (product.applicationType !== SERVICE_APPLICATION_TYPE_BY_PURCHASE || !option.isAvailable)
      throw new RequestError(EXCEPTION_INVALID_PARAMS, 'This is not for sale.');
    const quantity = parseQuantity(sent.quantity);
    const { organizationRef, title, coverUrl } = product;
    const membershipId = getMembership(call, organizationRef)?.id;

    const { item, paymentRequest } = buy<StoredOrder>(call, {
      ...getOptionOffer(call, product, option, quantity),
      paymentType: parseString(sent.paymentType),
      sold: { ...option, product: title },
      title: `${title}, ${option.title}`,
      create: (payment) => {
        const order: StoredOrder = {
          id: createId(),
          organizationRef,
          membershipRef: membershipId === undefined ? undefined : String(membershipId),
          userRef: viewer.userRef,
          serviceRef: product.id,
          service: { title, coverUrl },
          serviceOptionRef: option.id,
          serviceOption: { title: option.title },
          quantity,
          comment: parseString(sent.comment),
          createDate: new Date().toISOString(),
          ...payment,
        };
        data.orders.push(order);
        return order;
      },
      remove: (order) => Object.assign(order, { deleteDate: new Date().toISOString() }),
      onBought: ({ id }) => {
        notifyAdministrators(call, organizationRef, NOTIFICATION_TYPE_ORDER_CREATED, {
          order: { id },
          product,
          productOption: option,
        });
        sendConfirmationEmail(data, viewer.userRef, product, product.templateEmail || 'The order is successful.');
      },
    });
    return { serviceApplication: serializeOrder(call, item), paymentRequest };
  });

  get('/service_applications/v1.0', (call) => {
    const { data, query } = call;
    const orders = filterHistory(call, data.orders, ({ userRef }) => userRef).filter(
      ({ deleteDate }) => query.includeDeleted === 'true' || !deleteDate,
    );
    return paginate(
      'serviceApplications',
      orders,
      query,
      ({ createDate }) => createDate,
      (order) => serializeOrder(call, order),
    );
  });

  get('/service_applications/v1.0/:orderId', (call) => {
    const order = findRecord(call.data.orders, call.parameters.orderId, EXCEPTION_SERVICE_NOT_FOUND);
    assertAllowed(order.userRef === call.viewer.userRef || isAdministrator(call, order.organizationRef));
    return { order: serializeOrder(call, order) };
  });
};

function parseQuantity(quantity: unknown): number {
  if (isQuantity(quantity)) return quantity;
  throw new RequestError(EXCEPTION_INVALID_PARAMS, 'That is no quantity.');
}
