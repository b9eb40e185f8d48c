import styled from "@emotion/styled";
import { type ReactNode, useEffect } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { BUTTON_KIND_ON_BRAND_COLOR } from "../buttons/buttonKinds";
import { ViewMoreIndicator } from "../buttons/ViewMoreIndicator";
import { focusPageTitle } from "../hooks/focusPageTitle";
import { useRevealOnScroll } from "../hooks/useRevealOnScroll";
import { CheckmarkIcon } from "../icons/CheckmarkIcon";
import { footerLogoOverlap } from "../styles/footerLogoOverlap";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";
import { Body2, H1 } from "../text/Typography";

export interface ConfirmationAction {
  label: string;
  onClick: () => void;
}

interface Props {
  title: ReactNode;
  subtitle?: ReactNode;
  /** Details of the booking. They appear when the guest scrolls. */
  details: ReactNode;
  ticketInfo?: ReactNode;
  /** Message above the scroll hint. */
  viewMoreContent?: string;
  action: ConfirmationAction;
  /** Whether to keep the original case of the button's label. */
  normalCase?: boolean;
}

/** Moves focus to the details when they appear, because the focused scroll hint disappears. */
const focusDetails = (details: HTMLElement | null) => details?.focus({ preventScroll: true });

/** Panel that confirms a successful booking. The details appear when the guest scrolls or clicks the scroll hint. */
export function ConfirmationPanel(props: Props) {
  const { title, subtitle, details, ticketInfo, viewMoreContent, action, normalCase } = props;
  const { formatMessage } = useIntl();
  const [isRevealed, reveal] = useRevealOnScroll();
  useEffect(() => {
    focusPageTitle();
  }, []);

  const scrollText = formatMessage(appMessages.scrollToViewDetails);
  return (
    <Panel>
      <ScrollBox>
        <H1 color="white" margin="0">
          {title}
        </H1>
        {subtitle && <Body2 color="white">{subtitle}</Body2>}
        <SuccessMark aria-hidden>
          <CheckmarkIcon width="100%" height="100%" />
        </SuccessMark>
        {isRevealed ? (
          <Details tabIndex={-1} ref={focusDetails}>
            {details}
            {ticketInfo && (
              <Body2 color="white">
                {formatMessage(appMessages.ticketInfoTitle)}: {ticketInfo}
              </Body2>
            )}
          </Details>
        ) : (
          <ViewMoreIndicator
            color="white"
            label={viewMoreContent ? `${viewMoreContent}\n${scrollText}` : scrollText}
            aria-label={formatMessage(appMessages.clickToViewDetails)}
            onClick={reveal}
          />
        )}
      </ScrollBox>
      <Footer>
        <Button kind={BUTTON_KIND_ON_BRAND_COLOR} type="button" normalCase={normalCase} onClick={action.onClick}>
          {action.label}
        </Button>
      </Footer>
    </Panel>
  );
}

const Panel = styled.div({
  display: "grid",
  gridTemplateRows: "minmax(0, 1fr) auto",
  height: "100%",
  background: brandTheme.headerBackground,
  textAlign: "center",
  whiteSpace: "pre-line",
});

const fadeMask = "linear-gradient(to bottom, transparent, black 1.5rem, black calc(100% - 1.5rem), transparent)";

const ScrollBox = styled.div({
  display: "grid",
  justifyItems: "center",
  alignContent: "start",
  gap: "1rem",
  overflow: "auto",
  padding: `2.5rem ${DEFAULT_SPACER_SIZE}`,
  maskImage: fadeMask,
});

const SuccessMark = styled.div({ width: "8rem", height: "8rem", color: brandTheme.shorex.bookingConfirmation.icon });

const Details = styled.div({
  display: "grid",
  gap: "1.5rem",
  width: "100%",
  maxWidth: "40rem",
  outline: "none",
  textAlign: "left",
});

const Footer = styled.div({
  display: "flex",
  justifyContent: "center",
  padding: `0.75rem ${DEFAULT_SPACER_SIZE} calc(0.75rem + ${footerLogoOverlap})`,
});
