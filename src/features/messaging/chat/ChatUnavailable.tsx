import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { FEATURE_STATES } from "#core/states";
import { startGetAllConversations } from "#state/actions/chat";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { startGetContacts } from "./actions";

/**
 * Shown when no chat data has been loaded yet. On the ship's network, it offers a retry. Otherwise, it explains how to
 * join the ship's Wi-Fi.
 */
export function ChatUnavailable() {
  const dispatch = useDispatch();
  const isOnShip = useSelector(selectUserFeatureState) === FEATURE_STATES.ON_SHIP_AUTH;
  const retry = () => {
    dispatch(startGetAllConversations());
    dispatch(startGetContacts());
  };
  if (!isOnShip) return <WifiConnectInstructions />;
  return <ScreenUnavailable text={appMessages.defaultChatError} onRetry={retry} />;
}
