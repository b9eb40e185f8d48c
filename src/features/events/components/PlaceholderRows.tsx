import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { PageColumn } from "#ui/layout/PageColumn";
import { ScreenReaderOnly } from "#ui/text/Typography";

/** In place of the rows of a day that are on their way. */
export function PlaceholderRows({ count }: { count: number }) {
  const { formatMessage } = useIntl();
  return (
    <Rows>
      <ScreenReaderOnly component="span" role="status">
        {formatMessage(appMessages.loading)}
      </ScreenReaderOnly>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one is as the other
        <Row key={index} aria-hidden />
      ))}
    </Rows>
  );
}

const pulse = keyframes({ "50%": { opacity: 0.45 } });

const Rows = styled(PageColumn)({ gap: "10px", paddingTop: "1rem" });

const Row = styled.div({
  height: "86px",
  borderRadius: "4px",
  background: brandTheme.lightGray,
  animation: `${pulse} 1.5s ease-in-out infinite`,
  "@media (prefers-reduced-motion: reduce)": { animation: "none" },
});
