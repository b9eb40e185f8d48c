import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { routerPush } from "#state/actions/router";
import { ActionLink } from "#ui/buttons/ActionLink";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { AboutIconQMR } from "#ui/icons/AboutIconQMR";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1 } from "#ui/text/Typography";
import { ChatHead, ChatList, ChatListRow } from "../ChatListRow";
import { NewContactActions } from "../contacts/NewContactActions";
import { MessagesPage } from "../MessagesPage";
import { type ConversationListItem, selectConvoListWithName } from "../selectors";
import { LOADING_CONTACTS_IDENTIFIERS } from "./actions";
import { ChatConversationListItem, getConversationLabelValues } from "./ChatConversationListItem";
import { ChatInfoBody } from "./ChatInfoBody";
import { ChatUnavailable } from "./ChatUnavailable";
import { useShowConversation } from "./useShowConversation";

/** List of the guest's conversations. */
export function ChatInbox() {
  const { formatMessage } = useIntl();
  const conversations = useSelector(selectConvoListWithName);
  const isFetchingChats = useIsWaitingFor(["GET_ALL_CONVERSATIONS", ...LOADING_CONTACTS_IDENTIFIERS]);
  const titles = [formatMessage(appMessages.messages), formatMessage(appMessages.chat)];
  usePageTitle(...titles);

  if (!conversations?.length && isFetchingChats) return <LoadingOverlay display />;
  if (!conversations) return <ChatUnavailable />;
  return (
    <MessagesPage>
      <HiddenPageHeading>{titles.join(", ")}</HiddenPageHeading>
      <PageColumn>
        {conversations.length ? (
          <ConversationList conversations={conversations} />
        ) : (
          appMessages.chatHelp && <ChatInfoBody messageString={appMessages.chatHelp} />
        )}
      </PageColumn>
    </MessagesPage>
  );
}

function ConversationList({ conversations }: { conversations: ConversationListItem[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const showConversation = useShowConversation();
  return (
    <ChatList>
      <li>
        <ActionLink role="button" callback={() => dispatch(routerPush("/chat/info"))}>
          <ChatListRow
            chatHead={
              <ChatHead data-quiet>
                <AboutIconQMR />
              </ChatHead>
            }
          >
            <Body1 component="span">
              {formatMessage(appMessages.learnAboutChat, { brand: formatMessage(appMessages.brand) })}
            </Body1>
          </ChatListRow>
        </ActionLink>
      </li>
      {conversations.map((conversation) => {
        const { id, isContact, otherUserPrincipal, unread, fullName } = conversation;
        const label = unread ? appMessages.unreadConvoAria : appMessages.readConvoAria;
        return (
          <li key={id} aria-live="polite">
            {isContact ? (
              <ActionLink
                aria-label={formatMessage(label, getConversationLabelValues(conversation))}
                callback={() => showConversation(id)}
              >
                <ChatConversationListItem conversation={conversation} />
              </ActionLink>
            ) : (
              <>
                <ChatConversationListItem conversation={conversation} />
                <NewContactActions senderId={otherUserPrincipal} name={fullName} convoId={id} />
              </>
            )}
          </li>
        );
      })}
    </ChatList>
  );
}
