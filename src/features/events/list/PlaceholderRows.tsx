import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { PageColumn } from "#ui/layout/PageColumn";
import { PlaceholderShape } from "#ui/loading/PlaceholderShape";
import { ScreenReaderOnly } from "#ui/text/Typography";

/** Placeholders shown while a day's rows are loading. */
export function PlaceholderRows({ count }: { count: number }) {
  const { formatMessage } = useIntl();
  return (
    <Rows>
      <ScreenReaderOnly component="span" role="status">
        {formatMessage(appMessages.loading)}
      </ScreenReaderOnly>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all placeholders are the same
        <PlaceholderShape key={index} aria-hidden style={{ height: "86px" }} />
      ))}
    </Rows>
  );
}

const Rows = styled(PageColumn)({ gap: "10px", paddingTop: "1rem" });
