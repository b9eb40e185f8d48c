import { useSelector } from "react-redux";
import { matchPath, useLocation } from "react-router";
import { AccountTabs } from "#features/identity/components/AccountTabs";
import { MessagesTabs } from "#features/messaging/components/MessagesTabs";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { lazyScreen } from "#ui/navigation/lazyScreen";

const EventsHeader = lazyScreen(() => import("#features/events/components/EventsHeader"), "EventsHeader", true);
const ShorexDateHeader = lazyScreen(
  () => import("#features/excursions-spa/excursions/components/ShorexDateHeader"),
  "ShorexDateHeader",
  true,
);
const ChatHeader = lazyScreen(() => import("#features/messaging/components/ChatHeader"), "ChatHeader", true);

/** In which the chat shows conversations, be it those stored. */
const CHATTING_STATES: readonly string[] = ["ON_SHIP_AUTH", "OFF_SHIP_AUTH", "NO_NETWORK_AUTH"];

/** The planner has a choice of the day of its own. */
const PLANNER_PATHS = /^\/(events|itinerary)\/?$/i;

/** Tabs and date selectors of particular screens: they stay above the scrolling content. */
export function SubHeaders() {
  const { pathname } = useLocation();
  const { DAILY_PLANNER, WALLET, INBOX, CHAT } = useSelector(selectFeatureFlags);
  const featureState = useSettledSelector(selectUserFeatureState);

  const hasEventsHeader = /^\/hours\/?$/i.test(pathname) || (!DAILY_PLANNER && PLANNER_PATHS.test(pathname));
  const accountTabs = ["profile", "statement", "bookings", ...(WALLET ? ["wallet"] : [])];
  const accountTab = accountTabs.findIndex((tab) => matchPath(`/account/${tab}/*`, pathname));
  const hasMessagesTabs = INBOX && /^\/(inbox|chat)\/?$/i.test(pathname);
  const isChatting = CHAT && CHATTING_STATES.includes(featureState);
  const hasChatHeader = isChatting && /^\/chat(\/contacts|\/conversation\/[^/]+)?\/?$/i.test(pathname);
  return (
    <>
      {hasEventsHeader && <EventsHeader />}
      {/^\/shorex\/?$/i.test(pathname) && <ShorexDateHeader />}
      {hasMessagesTabs && <MessagesTabs />}
      {accountTab >= 0 && <AccountTabs current={accountTab} />}
      {hasChatHeader && <ChatHeader />}
    </>
  );
}
