import { useCallback, useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { startGetAllConversations } from "#state/actions/chat";
import { fetchAnchorPageAction } from "#state/actions/content";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { CHAT_MODES } from "#state/types/chat";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { useFetchMissingContacts } from "../contacts/useFetchMissingContacts";
import { selectChatMode } from "../selectors";
import { startGetContacts } from "./actions";
import { ChatInbox } from "./ChatInbox";
import { DeleteConversations } from "./DeleteConversations";

/** Page with the guest's conversations. If the chat isn't available yet, the page explains why. */
export function ChatPage() {
  const dispatch = useDispatch();
  const mode = useSelector(selectChatMode);
  const featureState = useFeatureState();
  useRefreshOnMountAndPull(
    useCallback(() => {
      dispatch(startGetAllConversations());
      dispatch(startGetContacts());
      dispatch(fetchAnchorPageAction(brandAssetFolder, "chat"));
    }, [dispatch]),
  );
  useFetchMissingContacts();

  useReloadConversationsOnUnreadChange();

  switch (featureState) {
    case "PRE_BOARDING":
      return <WifiConnectInstructions />;
    case "ON_SHIP_UNAUTH":
      return <RedirectModal />;
    case "ON_SHIP_NO_MATCH":
      return <AddBookingModal />;
    case "ON_SHIP_AUTH":
    case "OFF_SHIP_AUTH":
    case "NO_NETWORK_AUTH":
      return mode === CHAT_MODES.SELECT ? <ChatInbox /> : <DeleteConversations />;
    default:
      return <AnchorPage pageId="chat" pageRoot={brandAssetFolder} />;
  }
}

/** Reloads the conversations whenever the number of unread messages changes. */
function useReloadConversationsOnUnreadChange() {
  const dispatch = useDispatch();
  const unreadCount = useSelector(selectTotalUnreadChatCount);
  const previousUnreadCount = useRef(unreadCount);
  useEffect(() => {
    if (previousUnreadCount.current !== unreadCount) dispatch(startGetAllConversations());
    previousUnreadCount.current = unreadCount;
  }, [dispatch, unreadCount]);
}
