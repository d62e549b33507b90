/** Removes in place, because whoever answers requests holds on to the lists of the world. */
export const removeFrom = <Item>(list: Item[], isGone: (item: Item) => boolean) =>
  void list.splice(0, list.length, ...list.filter((item) => !isGone(item)));
