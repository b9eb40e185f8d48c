import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { BaseCard } from "../cards/BaseCard";
import { ScreenReaderOnly } from "../text/Typography";
import { PlaceholderShape } from "./PlaceholderShape";

interface Props {
  count?: number;
}

/** Placeholders for cards that are loading. Render them in the same grid as the cards. */
export function PlaceholderCards({ count = 6 }: Props) {
  const { formatMessage } = useIntl();
  return (
    <>
      <ScreenReaderOnly component="span" role="status">
        {formatMessage(appMessages.loading)}
      </ScreenReaderOnly>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all placeholders are the same
        <PlaceholderCard key={index} />
      ))}
    </>
  );
}

const PlaceholderCard = () => (
  <BaseCard aria-hidden data-placeholder>
    <Picture />
    <Lines>
      <PlaceholderShape style={{ width: "70%" }} />
      <PlaceholderShape style={{ width: "45%" }} />
      <PlaceholderShape style={{ width: "55%" }} />
      <PlaceholderShape style={{ height: "2.5rem", marginTop: "0.5rem" }} />
    </Lines>
  </BaseCard>
);

const Picture = styled(PlaceholderShape)({ height: "auto", borderRadius: 0, aspectRatio: "16 / 9" });

const Lines = styled.div({ display: "grid", gap: "0.75rem", padding: "1rem" });
