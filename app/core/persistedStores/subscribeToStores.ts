type Store = { subscribe: (onChange: () => void) => () => void };

/** Calls back for every change in any of the stores; made for `useSyncExternalStore`. */
export function subscribeToStores(stores: Store[]) {
  return (onChange: () => void) => {
    const stops = stores.map((store) => store.subscribe(onChange));
    return () => stops.forEach((stop) => stop());
  };
}
