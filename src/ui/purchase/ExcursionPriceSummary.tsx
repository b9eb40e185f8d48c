import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Divider } from "../layout/boxes";
import { Body1 } from "../text/Typography";
import { ExcursionSummaryHeader } from "./ExcursionSummaryHeader";
import { type GuestPrice, GuestPriceList } from "./GuestPriceList";
import { summaryWidthStyles } from "./summaryWidthStyles";

interface Props {
  excursionHeader: ReactNode;
  excursionTitle: ReactNode;
  confirmedGuests: readonly GuestPrice[];
  confirmedGuestsLabel: ReactNode;
  surchargeAmount?: ReactNode;
  total: ReactNode;
  totalLabel: ReactNode;
  discount?: ReactNode;
}

/** Summary of an excursion's price, with the price for each guest. */
export function ExcursionPriceSummary(props: Props) {
  const { formatMessage } = useIntl();
  return (
    <Block>
      <ExcursionSummaryHeader header={props.excursionHeader} title={props.excursionTitle} />
      <GuestPriceList
        header={props.confirmedGuestsLabel}
        confirmedGuests={props.confirmedGuests}
        surchargeAmount={props.surchargeAmount}
        formatMessage={formatMessage}
      />
      <Divider />
      <Row>
        <Body1 component="span" color="secondary" bold>
          {props.totalLabel}
        </Body1>
        <Body1 component="span" color="secondary" bold>
          {props.total}
        </Body1>
      </Row>
      {props.discount && (
        <Row>
          <Body1 component="span" color="secondary">
            {formatMessage(appMessages.discountApplied)}
          </Body1>
          <Body1 component="span" color="secondary">
            {props.discount}
          </Body1>
        </Row>
      )}
    </Block>
  );
}

const Block = styled.div(summaryWidthStyles);

const Row = styled.div({ display: "flex", justifyContent: "space-between", gap: "1rem", paddingTop: "0.5rem" });
