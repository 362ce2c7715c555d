type Props = {
  onStartOrder: () => void;
  /** A live order has to be collected first: the button leads to it. */
  shouldPreventAnotherOrder: boolean;
};

/** The place of the large panel that starts an order. */
export function OrderCtaSection(_: Props) {
  return null;
}
