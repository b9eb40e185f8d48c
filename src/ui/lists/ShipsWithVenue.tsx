import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Body2, H3 } from "../text/Typography";

interface Props {
  /** Name of the restaurant or lounge. */
  name: string;
  ships?: readonly string[];
}

/** Lists the ships that have a restaurant or lounge, for guests without a cruise. */
export function ShipsWithVenue({ name, ships }: Props) {
  const { formatMessage } = useIntl();
  if (!ships?.length) return null;
  return (
    <section>
      <H3 component="h2">{formatMessage(appMessages.shipsFeaturing, { name })}</H3>
      <Ships>
        {ships.map((ship) => (
          <Body2 key={ship} component="li">
            {ship.replace(/^ms /, "")}
          </Body2>
        ))}
      </Ships>
    </section>
  );
}

const Ships = styled.ul({
  display: "grid",
  gridTemplateColumns: "1fr 1fr",
  gap: "0.5rem 1rem",
  margin: 0,
  padding: 0,
  listStyle: "none",
});
