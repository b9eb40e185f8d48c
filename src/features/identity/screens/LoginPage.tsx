import { useCallback, useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { type LoginValues, startLogin } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectIsLoginPending } from "#state/selectors/app";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoginForm } from "../components/LoginForm";

export function LoginPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.logIn));
  const isLoginPending = useSelector(selectIsLoginPending);
  const { logIn, isHeldBack } = useLogin();
  return (
    <PageContainer header>
      <LoadingOverlay display={isLoginPending || isHeldBack} />
      <BackgroundPage>
        <LoginForm onSubmit={logIn} />
      </BackgroundPage>
    </PageContainer>
  );
}

const RETRY_MS = 250;

/** A sign-in within 5 s of the last one isn't taken on. Who corrects a password faster than that needn't press again. */
function useLogin() {
  const store = useStore<RootState>();
  const [heldBack, setHeldBack] = useState<LoginValues>();
  const logIn = useCallback(
    (values: LoginValues) => {
      store.dispatch(startLogin(values));
      setHeldBack(selectIsLoginPending(store.getState()) ? undefined : values);
    },
    [store],
  );
  useEffect(() => {
    if (!heldBack) return;
    const timer = setInterval(logIn, RETRY_MS, heldBack);
    return () => clearInterval(timer);
  }, [heldBack, logIn]);
  return { logIn, isHeldBack: !!heldBack };
}
