type Store = { subscribe: (onChange: () => void) => () => void };

/** Hears of every change in any of the stores, as `useSyncExternalStore` wants it. */
export function subscribeToStores(stores: Store[]) {
  return (onChange: () => void) => {
    const stops = stores.map((store) => store.subscribe(onChange));
    return () => stops.forEach((stop) => stop());
  };
}
