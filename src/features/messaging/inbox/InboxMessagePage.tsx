import { Navigate, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { isPlainRecord } from "#core/isPlainRecord";
import type { InboxMessage } from "#state/types/chat";
import { Button } from "#ui/buttons/Button";
import { useBodyFontSize } from "#ui/hooks/useBodyFontSize";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H1, H3 } from "#ui/text/Typography";
import { MessagesPage } from "../MessagesPage";
import { parseAttachment } from "./inboxMessages";

/** Page for a single message. The inbox passes the message in the router state. */
export function InboxMessagePage() {
  const { formatMessage } = useIntl();
  const { state: message } = useLocation() as { state?: InboxMessage };
  usePageTitle(formatMessage(appMessages.inboxMessage));
  if (!message?.id) return <Navigate to="/inbox" replace />;
  const attachment = parseAttachment(message);
  return (
    <MessagesPage>
      <PageColumn>
        {attachment ? <RichContent {...attachment} /> : <PlainContent {...message} />}
        <LinkButton link={(attachment ?? message).link} />
      </PageColumn>
    </MessagesPage>
  );
}

const RichContent = ({ headline, subhead, body }: Record<string, unknown>) => {
  const fontSize = useBodyFontSize();
  return (
    <>
      <SanitizedHtml component={H1} margin="0" html={headline} />
      {!!subhead && <SanitizedHtml component={H3} as="h2" margin="0" html={subhead} />}
      <SanitizedHtml component={Body1} as="div" margin="0 0 0.5rem" fontSize={fontSize} html={body} />
    </>
  );
};

const PlainContent = ({ title, body }: InboxMessage) => (
  <>
    <H1 margin="0">{title}</H1>
    <Body1 component="h2" fontSize={useBodyFontSize()}>
      {body}
    </Body1>
  </>
);

function LinkButton({ link }: { link: unknown }) {
  const followLink = useLinkHandler();
  const { text, url } = isPlainRecord(link) ? link : {};
  if (!text || !url) return null;
  return (
    <Button kind="PRIMARY_CTA" type="button" onClick={() => followLink(String(url))}>
      {String(text)}
    </Button>
  );
}
