import type { MenuFileModifier, MenuId } from '#/menu/menuTypes';
import { parsePrice } from '#/menu/product/parsePrice';

/** One ingredient that comes with a product, or that can be added to it. */
export class ModifierOption {
  readonly modifierObjectKey: string;
  readonly name: string;
  readonly posItemId: MenuId;
  /** Price of one added unit. */
  readonly price: number;
  /** Set when the option came from a component of a meal. */
  readonly componentGroupKey?: string;
  /** A default of 1 is an ingredient that the product comes with, 0 one that can be added. */
  readonly quantity: Readonly<{ current: number; default: number }>;

  constructor(modifier: MenuFileModifier, componentGroupKey?: string) {
    const included = modifier.quantity > 0 ? 1 : 0;
    this.modifierObjectKey = modifier.modifierObjectKey;
    this.name = modifier.name;
    this.posItemId = modifier.posItemId;
    this.price = parsePrice(modifier.price) ?? 0;
    this.componentGroupKey = componentGroupKey;
    this.quantity = { current: included, default: included };
  }

  /** What the option adds to the price at its current quantity; leaving it out saves nothing. */
  getTotalPrice(): number {
    return Math.max(0, this.quantity.current - this.quantity.default) * this.price;
  }

  quantityModified(): boolean {
    return this.quantity.current !== this.quantity.default;
  }

  belongsToComponent(): boolean {
    return this.componentGroupKey !== undefined;
  }

  /** The same option with a quantity of its own, so that holders of this one see no change. */
  withQuantity(current: number): ModifierOption {
    const copy: ModifierOption = Object.create(ModifierOption.prototype);
    return Object.assign(copy, this, { quantity: { current, default: this.quantity.default } });
  }
}
