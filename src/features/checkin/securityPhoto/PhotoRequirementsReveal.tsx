import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { ViewMoreIndicator } from "#ui/buttons/ViewMoreIndicator";
import { useRevealOnScroll } from "#ui/hooks/useRevealOnScroll";
import { Body1, Body2, H3 } from "#ui/text/Typography";

/** Moves focus to the requirements, because they replace the focused button. */
const focusWithoutScrolling = (rules: HTMLElement | null) => rules?.focus({ preventScroll: true });

/** Requirements for the photo. They appear when the guest scrolls or taps a button. */
export function PhotoRequirementsReveal() {
  const { formatMessage } = useIntl();
  const [isRevealed, reveal] = useRevealOnScroll();
  if (!isRevealed) {
    return (
      <IndicatorRow>
        <ViewMoreIndicator
          label={formatMessage(appMessages.scrollToViewPhotoRequirements)}
          aria-label={formatMessage(appMessages.clickToViewDetails)}
          onClick={reveal}
        />
      </IndicatorRow>
    );
  }
  const formatWithLineBreaks = (message: MessageDescriptor) => formatMessage(message, { lineBreak: "\n" });
  return (
    <Rules tabIndex={-1} ref={focusWithoutScrolling}>
      <H3 component="h2" margin="0">
        {formatMessage(appMessages.yourPhotoMustBe)}
      </H3>
      <Body1>{formatWithLineBreaks(appMessages.photoRequirements)}</Body1>
      <Body2>{formatWithLineBreaks(appMessages.photoRequirementsAdditional)}</Body2>
    </Rules>
  );
}

const IndicatorRow = styled.div({ marginTop: "10vh" });

const Rules = styled.section({ display: "grid", gap: "0.75rem", outline: "none", whiteSpace: "pre-line" });
