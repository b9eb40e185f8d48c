import styled from "@emotion/styled";
import { DateTime } from "luxon";
import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { Divider } from "#ui/layout/boxes";
import { PlaceholderShape } from "#ui/loading/PlaceholderShape";
import { Body1, Body3 } from "#ui/text/Typography";

/** Credit or deposit to show in a row. */
interface CreditEntry {
  id: string;
  amount: number;
  currency?: string;
  dateBookByExpiration?: DateTime;
  dateSailByExpiration?: DateTime;
  onboardCreditMax?: number;
  percent?: number;
}

interface Props {
  entries: readonly CreditEntry[];
  emptyText: MessageDescriptor;
}

/** List of credits with their amounts and expiration dates. */
export function CreditRows({ entries, emptyText }: Props) {
  const { formatMessage } = useIntl();
  if (!entries.length) return <Body1 margin="0">{formatMessage(emptyText)}</Body1>;
  return (
    <List>
      {entries.map((entry, index) => (
        <li key={entry.id}>
          {index > 0 && <Divider />}
          <CreditRow {...entry} />
        </li>
      ))}
    </List>
  );
}

function CreditRow({ id, amount, currency, percent, onboardCreditMax, ...dates }: CreditEntry) {
  const { formatMessage } = useIntl();
  const formatDeadline = (verb: MessageDescriptor, date?: DateTime) =>
    date?.isValid &&
    formatMessage(appMessages.cruiseCreditsDepositsVerbByDate, {
      verb: formatMessage(verb),
      date: date.toLocaleString(DateTime.DATE_MED),
    });
  const details: ReactNode[] = [
    formatDeadline(appMessages.cruiseCreditsDepositsBookVerb, dates.dateBookByExpiration),
    formatDeadline(appMessages.cruiseCreditsDepositsSailVerb, dates.dateSailByExpiration),
    !!onboardCreditMax &&
      formatMessage(appMessages.cruiseCreditsDepositsVerbOnboardCredit, {
        verb: formatMessage(appMessages.cruiseCreditsDepositsOnboardCreditVerb),
        amount: formatPrice(onboardCreditMax, currency),
      }),
  ];
  const price = formatPrice(amount, currency);
  return (
    <Row>
      <Terms>
        {[id, ...details].filter(Boolean).map((line) => (
          <Body3 key={String(line)} margin="0">
            {line}
          </Body3>
        ))}
      </Terms>
      <Body1 color="secondary" align="right" margin="0 0 0 auto" bold textTransform="uppercase">
        {currency}{" "}
        {percent ? formatMessage(appMessages.cruiseDepositsAmountWithDiscount, { amount: price, percent }) : price}
      </Body1>
    </Row>
  );
}

const List = styled.ul({ margin: 0, padding: 0, listStyle: "none" });

/** With large text, the amount wraps to the next line. */
const Row = styled.div({ display: "flex", flexWrap: "wrap", columnGap: "1rem", padding: "0.75rem 0" });

const Terms = styled.div({ flex: "1 1 9rem" });

/** Placeholder for `CreditRows` while the credits are loading. */
export const CreditRowsPlaceholder = ({ rows = 3 }: { rows?: number }) => (
  <div aria-hidden>
    {Array.from({ length: rows }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows are identical
      <Lines key={index}>
        {index > 0 && <Divider />}
        <PlaceholderShape style={{ width: "30%" }} />
        {rows > 1 && <PlaceholderShape style={{ width: "70%", height: "1.25rem" }} />}
        {rows > 1 && <PlaceholderShape style={{ width: "55%", height: "1.25rem" }} />}
      </Lines>
    ))}
  </div>
);

const Lines = styled.div({ display: "grid", gap: "0.5rem", padding: "0.5rem 0" });
