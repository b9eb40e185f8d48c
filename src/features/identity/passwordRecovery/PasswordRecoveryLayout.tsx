import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { FormColumn } from "#ui/layout/columns";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { PageHeading } from "#ui/text/PageHeading";

interface Props {
  /** Of the page; "Forgot Password" stands behind it. */
  pageTitle?: MessageDescriptor;
  title: MessageDescriptor;
  subtitle?: MessageDescriptor;
  isBusy?: boolean;
  children?: ReactNode;
}

/** The frame of every page on which a guest comes to a new password. */
export function PasswordRecoveryLayout({ pageTitle, title, subtitle, isBusy, children }: Props) {
  const { formatMessage } = useIntl();
  usePageTitle(pageTitle && formatMessage(pageTitle), formatMessage(appMessages.forgotPassword));
  return (
    <PageContainer>
      <LoadingOverlay display={isBusy} />
      <BackgroundPage>
        <PageHeading
          title={<FormattedMessage {...title} />}
          subtitle={subtitle && <FormattedMessage {...subtitle} />}
        />
        <FormColumn>{children}</FormColumn>
      </BackgroundPage>
    </PageContainer>
  );
}

interface ActionsProps {
  label?: MessageDescriptor;
  /** The page holds what lets anybody choose the password: the next one on this device must not come back to it. */
  isLeftForGood?: boolean;
}

/** The form's submit button, and the way back to the sign-in. */
export function PasswordRecoveryActions({ label = appMessages.next, isLeftForGood }: ActionsProps) {
  const navigate = useNavigate();
  return (
    <Actions>
      <SubmitButton>
        <FormattedMessage {...label} />
      </SubmitButton>
      <Button kind="text" type="button" onClick={() => navigate("/login", { replace: isLeftForGood })}>
        <FormattedMessage {...appMessages.cancel} />
      </Button>
    </Actions>
  );
}

const Actions = styled.div({ display: "grid", justifyItems: "center", gap: "1.5rem", marginTop: "2rem" });
