type Amount = number | string;

/**
 * A line of an order or of the basket, as far as it is drawn. Whoever passes one may add fields of
 * its own: callbacks get the very record back.
 */
export type SummaryBlockItem = {
  name: string;
  quantity: number | string;
  /** A name of the picture host, or a whole address. */
  imagePath?: string;
  /** Ready to show. */
  price?: number | string;
  discountedPrice?: Amount | null;
  promotionMeta?: { discountedPrice?: Amount | null } | null;
  /** The deposit on its bottles and cans. */
  drs?: { total?: Amount } | null;
  ingredients?: string[];
  /** It can no longer be ordered. */
  unavailable?: boolean;
  /** Why it has to be edited before it can be ordered. */
  problem?: string;
  /** Its time of sale has passed. */
  disruptiveUnavailable?: boolean;
};
