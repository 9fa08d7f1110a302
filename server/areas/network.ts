import type { Area } from '../api';
import { Refusal } from '../refusal';

export const network: Area = ({ open }) => {
  open.get('/networks/v1.0/:networkId', ({ data, parameters }) => {
    if (parameters.networkId !== data.network.id)
      throw new Refusal('EXCEPTION_NETWORK_NOT_FOUND', 'There is no such network.', 404);
    return { network: data.network };
  });

  open.get('/mobile/v1.0/version', ({ data, query }) => {
    if (Number(query.versionCode) < data.minimumVersionCode)
      throw new Refusal('EXCEPTION_DEPRECATED_APP_VERSION', 'Update the app to go on.');
  });
};
