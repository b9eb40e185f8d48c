import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { H3 } from "#ui/text/Typography";
import { MessagesPage } from "../MessagesPage";
import { ChatInfoBody } from "./ChatInfoBody";

export function ChatInformationPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.information), formatMessage(appMessages.chat));
  return (
    <MessagesPage>
      <PageColumn>
        <H3 component="h1" margin="0">
          {formatMessage(appMessages.learnAboutChat, { brand: formatMessage(appMessages.brand) })}
        </H3>
        {appMessages.infoBody && <ChatInfoBody messageString={appMessages.infoBody} />}
      </PageColumn>
    </MessagesPage>
  );
}
