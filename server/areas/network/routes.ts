import { EXCEPTION_DEPRECATED_APP_VERSION, EXCEPTION_NETWORK_NOT_FOUND } from '@/data/api/exceptions';
import type { AddAreaRoutes } from '../../api';
import { findRecord } from '../../records';
import { RequestError } from '../../requestError';

export const addRoutes: AddAreaRoutes = ({ open }) => {
  open.get('/networks/v1.0/:networkId', ({ data, parameters }) => ({
    network: findRecord([data.network], parameters.networkId, EXCEPTION_NETWORK_NOT_FOUND),
  }));

  open.get('/mobile/v1.0/version', ({ data, query }) => {
    if (Number(query.versionCode) < data.minimumVersionCode)
      throw new RequestError(EXCEPTION_DEPRECATED_APP_VERSION, 'Update the app to go on.');
  });
};
