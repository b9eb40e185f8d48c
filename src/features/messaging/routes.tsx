import { Navigate, Outlet, Route, useLocation } from "react-router";
import type { FeatureState } from "#core/states";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/loading/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const ChatContacts = lazyScreen(() => import("./contacts/ChatContacts"), "ChatContacts");
const ChatConversation = lazyScreen(() => import("./chat/ChatConversation"), "ChatConversation");
const ChatInformationPage = lazyScreen(() => import("./chat/ChatInformationPage"), "ChatInformationPage");
const ChatPage = lazyScreen(() => import("./chat/ChatPage"), "ChatPage");
const InboxMessagePage = lazyScreen(() => import("./inbox/InboxMessagePage"), "InboxMessagePage");
const InboxPage = lazyScreen(() => import("./inbox/InboxPage"), "InboxPage");

/** In these states, the guest can't chat yet. The chat's main page explains why. */
const STATES_WITHOUT_CHAT: readonly (FeatureState | undefined)[] = [
  "AUTHENTICATED",
  "PRE_BOARDING",
  "ON_SHIP_NO_MATCH",
];

/**
 * The footer always links to the inbox, so redirect to the chat if there is no inbox. The key repeats the redirect if
 * the guest taps the link again before the first redirect has finished.
 */
const RedirectToChat = () => <Navigate key={useLocation().key} to="/chat" replace />;

export const routes = ({ flags: { CHAT, INBOX }, featureState }: RouteConditions) => (
  <>
    {CHAT && (
      <Route path="/chat">
        <Route
          element={
            <AuthenticatedRoute>
              <Outlet />
            </AuthenticatedRoute>
          }
        >
          <Route path="info" element={<ChatInformationPage />} />
          {!STATES_WITHOUT_CHAT.includes(featureState) && (
            <>
              <Route path="contacts" element={<ChatContacts />} />
              <Route path="conversation/:conversationId" element={<ChatConversation />} />
            </>
          )}
        </Route>
        <Route index element={<ChatPage />} />
        <Route path="*" element={<ChatPage />} />
      </Route>
    )}
    {CHAT && !INBOX && <Route path="/inbox" element={<RedirectToChat />} />}
    {INBOX && (
      <>
        <Route path="/inbox/*" element={<InboxPage />} />
        <Route path="/inbox/:messageId" element={<InboxMessagePage />} />
      </>
    )}
  </>
);
