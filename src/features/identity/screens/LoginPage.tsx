import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { WAITING_FOR } from "#core/waitingFor";
import { startLogin } from "#state/actions/account";
import { selectIsLoginPending } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoginForm } from "../components/LoginForm";

export function LoginPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  const isLoginPending = useSelector(selectIsLoginPending);
  const { send, isHeldBack } = usePatientDispatch(WAITING_FOR.LOGIN);
  return (
    <PageContainer header>
      <LoadingOverlay display={isLoginPending || isHeldBack} />
      <BackgroundPage>
        <LoginForm onSubmit={(values) => send(startLogin(values))} />
      </BackgroundPage>
    </PageContainer>
  );
}
