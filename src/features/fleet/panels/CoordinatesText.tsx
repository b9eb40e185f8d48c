import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Body1 } from "#ui/text/Typography";

interface Props {
  lat: number | null;
  long: number | null;
}

/** Latitude and longitude of a place. Renders nothing if they are unknown. */
export function CoordinatesText({ lat, long }: Props) {
  const { formatMessage } = useIntl();
  if (lat === null || long === null) return null;
  return (
    <Body1 component="div">
      {formatMessage(appMessages.latitude)}: {lat.toFixed(2)}°
      <br />
      {formatMessage(appMessages.longitude)}: {long.toFixed(2)}°
    </Body1>
  );
}
