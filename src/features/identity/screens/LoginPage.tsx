import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { WAITING_FOR } from "#core/waitingFor";
import { startLogin } from "#state/actions/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { biometricsRetrievePassword } from "../actions";
import { LoginForm } from "../components/LoginForm";

/** By password, or by that which the phone keeps. */
const SIGNING_IN = [WAITING_FOR.LOGIN, biometricsRetrievePassword.type];

export function LoginPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  const isLoginPending = useIsWaitingFor(SIGNING_IN);
  const { send, isHeldBack } = usePatientDispatch(WAITING_FOR.LOGIN);
  return (
    <PageContainer>
      <LoadingOverlay display={isLoginPending || isHeldBack} />
      <BackgroundPage>
        <LoginForm onSubmit={(values) => send(startLogin(values))} />
      </BackgroundPage>
    </PageContainer>
  );
}
