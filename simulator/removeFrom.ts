/** Changes the list in place, because the routes keep references to the lists of the world. */
export const removeFrom = <Item>(list: Item[], isGone: (item: Item) => boolean) =>
  void list.splice(0, list.length, ...list.filter((item) => !isGone(item)));
