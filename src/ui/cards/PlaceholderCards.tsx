import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ScreenReaderOnly } from "../text/Typography";
import { BaseCard } from "./BaseCard";

interface Props {
  count?: number;
}

/** In the grid of the cards that are on their way: a picture, three lines, a button. */
export function PlaceholderCards({ count = 6 }: Props) {
  const { formatMessage } = useIntl();
  return (
    <>
      <ScreenReaderOnly component="span" role="status">
        {formatMessage(appMessages.loading)}
      </ScreenReaderOnly>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one is as the other
        <PlaceholderCard key={index} />
      ))}
    </>
  );
}

const PlaceholderCard = () => (
  <BaseCard aria-hidden data-placeholder>
    <Picture />
    <Lines>
      <Line style={{ width: "70%" }} />
      <Line style={{ width: "45%" }} />
      <Line style={{ width: "55%" }} />
      <Line style={{ height: "2.5rem", marginTop: "0.5rem" }} />
    </Lines>
  </BaseCard>
);

const pulse = keyframes({ "50%": { opacity: 0.45 } });

const Shape = styled.div({
  background: brandTheme.insetBorderColor,
  animation: `${pulse} 1.5s ease-in-out infinite`,
  "@media (prefers-reduced-motion: reduce)": { animation: "none" },
});

const Picture = styled(Shape)({ aspectRatio: "16 / 9" });

const Lines = styled.div({ display: "grid", gap: "0.75rem", padding: "1rem" });

const Line = styled(Shape)({ height: "1rem", borderRadius: "4px" });
