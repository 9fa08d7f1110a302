/** Long enough for a history with more than one page. */
export const HISTORY_LENGTH = 32;

export const pickCyclically = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;
