import styled from "@emotion/styled";
import type { ReactNode } from "react";
import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { PersonIcon } from "../icons/PersonIcon";
import { Body2 } from "../text/Typography";
import { BadgedSummary } from "./BadgedSummary";

export interface GuestPrice {
  name: string;
  price: ReactNode;
}

interface Props {
  confirmedGuests: readonly GuestPrice[];
  header: ReactNode;
  surchargeAmount?: ReactNode;
  formatMessage: IntlShape["formatMessage"];
}

/** List of the guests on an excursion with their prices, and the surcharge if there is one. */
export function GuestPriceList({ confirmedGuests, header, surchargeAmount, formatMessage }: Props) {
  const surcharge = surchargeAmount && { name: formatMessage(appMessages.surcharge), price: surchargeAmount };
  return (
    <BadgedSummary icon={<PersonIcon />} header={header} isWide>
      <List>
        {[...confirmedGuests, ...(surcharge ? [surcharge] : [])].map(({ name, price }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two guests may have the same name
          <li key={index}>
            <Body2 component="span" color="secondary" textTransform="uppercase">
              {name}
            </Body2>
            <Body2 component="span" color="secondary" textTransform="uppercase">
              {price}
            </Body2>
          </li>
        ))}
      </List>
    </BadgedSummary>
  );
}

const List = styled.ul({
  margin: 0,
  padding: 0,
  listStyle: "none",
  "& > li": { display: "flex", justifyContent: "space-between", gap: "1rem" },
});
