import { defineMessages } from 'react-intl';
import type { PluralForms } from '@/data/texts/plurals';
import { commentPluralForms, likePluralForms } from '@/features/feed/rules/counts';

/** Plural forms of the words after a value, such as "3 bookings". */
export const unitPluralForms = {
  likes: likePluralForms,
  comments: commentPluralForms,
  applications: defineMessages({
    one: { id: 'application-one', defaultMessage: 'application' },
    few: { id: 'applications-few', defaultMessage: 'applications' },
    other: { id: 'applications-other', defaultMessage: 'applications' },
  }),
  users: defineMessages({
    one: { id: 'user-one', defaultMessage: 'user' },
    few: { id: 'users-few', defaultMessage: 'users' },
    other: { id: 'users-other', defaultMessage: 'users' },
  }),
  companies: defineMessages({
    one: { id: 'company-one', defaultMessage: 'company' },
    few: { id: 'companies-few', defaultMessage: 'companies' },
    other: { id: 'companies-other', defaultMessage: 'companies' },
  }),
  bookings: defineMessages({
    one: { id: 'booking-one', defaultMessage: 'booking' },
    few: { id: 'bookings-few', defaultMessage: 'bookings' },
    other: { id: 'bookings-other', defaultMessage: 'bookings' },
  }),
  attendees: defineMessages({
    one: { id: 'attendee-one', defaultMessage: 'attendee' },
    few: { id: 'attendees-few', defaultMessage: 'attendees' },
    other: { id: 'attendees-other', defaultMessage: 'attendees' },
  }),
  orders: defineMessages({
    one: { id: 'order-one', defaultMessage: 'order' },
    few: { id: 'orders-few', defaultMessage: 'orders' },
    other: { id: 'orders-other', defaultMessage: 'orders' },
  }),
  posts: defineMessages({
    one: { id: 'post-one', defaultMessage: 'post' },
    few: { id: 'posts-few', defaultMessage: 'posts' },
    other: { id: 'posts-other', defaultMessage: 'posts' },
  }),
  subscriptions: defineMessages({
    one: { id: 'subscription-one', defaultMessage: 'subscription' },
    few: { id: 'subscriptions-few', defaultMessage: 'subscriptions' },
    other: { id: 'subscriptions-other', defaultMessage: 'subscriptions' },
  }),
  tickets: defineMessages({
    one: { id: 'ticket-one', defaultMessage: 'ticket' },
    few: { id: 'tickets-few', defaultMessage: 'tickets' },
    other: { id: 'tickets-other', defaultMessage: 'tickets' },
  }),
  visits: defineMessages({
    one: { id: 'visit-one', defaultMessage: 'visit' },
    few: { id: 'visits-few', defaultMessage: 'visits' },
    other: { id: 'visits-other', defaultMessage: 'visits' },
  }),
  contacts: defineMessages({
    one: { id: 'contact-one', defaultMessage: 'contact' },
    few: { id: 'contacts-few', defaultMessage: 'contacts' },
    other: { id: 'contacts-other', defaultMessage: 'contacts' },
  }),
} satisfies Record<string, PluralForms>;
