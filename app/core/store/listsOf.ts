interface WithId {
  id: string;
}

/**
 * What can happen to a list of a slice whose records are known by their ids: `const contacts = listsOf<Contact>()('contacts')`
 * and then `CREATE_CONTACT: contacts.add, DELETE_CONTACT: contacts.remove`.
 */
export const listsOf =
  <Item extends WithId>() =>
  <Field extends string>(field: Field) => {
    type Lists = Readonly<Record<Field, readonly Item[]>>;
    const change =
      <Payload>(edit: (items: readonly Item[], payload: Payload) => readonly Item[]) =>
      <State extends Lists>(state: State, { payload }: { payload: Payload }): State => ({
        ...state,
        [field]: edit(state[field], payload),
      });
    return {
      fill: change((_items, filled: readonly Item[]) => filled),
      clear: <State extends Lists>(state: State): State => ({ ...state, [field]: [] }),
      add: change((items, item: Item) => [...items, item]),
      update: change((items, item: Item) => items.map((each) => (each.id === item.id ? item : each))),
      remove: change((items, { id }: WithId) => items.filter((each) => each.id !== id)),
    };
  };
