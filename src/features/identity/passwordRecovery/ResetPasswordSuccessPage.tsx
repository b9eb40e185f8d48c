import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { PasswordRecoveryLayout } from "./PasswordRecoveryLayout";

export const ResetPasswordSuccessPage = () => (
  <PasswordRecoveryLayout
    pageTitle={appMessages.resetPasswordSuccess}
    title={appMessages.success}
    subtitle={appMessages.signedYouIn}
  >
    <div style={{ textAlign: "center" }}>
      <ButtonLink kind="PRIMARY_CTA" to="/">
        <FormattedMessage {...appMessages.gotIt} />
      </ButtonLink>
    </div>
  </PasswordRecoveryLayout>
);
