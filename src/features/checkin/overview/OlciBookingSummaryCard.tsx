import styled from "@emotion/styled";
import { DateTime } from "luxon";
import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { parseIsoUtc } from "#core/time";
import type { CruiseBooking } from "#state/types/account";
import type { CheckinRecord } from "#state/types/checkin";
import { ShipIcon } from "#ui/icons/ShipIcon";
import { LabelValueBlock } from "#ui/text/LabelValueBlock";
import { Body2, Body3 } from "#ui/text/Typography";
import { SpaceBetweenRow } from "../wizard/SpaceBetweenRow";

interface Props {
  booking: Partial<CruiseBooking> | null;
  checkIn: CheckinRecord;
}

/** Card with the booking's ship, ports, dates and stateroom. */
export function OlciBookingSummaryCard({ booking, checkIn }: Props) {
  const { formatMessage, locale } = useIntl();
  const unavailableLabel = formatMessage(appMessages.unavailable);
  const bookingNumber = booking?.bookingNumber ?? checkIn.bookingNumber;
  const renderPort = (name: ReactNode, date: string | undefined, align: "left" | "right") => {
    const day = parseIsoUtc(date);
    return (
      <div>
        <Body2 align={align} color="secondary" bold>
          {name}
        </Body2>
        <Body3 align={align}>{day.isValid && day.setLocale(locale).toLocaleString(DateTime.DATE_MED)}</Body3>
      </div>
    );
  };
  return (
    <Card>
      <SpaceBetweenRow>
        <LabelValueBlock
          label={formatMessage(appMessages.booking)}
          value={bookingNumber ? `#${bookingNumber}` : unavailableLabel}
        />
        <LabelValueBlock
          align="right"
          label={formatMessage(appMessages.ship)}
          // Keep the spelling of the ship's name, e.g. "ms Hobrenna".
          value={<ShipName>{booking?.shipName ?? checkIn.shipName ?? unavailableLabel}</ShipName>}
        />
      </SpaceBetweenRow>
      <SpaceBetweenRow>
        {renderPort(checkIn.fromPortName, checkIn.sailDate, "left")}
        <RouteLine aria-hidden>
          <ShipIcon />
        </RouteLine>
        {renderPort(checkIn.toPortName, checkIn.disembarkDate, "right")}
      </SpaceBetweenRow>
      <SpaceBetweenRow>
        <LabelValueBlock label={formatMessage(appMessages.stateroomNumber)} value={checkIn.stateroomNumber} />
        <LabelValueBlock align="right" label={formatMessage(appMessages.stateroomType)} value={checkIn.stateroomType} />
      </SpaceBetweenRow>
    </Card>
  );
}

const { dividerColor, white, devices } = brandTheme;

const ShipName = styled.span({ textTransform: "none" });

const Card = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.25rem",
  padding: "1rem",
  border: `1px solid ${dividerColor}`,
  borderRadius: "4px",
});

/** Dashed line between the ports, with a ship in the middle. */
const RouteLine = styled.span({
  position: "relative",
  display: "grid",
  placeItems: "center",
  maxWidth: "96px",
  color: brandTheme.textColorHeadingGeneral,
  "&::before": { content: '""', position: "absolute", insetInline: 0, borderTop: "1px dashed" },
  "& > svg": { position: "relative", padding: "0 4px", background: white },
  [`@media ${devices.tablet}`]: { maxWidth: "192px" },
});
