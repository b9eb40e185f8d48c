import { useCallback, useEffect, useLayoutEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { toTitleCase } from "#core/text";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipTimeZoneOffset } from "#state/selectors/ship";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { VirtualizedList } from "#ui/lists/VirtualizedList";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { ScreenReaderStatus } from "#ui/text/ScreenReaderStatus";
import { MessagesPage } from "../MessagesPage";
import {
  selectConversationPartnerName,
  selectCurrentConversationMessages,
  selectIsAtEndOfMessages,
} from "../selectors";
import { setActiveConversation, startGetAllMessagesInCurrentConversation, startGetContacts } from "./actions";
import { ChatMessageItem } from "./ChatMessageItem";

export function ChatConversation() {
  const { conversationId = "" } = useParams();
  return <ConversationView key={conversationId} conversationId={conversationId} />;
}

/** Conversation with another guest. The newest message is at the bottom, above the input in the app's footer. */
function ConversationView({ conversationId }: { conversationId: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const me = useSelector(selectPrincipal);
  const partnerName = useSelector(selectConversationPartnerName) ?? "";
  const messages = useSelector(selectCurrentConversationMessages);
  const offset = useSelector(selectShipTimeZoneOffset) ?? 0;
  const newestMessage = messages.at(-1);
  usePageTitle(
    [formatMessage(appMessages.conversationWithUser, { user: partnerName }), formatMessage(appMessages.chat)]
      .map((part) => toTitleCase(part))
      .join(", "),
  );

  useLayoutEffect(() => {
    dispatch(setActiveConversation(conversationId));
    return () => {
      dispatch(setActiveConversation(null));
    };
  }, [dispatch, conversationId]);
  const isLoading = useFetchMessages();

  return (
    <MessagesPage>
      <HiddenPageHeading>{formatMessage(appMessages.conversationWithUser, { user: partnerName })}</HiddenPageHeading>
      <LoadingOverlay display={isLoading} isFixedPosition={false} />
      {!isLoading && (
        <div id="chat-converation">
          <VirtualizedList
            data={messages}
            keyExtractor={({ id }) => id}
            defaultHeight={80}
            scrollToIndex={messages.length - 1}
            scrollToAlignment="end"
            renderItem={({ index }) => {
              const message = messages[index];
              return (
                message && (
                  <ChatMessageItem
                    message={message}
                    previous={messages[index - 1]}
                    isOwn={message.senderId === me}
                    partnerName={partnerName}
                    offset={offset}
                  />
                )
              );
            }}
          />
        </div>
      )}
      {/* Announces the partner's new messages. Despite its name, `encryptedMessage` is plain text. */}
      <ScreenReaderStatus>
        {newestMessage && newestMessage.senderId !== me && newestMessage.encryptedMessage}
      </ScreenReaderStatus>
    </MessagesPage>
  );
}

/**
 * Loads the open conversation if the guest is on the ship's network. Otherwise, the page shows the stored messages.
 * Returns whether the first load is still running.
 */
function useFetchMessages() {
  const dispatch = useDispatch();
  const isOnShip = useSelector(selectUserFeatureState) === FEATURE_STATES.ON_SHIP_AUTH;
  const isHistoryLoaded = useSelector(selectIsAtEndOfMessages);
  const hasContacts = useSelector((state: RootState) => !!state.chat.contacts);
  // Once the page has shown messages, it keeps showing them while it loads new ones.
  const [hasShownMessages, setHasShownMessages] = useState(!isOnShip);
  useEffect(() => {
    if (isHistoryLoaded) setHasShownMessages(true);
  }, [isHistoryLoaded]);
  useRefreshOnMountAndPull(
    useCallback(() => {
      if (!isOnShip) return;
      // The names come from the contacts. Load them if they are missing, e.g. because the guest opened this page from a
      // link.
      if (!hasContacts) dispatch(startGetContacts());
      dispatch(startGetAllMessagesInCurrentConversation());
    }, [dispatch, isOnShip, hasContacts]),
  );
  return isOnShip && !hasShownMessages && !isHistoryLoaded;
}
