import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { defineResponseAction } from '@/data/store/defineAction';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';

interface MailchimpAudience {
  id: string;
  name: string;
}

/** Fetches the Mailchimp audiences, sorted by name. They aren't kept in the store. */
export const fetchIntegrationsMailchimpListsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/integrations/mailchimp/v1.0/lists', { organizationRef: organizationId }),
  success: defineResponseAction<{ lists: MailchimpAudience[] }>('FETCH_INTEGRATIONS_MAILCHIMP_LIST_GET_SUCCESS'),
  payload: ({ lists }: { lists: MailchimpAudience[] }) => ({ lists: getSortedMailchimpAudienceList(lists) }),
});

export const getSortedMailchimpAudienceList = (lists: MailchimpAudience[]) =>
  [...lists].sort((one, other) => compareTexts(getStringToCompare(one.name), getStringToCompare(other.name)));
