import { useDispatch } from "react-redux";
import { routerPush } from "#state/actions/router";
import { setActiveConversation } from "./actions";

/** Returns a function that navigates to a conversation. */
export function useShowConversation() {
  const dispatch = useDispatch();
  return (id: string) => {
    dispatch(setActiveConversation(id));
    dispatch(routerPush(`/chat/conversation/${encodeURIComponent(id)}`));
  };
}
