import { Navigate, Outlet, Route, useLocation } from "react-router";
import type { FeatureState } from "#core/states";
import { AuthenticatedRoute } from "#ui/guards/AuthenticatedRoute";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import type { RouteConditions } from "#ui/navigation/RouteConditions";

const ChatContacts = lazyScreen(() => import("./screens/ChatContacts"), "ChatContacts");
const ChatConversation = lazyScreen(() => import("./screens/ChatConversation"), "ChatConversation");
const ChatInformationPage = lazyScreen(() => import("./screens/ChatInformationPage"), "ChatInformationPage");
const ChatPage = lazyScreen(() => import("./screens/ChatPage"), "ChatPage");
const InboxMessagePage = lazyScreen(() => import("./screens/InboxMessagePage"), "InboxMessagePage");
const InboxPage = lazyScreen(() => import("./screens/InboxPage"), "InboxPage");

/** Nobody is there to write to yet; the chat's first page says what is missing. */
const STATES_WITHOUT_CHAT: readonly (FeatureState | undefined)[] = [
  "AUTHENTICATED",
  "PRE_BOARDING",
  "ON_SHIP_NO_MATCH",
];

/** The footer knows one address for messages of all kinds. Each press of it leads on, also one that comes on the way. */
const ToChat = () => <Navigate key={useLocation().key} to="/chat" replace />;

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
    {CHAT && !INBOX && <Route path="/inbox" element={<ToChat />} />}
    {INBOX && (
      <>
        <Route path="/inbox/*" element={<InboxPage />} />
        <Route path="/inbox/:messageId" element={<InboxMessagePage />} />
      </>
    )}
  </>
);
