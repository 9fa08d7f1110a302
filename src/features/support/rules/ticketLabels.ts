import { defineMessages } from 'react-intl';
import type { TicketStatusType, TicketType } from '@/data/records/ticket';
import { createLabelGetter } from '@/data/texts/createLabelGetter';

export const getTicketStatusTranslated = createLabelGetter<TicketStatusType>(
  defineMessages({
    new: { id: 'ticket-status-new', defaultMessage: 'New' },
    inProgress: { defaultMessage: 'In Progress' },
    solved: { defaultMessage: 'Solved' },
    closed: { id: 'ticket-status-closed', defaultMessage: 'Closed' },
  }),
);

export const getTicketTypeTranslated = createLabelGetter<TicketType>(
  defineMessages({
    access: { defaultMessage: 'Access' },
    accountAndBilling: { defaultMessage: 'Account and Billing' },
    bookings: { defaultMessage: 'Bookings' },
    cleaning: { defaultMessage: 'Cleaning' },
    discriminationAndHarassment: { defaultMessage: 'Discrimination / Harassment' },
    internet: { defaultMessage: 'Internet' },
    mailAndPackages: { defaultMessage: 'Mail and Packages' },
    noiseAndAcoustics: { defaultMessage: 'Noise and Acoustics' },
    offensiveOrObjectionableContent: { defaultMessage: 'Offensive or Objectionable Content' },
    printing: { defaultMessage: 'Printing' },
    repairAndMaintenance: { defaultMessage: 'Repair and Maintenance' },
    temperatureAndVentilation: { defaultMessage: 'Temperature and Ventilation' },
    websiteAndApp: { defaultMessage: 'Website and App' },
    other: { defaultMessage: 'Other' },
  }),
);
