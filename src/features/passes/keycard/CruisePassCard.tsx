import styled from "@emotion/styled";
import { cardImages } from "#brand/images/cardImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatFullName } from "#core/text";
import { parseIsoUtc } from "#core/time";
import type { DigitalKeycard } from "#state/types/account";
import { cssUrl } from "#ui/styles/cssUrl";
import { Text } from "#ui/text/Text";
import { Body1, Body3, H3 } from "#ui/text/Typography";
import { Barcode } from "../Barcode";
import { LoyaltyBadge } from "../LoyaltyBadge";
import { PassFields } from "../PassFields";

/** Formats a date, e.g. as "3/5/2024". */
const formatShortDate = (text?: string) => {
  const date = parseIsoUtc(text);
  return date.isValid ? date.toLocaleString() : "";
};

/** Digital key card. Guests use it to pay on board and to open their stateroom. */
export function CruisePassCard({ keycard }: { keycard: DigitalKeycard }) {
  const { formatMessage } = useIntl();
  return (
    <Background style={{ backgroundImage: cssUrl(cardImages["bg-qmr"] ?? cardImages.fallback) }}>
      <Header>
        <H3 component="h1" margin="0">
          {formatMessage(appMessages.cruisePass)}
        </H3>
        <SingleLineText variant="h1" component="p" margin="0">
          {keycard.shipName}
        </SingleLineText>
        <Body3>{keycard.voyageId}</Body3>
        <SingleLineText variant="h2" component="p" margin="0">
          {formatFullName(keycard)}
        </SingleLineText>
        <Bars>
          {keycard.resBoardCC && (
            <Barcode
              value={keycard.resBoardCC}
              alt={formatMessage(appMessages.barcodeAlternateText)}
              height={40}
              margin={10}
            />
          )}
          {keycard.minor && <Body1 textTransform="uppercase">{formatMessage(appMessages.minorStatus)}</Body1>}
        </Bars>
        <Body3>{keycard.serviceStaffName}</Body3>
      </Header>
      <Details>
        <PassFields
          fields={[
            {
              label: formatMessage(appMessages.embark),
              value: [keycard.embarkPortCode, formatShortDate(keycard.embarkDate)],
            },
            {
              label: formatMessage(appMessages.disembark),
              value: [keycard.disembarkPortCode, formatShortDate(keycard.disembarkDate)],
            },
            { label: formatMessage(appMessages.folioNumber), value: keycard.folioNumber },
            { label: formatMessage(appMessages.stateroom), value: keycard.cabin },
            { label: formatMessage(appMessages.shipPhone), value: keycard.shipPhone, span: true },
            { label: keycard.musterStation, value: <LifeboatText>{keycard.lifeboat}</LifeboatText> },
          ]}
        />
        <Badge loyalty={{ fleetCode: "QMR", code: keycard.vip ? "VIP" : keycard.loyaltyLevel }} />
      </Details>
    </Background>
  );
}

const Background = styled.div({
  boxSizing: "border-box",
  minHeight: "100%",
  padding: "3rem 2rem 2rem",
  background: "center / cover",
});

const paperStyles = { maxWidth: "32rem", margin: "0 auto", background: brandTheme.white };

/** Overlaps the upper edge of the details. */
const Header = styled.div({
  ...paperStyles,
  ...brandTheme.boxShadow,
  position: "relative",
  zIndex: 1,
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  justifyItems: "center",
  gap: "0.25rem",
  minHeight: "13rem",
  padding: "1rem",
  textAlign: "center",
  "& > *": { maxWidth: "100%" },
});

const SingleLineText = styled(Text)({ overflow: "hidden", whiteSpace: "nowrap", textOverflow: "ellipsis" });

const Bars = styled.div({ display: "flex", alignItems: "center", justifyContent: "center", gap: "0.75rem" });

const Details = styled.div({
  ...paperStyles,
  display: "grid",
  gap: "1rem",
  margin: "-1rem auto 0",
  padding: "3rem 1.5rem 1.5rem",
  width: "calc(100% - 4rem)",
});

const LifeboatText = styled.span({ fontSize: "2em" });

const Badge = styled(LoyaltyBadge)({ justifySelf: "end" });
