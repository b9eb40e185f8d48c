import { formatPrice } from "#core/money";

interface Props {
  price: number;
  /** Dollars unless given. */
  currency?: string;
}

/** $219.00 */
export const Price = ({ price, currency }: Props) => <>{formatPrice(price, currency)}</>;
