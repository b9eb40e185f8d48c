import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { startLogin } from "#state/actions/account";
import { selectIsLoginPending } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoginForm } from "../components/LoginForm";

export function LoginPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  const dispatch = useDispatch();
  const isLoginPending = useSelector(selectIsLoginPending);
  return (
    <PageContainer header>
      <LoadingOverlay display={isLoginPending} />
      <BackgroundPage>
        <LoginForm onSubmit={(values) => dispatch(startLogin(values))} />
      </BackgroundPage>
    </PageContainer>
  );
}
