import { useRoute } from '@react-navigation/native';

/** By the fifth and sixth part of the page's address. */
const owners = {
  'community/companies': 'company',
  'community/users': 'member',
  'membership/company': 'ownCompany',
  'membership/member': 'own',
} as const;

/** Whose money a page is about: administrators look at companies and members, everybody else at their own. */
export type Owner = (typeof owners)[keyof typeof owners];

/** The pages about balances and payments are the same for everybody: their address tells whose money they show, and what of it. */
export function useMoneyPage<Subject extends string>(): { owner: Owner; subject: Subject } {
  const parts = useRoute().name.split('/');
  return {
    owner: owners[parts.slice(4, 6).join('/') as keyof typeof owners],
    subject: parts.at(-1) as Subject,
  };
}
