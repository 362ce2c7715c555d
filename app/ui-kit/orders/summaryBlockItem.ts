type Amount = number | string;

/**
 * The fields that draw a line of an order or basket. A record may have more fields, as callbacks
 * get the same record back.
 */
export type SummaryBlockItem = {
  name: string;
  quantity: number | string;
  /** The picture's name on the image host, or its full address. */
  imagePath?: string;
  /** The formatted price. */
  price?: number | string;
  discountedPrice?: Amount | null;
  promotionMeta?: { discountedPrice?: Amount | null } | null;
  /** The deposit for the line's bottles and cans. */
  drs?: { total?: Amount } | null;
  ingredients?: string[];
  /** The product can't be ordered any more. */
  unavailable?: boolean;
  /** Why the line has to be edited before it can be ordered. */
  problem?: string;
  /** The product is a disruptive item, and its time of sale is over. */
  disruptiveUnavailable?: boolean;
};
