/** More than one page of a history. */
export const HISTORY_LENGTH = 32;

export const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;
