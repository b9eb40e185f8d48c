import styled from "@emotion/styled";
import { useId } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toTitleCaseKeepAbbreviations } from "#core/text";
import { copyText } from "#native/clipboard";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { DirectionsIcon } from "#ui/icons/DirectionsIcon";
import { LocationIcon } from "#ui/icons/LocationIcon";
import { WalletIcon } from "#ui/icons/WalletIcon";
import { focusRing } from "#ui/styles/focusRing";
import { Body2, Body3, H2 } from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";

interface Props {
  stateroom?: string;
  musterStation?: string;
  embarkPort: string;
  embarkPier: string;
  onViewBoardingPass: () => void;
  onDirectionsClick: () => void;
}

const isStateroomUnassigned = (text?: string) => !text?.trim() || text.trim().toLowerCase() === "to be assigned";

/** Card with the stateroom, muster station and pier, and with buttons for the boarding pass and directions. */
export function EmbarkationCard(props: Props) {
  const { stateroom, musterStation, embarkPort, embarkPier, onViewBoardingPass, onDirectionsClick } = props;
  const { formatMessage } = useIntl();
  const locationId = useId();
  const portAndPier = [embarkPort, embarkPier].map((text) => text.trim());
  const hasLocation = portAndPier.every(Boolean);
  const guaranteedTooltip = formatMessage(appMessages.embarkationCardGuaranteedStateroomTooltip);
  const copyLocation = () =>
    copyText(`${embarkPort} ${embarkPier}`).catch((error) => console.error("Error copying address:", error));
  return (
    <Card>
      {!hasLocation && (
        <ErrorMessage color="error">{formatMessage(appMessages.embarkationCardErrorMessage)}</ErrorMessage>
      )}
      <DetailsRow>
        <div>
          <Body3>{formatMessage(appMessages.embarkationCardStateroomLabel)}</Body3>
          <H2 component="p" margin="0">
            {isStateroomUnassigned(stateroom) ? "GUAR" : stateroom}
            {isStateroomUnassigned(stateroom) && (
              <InteractiveTooltip
                title={guaranteedTooltip}
                aria-label={guaranteedTooltip}
                PopperProps={{ placement: "top" }}
              >
                <AboutIcon width="20" height="20" style={{ marginLeft: "0.5rem" }} />
              </InteractiveTooltip>
            )}
          </H2>
        </div>
        <div style={{ marginLeft: "auto" }}>
          <Body3 align="right">{formatMessage(appMessages.embarkationCardMusterStationLabel)}</Body3>
          <H2 component="p" margin="0" align="right">
            {musterStation?.trim() || formatMessage(appMessages.embarkationCardToBeAssigned)}
          </H2>
        </div>
      </DetailsRow>
      <LocationRow>
        <CopyLocationButton
          type="button"
          disabled={!hasLocation}
          aria-label={formatMessage(appMessages.embarkationCardLocationAriaLabel)}
          // The label hides the button's text from screen readers.
          aria-describedby={locationId}
          onClick={copyLocation}
        >
          <LocationIcon />
          <span id={locationId}>
            {(portAndPier.some(Boolean) ? portAndPier : [""]).map((place, index) => (
              <Body2 key={index ? "pier" : "port"} component="span" display="block" color="secondary">
                {toTitleCaseKeepAbbreviations(place) || "–"}
              </Body2>
            ))}
          </span>
        </CopyLocationButton>
        <DirectionsButton
          type="button"
          disabled={!hasLocation}
          aria-label={formatMessage(appMessages.embarkationCardDirectionsAriaLabel)}
          onClick={(event) => {
            event.stopPropagation();
            onDirectionsClick();
          }}
        >
          <DirectionsIcon />
          <Body3 component="span" color="secondary">
            {formatMessage(appMessages.embarkationCardDirectionsLabel)}
          </Body3>
        </DirectionsButton>
      </LocationRow>
      <BoardingPassButton kind="PRIMARY_CTA" buttonWidth="100%" onClick={onViewBoardingPass}>
        <WalletIcon />
        {formatMessage(appMessages.embarkationCardViewBoardingPassLabel)}
      </BoardingPassButton>
    </Card>
  );
}

const { devices, dividerColorBlue, primary } = brandTheme;

const Card = styled(BaseCard)({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1rem",
  padding: "1.25rem 1.5rem 1.5rem",
  // On a large screen, everything fits in one row.
  [`@media ${devices.laptop}`]: {
    gridTemplateColumns: "auto minmax(0, 1fr) auto",
    alignItems: "center",
    gap: "1rem 2.5rem",
    padding: "1.5rem",
  },
});

const ErrorMessage = styled(Body2)({ gridColumn: "1 / -1" });

const DetailsRow = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  gap: "1rem",
  [`@media ${devices.laptop}`]: { gap: "2.5rem" },
});

const LocationRow = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  alignItems: "center",
  gap: "1rem",
  paddingTop: "1rem",
  borderTop: `1px solid ${dividerColorBlue}`,
  [`@media ${devices.laptop}`]: {
    padding: "0 0 0 2.5rem",
    borderTop: "none",
    borderLeft: `1px solid ${dividerColorBlue}`,
  },
});

const PlainButton = styled.button({
  display: "flex",
  alignItems: "center",
  gap: "0.75rem",
  minHeight: "44px",
  padding: 0,
  border: "none",
  background: "none",
  color: primary,
  font: "inherit",
  textAlign: "left",
  cursor: "pointer",
  "& > svg": { flexShrink: 0 },
  "&:disabled": { opacity: 0.5, pointerEvents: "none" },
  ...focusRing,
});

const CopyLocationButton = styled(PlainButton)({ flex: "1 1 10rem" });

const DirectionsButton = styled(PlainButton)({
  flexDirection: "column",
  gap: "0.25rem",
  "& > svg": {
    boxSizing: "border-box",
    width: "44px",
    height: "44px",
    padding: "10px",
    border: `1px solid ${primary}`,
    borderRadius: "50%",
  },
});

const BoardingPassButton = styled(Button)({
  display: "inline-flex",
  alignItems: "center",
  justifyContent: "center",
  gap: "0.75rem",
  [`@media ${devices.tablet}`]: { width: "auto", justifySelf: "center" },
});
