import styled from "@emotion/styled";
import { memo, type ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { DurationIcon } from "#ui/icons/DurationIcon";
import { Body2, Body3, H3 } from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";

export const WAITLIST_CARD_STATE = {
  DEFAULT: "default",
  DISABLED: "disabled",
  ADDED: "added",
  READY: "ready",
} as const;
type WaitlistCardState = (typeof WAITLIST_CARD_STATE)[keyof typeof WAITLIST_CARD_STATE];

interface Props {
  state?: WaitlistCardState;
  waitTime?: string;
  /** The position on the waitlist, e.g. "3rd", or the table number once the table is ready. */
  position?: string;
  onJoinClick?: () => void;
  onViewDetailsClick?: () => void;
}

/** Card with a button for joining the waitlist, or with the guest's position on the waitlist. */
export const WaitlistCard = memo(function WaitlistCard({ state = "default", ...props }: Props) {
  const hasJoinedWaitlist = state === WAITLIST_CARD_STATE.ADDED || state === WAITLIST_CARD_STATE.READY;
  return (
    <Card>
      {hasJoinedWaitlist ? (
        <WaitlistProgress {...props} state={state} />
      ) : (
        <JoinWaitlistContent {...props} state={state} />
      )}
    </Card>
  );
});

function JoinWaitlistContent({ state, waitTime = "1 hr", onJoinClick }: Props) {
  const { formatMessage } = useIntl();
  const isDisabled = state === WAITLIST_CARD_STATE.DISABLED;
  const currentWaitTooltip = formatMessage(appMessages.waitlistCardCurrentWaitTooltip);
  return (
    <>
      <Title>{formatMessage(appMessages.waitlistCardJoinSelvantoTitle)}</Title>
      <WaitRow>
        <DurationIcon width="20" height="20" />
        <Body2 component="span" color="secondary">
          {formatMessage(appMessages.waitlistCardCurrentWait)}:{" "}
          <b>{isDisabled ? formatMessage(appMessages.waitlistCardUnavailable) : waitTime}</b>
        </Body2>
        <InteractiveTooltip
          title={currentWaitTooltip}
          aria-label={currentWaitTooltip}
          PopperProps={{ placement: "top" }}
        >
          <AboutIcon width="20" height="20" />
        </InteractiveTooltip>
      </WaitRow>
      {isDisabled && <Body3>{formatMessage(appMessages.waitlistCardUnavailableExplanation)}</Body3>}
      <FullWidthButton kind="PRIMARY_CTA" type="button" disabled={isDisabled} onClick={onJoinClick}>
        {formatMessage(appMessages.waitlistCardJoinWaitlistButton)}
      </FullWidthButton>
    </>
  );
}

function WaitlistProgress({ state, waitTime, position, onViewDetailsClick }: Props) {
  const { formatMessage } = useIntl();
  const isTableReady = state === WAITLIST_CARD_STATE.READY;
  const title = isTableReady
    ? appMessages.waitlistCardYourTableIsReadyTitle
    : appMessages.waitlistCardAddedToWaitlistTitle;
  return (
    <>
      <Title>{formatMessage(title)}</Title>
      <div>
        <Body2 color="secondary" bold>
          {isTableReady
            ? `${formatMessage(appMessages.table)} ${position}`
            : formatMessage(appMessages.waitlistCardAddedToWaitlistPosition, { position })}
        </Body2>
        <Body3>{formatMessage(appMessages.waitlistCardBasedOnAllPartySizes)}</Body3>
      </div>
      <Body2 color="secondary">
        {formatMessage(appMessages.waitlistCardEstimatedWaitTime)}: <b>{waitTime}</b>
      </Body2>
      <FullWidthButton kind="SECONDARY_CTA" type="button" onClick={onViewDetailsClick}>
        {formatMessage(appMessages.waitlistCardViewDetailsButton)}
      </FullWidthButton>
    </>
  );
}

const Title = ({ children }: { children: ReactNode }) => (
  <H3 component="h2" margin="0">
    {children}
  </H3>
);

const Card = styled(BaseCard)({
  display: "grid",
  gap: "0.75rem",
  padding: "20px",
  borderRadius: "6px",
  // Don't clip the tooltip, which is larger than the card.
  overflow: "visible",
});

const WaitRow = styled.div({ display: "flex", alignItems: "center", gap: "8px", color: brandTheme.primary });

const FullWidthButton = styled(Button)({ "&&": { width: "100%", marginTop: "0.25rem" } });
