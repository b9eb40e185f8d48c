import { useSelector } from "react-redux";
import { matchPath, useLocation } from "react-router";
import { AccountTabs } from "#features/identity/account/AccountTabs";
import { MessagesTabs } from "#features/messaging/MessagesTabs";
import { selectFeatureFlags } from "#state/selectors/app";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { lazyScreen } from "#ui/loading/lazyScreen";

const EventsHeader = lazyScreen(() => import("#features/events/list/EventsHeader"), "EventsHeader", { isPart: true });
const ShorexDateHeader = lazyScreen(
  () => import("#features/excursions/catalogue/ShorexDateHeader"),
  "ShorexDateHeader",
  { isPart: true },
);
const ChatHeader = lazyScreen(() => import("#features/messaging/chat/ChatHeader"), "ChatHeader", { isPart: true });

/** Feature states in which the chat is available. Without a connection, the chat shows stored conversations. */
const CHAT_HEADER_STATES: readonly string[] = ["ON_SHIP_AUTH", "OFF_SHIP_AUTH", "NO_NETWORK_AUTH"];

/**
 * Pages that show the daily planner if it is enabled. The planner has its own date selector, so it doesn't need the
 * events header.
 */
const PLANNER_PATH_PATTERN = /^\/(events|itinerary)\/?$/i;

/** The current page's tabs or date selector, which stay visible while the page scrolls. */
export function SubHeaders() {
  const { pathname } = useLocation();
  const { DAILY_PLANNER, WALLET, INBOX, CHAT } = useSelector(selectFeatureFlags);
  const featureState = useFeatureState();

  const hasEventsHeader = /^\/hours\/?$/i.test(pathname) || (!DAILY_PLANNER && PLANNER_PATH_PATTERN.test(pathname));
  const accountTabs = ["profile", "statement", "bookings", ...(WALLET ? ["wallet"] : [])];
  const accountTabIndex = accountTabs.findIndex((tab) => matchPath(`/account/${tab}/*`, pathname));
  const hasMessagesTabs = INBOX && /^\/(inbox|chat)\/?$/i.test(pathname);
  const isChatAvailable = CHAT && CHAT_HEADER_STATES.includes(featureState);
  const hasChatHeader = isChatAvailable && /^\/chat(\/contacts|\/conversation\/[^/]+)?\/?$/i.test(pathname);
  return (
    <>
      {hasEventsHeader && <EventsHeader />}
      {/^\/shorex\/?$/i.test(pathname) && <ShorexDateHeader />}
      {hasMessagesTabs && <MessagesTabs />}
      {accountTabIndex >= 0 && <AccountTabs current={accountTabIndex} />}
      {hasChatHeader && <ChatHeader />}
    </>
  );
}
