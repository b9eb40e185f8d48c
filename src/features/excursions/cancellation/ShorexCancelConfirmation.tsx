import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectIsInPreBookingWindow } from "#state/selectors/bookings";
import { selectIsSailing } from "#state/selectors/featureState";
import { Button } from "#ui/buttons/Button";
import { Body1, H3 } from "#ui/text/Typography";

interface Props {
  excursionName: string;
  /** Called when the guest confirms. */
  actionOnClick: () => void;
  actionOnCancel: () => void;
}

/**
 * Drawer content for cancelling an excursion. Asks the guest to confirm. If the excursion can't be cancelled in the app
 * at this time, explains what to do instead.
 */
export function ShorexCancelConfirmation({ excursionName, actionOnClick, actionOnCancel }: Props) {
  const { formatMessage } = useIntl();
  const canCancel = useSelector(selectIsInPreBookingWindow);
  const isSailing = useSelector(selectIsSailing);
  if (canCancel) {
    return (
      <Content>
        <H3 component="h2" margin="0">
          {formatMessage(appMessages.confirmCancellation)}
        </H3>
        <Body1>{formatMessage(appMessages.cruiseCancellationMessage, { shorexName: excursionName })}</Body1>
        <Button kind="PRIMARY_CTA" type="button" onClick={actionOnClick}>
          {formatMessage(appMessages.yesCancel)}
        </Button>
        <Button kind="SECONDARY_CTA" type="button" onClick={actionOnCancel}>
          {formatMessage(appMessages.noCancel)}
        </Button>
      </Content>
    );
  }
  return (
    <Content>
      <H3 component="h2" margin="0">
        {formatMessage(appMessages.alert)}
      </H3>
      <Body1>
        {isSailing
          ? formatMessage(appMessages.shorexEventCantBeCancelled, { title: excursionName })
          : formatMessage(appMessages.preCruiseThreeDayCancellation)}
      </Body1>
      {isSailing && (
        <Button kind="SECONDARY_CTA" type="button" onClick={actionOnCancel}>
          {formatMessage(appMessages.close)}
        </Button>
      )}
    </Content>
  );
}

const Content = styled.div({ display: "grid", justifyItems: "center", gap: "1rem", textAlign: "center" });
