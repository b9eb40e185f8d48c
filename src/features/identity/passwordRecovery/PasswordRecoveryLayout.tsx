import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { keepFieldFocus } from "#ui/buttons/keepFieldFocus";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { FormColumn } from "#ui/layout/columns";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageHeading } from "#ui/text/PageHeading";

interface Props {
  /** First part of the page's title, which ends with "Forgot Password". */
  pageTitle?: MessageDescriptor;
  title: MessageDescriptor;
  subtitle?: MessageDescriptor;
  children?: ReactNode;
}

/** Layout for the password recovery pages. */
export function PasswordRecoveryLayout({ pageTitle, title, subtitle, children }: Props) {
  const { formatMessage } = useIntl();
  usePageTitle(pageTitle && formatMessage(pageTitle), formatMessage(appMessages.forgotPassword));
  return (
    <PageContainer>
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
  /**
   * Whether "Cancel" removes the page from the history. Needed if the location state contains a reset code. Otherwise,
   * the next person to use the device could go back and set a new password.
   */
  isLeftForGood?: boolean;
}

/** Submit button and a cancel button, which opens the login page. */
export function PasswordRecoveryActions({ label = appMessages.next, isLeftForGood }: ActionsProps) {
  const navigate = useNavigate();
  return (
    <Actions>
      <SubmitButton>
        <FormattedMessage {...label} />
      </SubmitButton>
      <Button
        kind="text"
        type="button"
        {...keepFieldFocus}
        onClick={() => navigate("/login", { replace: isLeftForGood })}
      >
        <FormattedMessage {...appMessages.cancel} />
      </Button>
    </Actions>
  );
}

const Actions = styled.div({ display: "grid", justifyItems: "center", gap: "1.5rem", marginTop: "2rem" });
