import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { formatTime, parseDateUtc } from "#core/time";
import { DiamondLine } from "#ui/icons/DiamondLine";
import { Divider } from "#ui/layout/boxes";
import { Body1, H3, PageTitle } from "#ui/text/Typography";

interface Props {
  port: { name?: string; departureTime?: string; arrivalTime?: string; description?: string };
  title: string;
  timeLabel: string;
}

/** Card with a ship's previous or next port. */
export function FleetPortInfoCard({ port, title, timeLabel }: Props) {
  // The time is in the port's time zone. Parse it as UTC so that it isn't converted to the device's time zone.
  const time = parseDateUtc(port.departureTime || port.arrivalTime, "yyyy-MM-dd HH:mm:ss");
  return (
    <Card>
      <PageTitle component="h2" align="center">
        {title}
      </PageTitle>
      <H3 margin="0">{port.name}</H3>
      {time.isValid && (
        <>
          <DiamondLine />
          <Body1 textTransform="uppercase">
            {timeLabel}: {formatTime(time)}
          </Body1>
        </>
      )}
      {port.description && (
        <>
          <Divider width="75%" />
          <Body1 align="justify">{port.description}</Body1>
        </>
      )}
    </Card>
  );
}

const Card = styled.section({
  boxSizing: "border-box",
  display: "grid",
  justifyItems: "center",
  gap: "0.75rem",
  width: "85vw",
  maxWidth: "40rem",
  margin: "0 auto 1.5rem",
  padding: "1.25rem 1rem",
  background: brandTheme.white,
  boxShadow: brandTheme.boxShadowBottom,
});
