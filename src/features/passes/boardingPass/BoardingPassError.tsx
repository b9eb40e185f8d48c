import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { useGoBack } from "#ui/overlays/useGoBack";
import { Body1, H2 } from "#ui/text/Typography";

/** Error page, shown if the party has no boarding passes or they can't be loaded. */
export function BoardingPassError() {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  return (
    <Panel role="alert">
      <Body1 bold color="error">
        {formatMessage(appMessages.error)}
      </Body1>
      <H2 margin="0">{formatMessage(appMessages.wereSorry)}</H2>
      <Body1>{formatMessage(appMessages.boardingPassError)}</Body1>
      <BackButton kind="PRIMARY_CTA" type="button" onClick={goBack}>
        {formatMessage(appMessages.goBack)}
      </BackButton>
    </Panel>
  );
}

const Panel = styled(BaseCard)({
  display: "grid",
  alignSelf: "start",
  gap: "0.75rem",
  maxWidth: "32rem",
  margin: "2.5rem auto 1rem",
  padding: "1.5rem",
  width: "calc(100% - 2rem)",
});

const BackButton = styled(Button)({ justifySelf: "end", width: "140px", minHeight: "40px", padding: "4px 12px" });
