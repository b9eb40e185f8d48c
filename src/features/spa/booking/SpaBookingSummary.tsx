import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { joinNames } from "#core/text";
import type { PartyMember } from "#state/types/account";
import { Price } from "#ui/text/Price";
import { Body3 } from "#ui/text/Typography";
import type { BookableSlot } from "./daySlots";

interface Props {
  guest?: PartyMember;
  slot?: BookableSlot;
}

export function SpaBookingSummary({ guest, slot }: Props) {
  const { formatMessage } = useIntl();
  const text = { color: "tertiary", fontSize: "0.9375rem" } as const;
  return (
    <Pairs>
      <Body3 component="dt" {...text}>
        {formatMessage(appMessages.guest)}:
      </Body3>
      <Body3 component="dd" {...text}>
        {joinNames(guest)}
      </Body3>
      <Body3 component="dt" {...text}>
        {formatMessage(appMessages.totalUSD)}:
      </Body3>
      <Body3 component="dd" {...text}>
        <Price price={slot?.price ?? 0} />
      </Body3>
    </Pairs>
  );
}

const Pairs = styled.dl({
  display: "grid",
  gridTemplateColumns: "auto minmax(0, 1fr)",
  gap: "0.25rem 0.75rem",
  margin: 0,
  "& dd": { margin: 0 },
});
