import { formatAmount } from "#core/money";
import { toFiniteNumber } from "#core/numbers";
import type { StatementTransaction } from "#state/types/account";
import { InlineText } from "#ui/text/InlineText";
import { ScreenReaderOnly } from "#ui/text/Typography";

/** Formats an amount. Refunds are in parentheses and have a different color. */
export const formatStatementAmount = (amount: unknown, symbol = "") => (
  <>
    {!symbol && <ScreenReaderOnly component="span">$</ScreenReaderOnly>}
    <InlineText refund={toFiniteNumber(amount) < 0}>{formatAmount(amount, symbol)}</InlineText>
  </>
);

/** Formats the amount of a transaction, which is its debit minus its credit. */
export const transactionAmount = ({ debit, credit }: StatementTransaction) =>
  formatStatementAmount(toFiniteNumber(debit) - toFiniteNumber(credit));
