import { Link as RouterLink } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useFormValues } from "#ui/hooks/useFormValues";
import { Body1, Link } from "#ui/text/Typography";

/**
 * Message saying that the email address already has an account, with links to the login and password recovery pages.
 */
export function AlreadyRegisteredMessage({ form }: { form: string }) {
  const { username: emailAddress } = useFormValues(form);
  const renderLink = (to: string, text: typeof appMessages.logInVerb) => (
    <Link key={to} component={RouterLink} to={to} state={{ emailAddress }} bold textDecoration="underline">
      <FormattedMessage {...text} />
    </Link>
  );
  return (
    <Body1 color="error" margin="0">
      <FormattedMessage
        {...appMessages.alreadyReg}
        values={{
          logIn: renderLink("/login", appMessages.logInVerb),
          reset: renderLink("/forgotPassword/email", appMessages.resetVerb),
        }}
      />
    </Body1>
  );
}
