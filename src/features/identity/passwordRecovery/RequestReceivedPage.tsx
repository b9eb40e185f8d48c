import { useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { Body1, H3 } from "#ui/text/Typography";
import { PasswordRecoveryLayout } from "./PasswordRecoveryLayout";
import { selectForgotPasswordEmail } from "./selectors";

/** Page that confirms that an email with instructions was sent. */
export function RequestReceivedPage() {
  const email = useSelector(selectForgotPasswordEmail);
  return (
    <PasswordRecoveryLayout
      pageTitle={appMessages.requestReceived}
      title={appMessages.requestReceived}
      subtitle={appMessages.emailSentTo}
    >
      <H3 component="p" align="center" margin="0 0 1.5rem" style={{ overflowWrap: "anywhere" }}>
        {email}
      </H3>
      <Body1 align="center" margin="0 0 2rem">
        <FormattedMessage {...appMessages.checkInbox} />
      </Body1>
      <div style={{ textAlign: "center" }}>
        <ButtonLink kind="PRIMARY_CTA" to="/login">
          <FormattedMessage {...appMessages.gotIt} />
        </ButtonLink>
      </div>
    </PasswordRecoveryLayout>
  );
}
