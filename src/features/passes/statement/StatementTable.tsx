import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toFiniteNumber } from "#core/numbers";
import { parseIsoUtc } from "#core/time";
import type { Invoice } from "#state/types/account";
import { Table } from "#ui/lists/Table";
import { TableRow } from "#ui/lists/TableRow";
import { Body1, Body2, Body3, PageTitle } from "#ui/text/Typography";
import { formatStatementAmount, transactionAmount } from "./formatStatementAmount";

interface Props {
  statement: NonNullable<Invoice>;
  /** Whether to show which guest made each purchase. */
  includeBuyer?: boolean;
  showNonrefundableBalance?: boolean;
  /** Shown instead of the table if there are no charges. */
  messageIfNoCharges?: ReactNode;
}

/** Table with the charges and credits of a voyage, and the balance. */
export function StatementTable({
  statement: { error, invoice },
  includeBuyer = true,
  showNonrefundableBalance = false,
  messageIfNoCharges,
}: Props) {
  const { formatMessage } = useIntl();
  if (error) {
    return (
      <Body2 role="alert" color="error">
        {formatMessage(appMessages.errorFetchingStatement)}
      </Body2>
    );
  }
  const transactions = Array.isArray(invoice?.transactions) ? invoice.transactions : [];
  if (messageIfNoCharges && !transactions.length) return <Body1 component="div">{messageIfNoCharges}</Body1>;

  const titles = [
    appMessages.date,
    appMessages.location,
    ...(includeBuyer ? [appMessages.guest] : []),
    appMessages.charge,
  ];
  const balanceRows = [
    { label: appMessages.balanceDueUSD, amount: invoice?.balanceDue },
    ...(showNonrefundableBalance
      ? // The ship returns this balance as the guest's credit, so change the sign.
        [
          {
            label: appMessages.nonRefundableBalanceDueUSD,
            amount: -toFiniteNumber(invoice?.nonRefundableBalance),
          },
        ]
      : []),
  ];
  return (
    <Frame>
      <RoomyTable>
        <thead>
          <TableRow>
            {titles.map((title) => (
              <th key={title.id} scope="col">
                <PageTitle component="p">{formatMessage(title)}</PageTitle>
              </th>
            ))}
          </TableRow>
        </thead>
        <tbody>
          {transactions.map((transaction, index) => {
            const day = parseIsoUtc(transaction.date);
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: charges keep their position
              <TableRow key={index}>
                <td>
                  <Body3 component="span" display="block">
                    {day.isValid && day.toFormat("LLL d")}
                  </Body3>
                </td>
                <td>
                  <Body3>{transaction.location}</Body3>
                </td>
                {includeBuyer && (
                  <td>
                    <Body3>{[transaction.buyerFirstName, transaction.buyerLastName].filter(Boolean).join(" ")}</Body3>
                  </td>
                )}
                <td>{transactionAmount(transaction)}</td>
              </TableRow>
            );
          })}
        </tbody>
        <tfoot>
          {balanceRows.map(({ label, amount }) => (
            <TableRow key={label.id}>
              <th scope="row" colSpan={titles.length - 1}>
                <Body1>{formatMessage(label)}:</Body1>
              </th>
              <td>
                <Body1 component="div">{formatStatementAmount(amount, "$")}</Body1>
              </td>
            </TableRow>
          ))}
        </tfoot>
      </RoomyTable>
    </Frame>
  );
}

const Frame = styled.div({ containerType: "inline-size" });

/**
 * If the table is too wide, it scrolls horizontally while the amounts stay visible. If the
 * table is very narrow for the font size, each row is stacked, with the amount next to the date.
 */
const RoomyTable = styled(Table)({
  "& tr > th, & tr > td": { height: "2.25rem", padding: "0.25rem min(10px, 1.5vw)", fontWeight: "inherit" },
  "& td:first-of-type, & td:last-of-type": { whiteSpace: "nowrap" },
  "& tr > :last-child": { position: "sticky", right: 0, background: brandTheme.white },
  "@container (max-width: 16rem)": {
    "& tr": { display: "grid", gridTemplateColumns: "1fr auto", alignItems: "center" },
    "& tr > *": { gridColumn: "1 / -1" },
    "& tr > :first-child": { gridColumn: 1 },
    "& tr > :last-child": { gridArea: "1 / 2" },
    "& tfoot tr > :last-child": { gridArea: "2 / 1 / auto / -1", textAlign: "right" },
    "&& tr > *": { height: "auto" },
  },
});
