import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { Body4 } from "#ui/text/Typography";
import { type Availability, availabilityCount } from "./availabilityCount";

/** Badge in the bottom right corner of a picture, e.g. "3 spaces left". Renders nothing if enough spaces are left. */
export function AvailabilityBadge(availability: Availability) {
  const { formatMessage } = useIntl();
  const count = availabilityCount(availability);
  if (count === false) return null;
  return (
    <Badge
      component="span"
      margin="0"
      textTransform="lowercase"
      color={byBrand({ QMR: "white", VRX: "white", LKQ: "secondary" })}
    >
      {formatMessage(appMessages.availabilityLabel, { count })}
    </Badge>
  );
}

const Badge = styled(Body4)({
  position: "absolute",
  right: 0,
  bottom: 0,
  padding: "0.25rem 0.5rem",
  background: brandTheme.tileBadge.background,
});
