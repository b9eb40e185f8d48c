import { formatPrice } from "#core/money";

interface Props {
  price: number;
  /** Defaults to dollars. */
  currency?: string;
}

/** Formatted price, e.g. "$219.00". */
export const Price = ({ price, currency }: Props) => <>{formatPrice(price, currency)}</>;
