import type { Area } from '../../api';
import { filterHistory, sortByDate } from '../../history';
import { answerPage } from '../../paging';
import { presentOrder } from './present';

export const calls: Area = ({ get }) => {
  get('/service_applications/v1.0', (call) => {
    const { data, query } = call;
    const orders = filterHistory(call, data.orders, ({ userRef }) => userRef).filter(
      ({ deleteDate }) => query.includeDeleted === 'true' || !deleteDate,
    );
    const sorted = sortByDate(orders, ({ createDate }) => createDate);
    return answerPage('serviceApplications', sorted, query, (order) => presentOrder(call, order));
  });
};
