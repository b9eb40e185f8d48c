import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { WAITING_FOR } from "#core/waitingFor";
import { startLogin } from "#state/actions/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { biometricsRetrievePassword } from "../actions";
import { LoginForm } from "./LoginForm";

/** Waiting flags for password logins and biometric logins. */
const LOGIN_REQUESTS = [WAITING_FOR.LOGIN, biometricsRetrievePassword.type];

export function LoginPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  const isLoginPending = useIsWaitingFor(LOGIN_REQUESTS);
  const dispatch = useDispatch();
  return (
    <PageContainer>
      <LoadingOverlay display={isLoginPending} />
      <BackgroundPage>
        <LoginForm onSubmit={(values) => dispatch(startLogin(values))} />
      </BackgroundPage>
    </PageContainer>
  );
}
