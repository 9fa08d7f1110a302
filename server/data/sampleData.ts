import { createEmptyData, type Data } from './data';
import { drawInitials } from './pictures';
import { addPicture } from './sample/addPicture';
import { addBookings } from './sample/bookings';
import { addPeople } from './sample/people';
import { addPlaces } from './sample/places';
import { addPurchases } from './sample/purchases';

const privacy = `
We keep what you tell us about yourself, and what you book, order and write, to run the locations that you use.

Other members see what you allow them to see. You choose that in the app, under Privacy and Security.

You can delete your account in the app at any time. Invoices stay for as long as the law asks.`;

const terms = `
Be kind to the people and the things around you. Leave rooms as you would like to find them.

Bookings are yours once they are confirmed, and can be cancelled as the location's refund policy says.

This is a sample network: nothing that you buy here costs anything.`;

/** A network as a newcomer finds it. All dates lie around the day on which it is made. */
export function createSampleData(): Data {
  const data = createEmptyData();
  Object.assign(data.network, {
    logoUrl: addPicture(data, 'logo', drawInitials('HW', 0)),
    description: 'Places to work by the water.',
    privacy,
    terms,
  });
  addPlaces(data);
  addPeople(data);
  addBookings(data);
  addPurchases(data);
  return data;
}
