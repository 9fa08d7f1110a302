import { defineMessage, type IntlShape } from 'react-intl';
import { formatPlural, type PluralForms } from '@/data/texts/plurals';

export const likePluralForms: PluralForms = {
  one: defineMessage({ id: 'like-one', defaultMessage: 'like' }),
  few: defineMessage({ id: 'likes-few', defaultMessage: 'likes' }),
  other: defineMessage({ id: 'likes-other', defaultMessage: 'likes' }),
};
export const commentPluralForms: PluralForms = {
  one: defineMessage({ id: 'comment-one', defaultMessage: 'comment' }),
  few: defineMessage({ id: 'comments-few', defaultMessage: 'comments' }),
  other: defineMessage({ id: 'comments-other', defaultMessage: 'comments' }),
};

export const displayFeedLikesLabel = ({ intl, likes }: { intl: IntlShape; likes: number }) =>
  `${intl.formatNumber(likes)} ${formatPlural(intl, likes, likePluralForms)}`;

export const displayFeedCommentsLabel = ({ comments, intl }: { comments: number; intl: IntlShape }) =>
  `${intl.formatNumber(comments)} ${formatPlural(intl, comments, commentPluralForms)}`;
