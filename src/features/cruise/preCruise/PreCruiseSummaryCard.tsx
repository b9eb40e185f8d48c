import styled from "@emotion/styled";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { BaseCard } from "#ui/cards/BaseCard";
import { cssUrl } from "#ui/styles/cssUrl";
import { focusRing } from "#ui/styles/focusRing";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { Body2, Body3, H2 } from "#ui/text/Typography";

interface Props {
  /** URL of the picture. Without a picture, the card has the brand's color. */
  image?: string;
  countdownDays?: number;
  dateRange?: string;
  cruiseTitle?: string;
  departurePort?: string;
  arrivalPort?: string;
  checkInDeadline?: string;
  isCheckedIn?: boolean;
  onManageCruise: () => void;
  onCheckIn: () => void;
}

/** Card for a future voyage, with a countdown and a check-in button. */
export function PreCruiseSummaryCard({
  image,
  countdownDays,
  dateRange,
  cruiseTitle,
  departurePort,
  arrivalPort,
  checkInDeadline = "",
  isCheckedIn = false,
  onManageCruise,
  onCheckIn,
}: Props) {
  const ports = [
    { label: appMessages.preCruiseSummaryCardDepart, port: departurePort },
    { label: appMessages.arrive, port: arrivalPort },
  ].filter(({ port }) => port);
  return (
    <Card>
      <Picture style={image ? { backgroundImage: cssUrl(image) } : undefined}>
        {countdownDays !== undefined && (
          <Countdown>
            <Body3 color="white" component="span">
              <FormattedMessage {...appMessages.preCruiseSummaryCardCountdownLabel} />
            </Body3>
            <Body2 color="white" component="span" bold>
              <FormattedMessage {...appMessages.preCruiseSummaryCardCountdownDays} values={{ days: countdownDays }} />
            </Body2>
          </Countdown>
        )}
      </Picture>
      <Details>
        <div>
          {dateRange && <Body2>{dateRange}</Body2>}
          {cruiseTitle && <H2 margin="0.25rem 0 0.75rem">{cruiseTitle}</H2>}
          {ports.length > 0 && (
            <Ports>
              {ports.map(({ label, port }) => (
                <div key={label.id}>
                  <Body3 component="dt">
                    <FormattedMessage {...label} />
                  </Body3>
                  <Body2 component="dd" color="secondary">
                    {port}
                  </Body2>
                </div>
              ))}
            </Ports>
          )}
        </div>
        <Actions>
          <Action type="button" onClick={onManageCruise}>
            <FormattedMessage {...appMessages.preCruiseSummaryCardManageCruise} />
          </Action>
          <Action type="button" onClick={onCheckIn} isDue={!isCheckedIn}>
            {isCheckedIn ? (
              <FormattedMessage {...appMessages.preCruiseSummaryCardCheckedIn} />
            ) : (
              <FormattedMessage {...appMessages.preCruiseSummaryCardCheckIn} values={{ deadline: checkInDeadline }} />
            )}
          </Action>
        </Actions>
      </Details>
    </Card>
  );
}

const { devices, primary, white, labelSecondary, dividerColor, typography } = brandTheme;

const Card = styled(BaseCard)({
  display: "flex",
  flexDirection: "column",
  height: "calc(100% - 8px)",
  margin: "4px",
  [`@media ${devices.tablet}`]: { flexDirection: "row" },
});

const Picture = styled.div({
  position: "relative",
  flexShrink: 0,
  height: "150px",
  background: `${primary} center / cover`,
  [`@media ${devices.tablet}`]: { width: "280px", height: "auto", minHeight: "220px" },
  [`@media ${devices.laptop}`]: { width: "335px" },
});

const Countdown = styled.div({
  position: "absolute",
  top: 0,
  left: 0,
  display: "grid",
  padding: "0.5rem 0.75rem",
  background: primary,
});

const Details = styled.div({
  display: "flex",
  flex: 1,
  flexDirection: "column",
  justifyContent: "space-between",
  gap: "1.25rem",
  padding: "1.25rem 1.25rem 0",
  [`@media ${devices.laptop}`]: { padding: "1.5rem" },
});

const Ports = styled.dl({ display: "flex", flexWrap: "wrap", gap: "0.5rem 2.5rem", margin: 0, "& dd": { margin: 0 } });

const Actions = styled.div({
  display: "flex",
  flexWrap: "wrap",
  margin: "0 -1.25rem",
  borderTop: `1px solid ${dividerColor}`,
  "& > * + *": { borderLeft: `1px solid ${dividerColor}` },
  [`@media ${devices.laptop}`]: { gap: "1rem", margin: 0, borderTop: "none", "& > * + *": { borderLeft: "none" } },
});

const Action = styled(
  "button",
  preventPropForwarding("isDue"),
)<{ isDue?: boolean }>(({ isDue }) => ({
  flex: "1 1 9rem",
  minHeight: "3rem",
  padding: "0.5rem 0.75rem",
  border: "none",
  background: isDue ? labelSecondary : white,
  color: isDue ? white : primary,
  fontFamily: typography.buttonFontFamily,
  fontSize: "0.875rem",
  fontWeight: 600,
  cursor: "pointer",
  ...focusRing,
  "&:focus-visible": { outlineOffset: "-4px" },
}));
