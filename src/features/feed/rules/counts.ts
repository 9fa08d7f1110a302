import { defineMessage, type IntlShape } from 'react-intl';
import { formatPlural, type PluralWords } from '@/data/helpers/plurals';

export const likeWords: PluralWords = {
  one: defineMessage({ id: 'like-one', defaultMessage: 'like' }),
  few: defineMessage({ id: 'likes-few', defaultMessage: 'likes' }),
  other: defineMessage({ id: 'likes-other', defaultMessage: 'likes' }),
};
export const commentWords: PluralWords = {
  one: defineMessage({ id: 'comment-one', defaultMessage: 'comment' }),
  few: defineMessage({ id: 'comments-few', defaultMessage: 'comments' }),
  other: defineMessage({ id: 'comments-other', defaultMessage: 'comments' }),
};

export const displayFeedLikesLabel = ({ intl, likes }: { intl: IntlShape; likes: number }) =>
  `${intl.formatNumber(likes)} ${formatPlural(intl, likes, likeWords)}`;

export const displayFeedCommentsLabel = ({ comments, intl }: { comments: number; intl: IntlShape }) =>
  `${intl.formatNumber(comments)} ${formatPlural(intl, comments, commentWords)}`;
