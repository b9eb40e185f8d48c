import { useSelector } from "react-redux";
import { matchPath, useLocation } from "react-router";
import { AccountTabs } from "#features/identity/components/AccountTabs";
import { MessagesTabs } from "#features/messaging/components/MessagesTabs";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { lazyScreen } from "#ui/navigation/lazyScreen";

const EventsHeader = lazyScreen(() => import("#features/events/components/EventsHeader"), "EventsHeader", true);
const ShorexDateHeader = lazyScreen(
  () => import("#features/excursions-spa/excursions/components/ShorexDateHeader"),
  "ShorexDateHeader",
  true,
);
const ChatHeader = lazyScreen(() => import("#features/messaging/components/ChatHeader"), "ChatHeader", true);

/** With the planner they have a choice of the day of their own. */
const CLASSIC_EVENTS_PATHS = /^\/(events|itinerary|hours)\/?$/;

const CONTENT_ACCOUNT_TABS = ["account_profile", "account_statement", "account_bookings"];

/** Tabs and date selectors of particular screens: they stay above the scrolling content. */
export function SubHeaders() {
  const { pathname } = useLocation();
  const { DAILY_PLANNER, WALLET, INBOX, CHAT } = useSelector(selectFeatureFlags);
  const featureState = useSelector(selectUserFeatureState);
  const isBelow = (pattern: string) => matchPath(`${pattern}/*`, pathname);

  const accountTabs = ["profile", "statement", "bookings", ...(WALLET ? ["wallet"] : [])];
  const accountTab = Math.max(
    accountTabs.findIndex((tab) => isBelow(`/account/${tab}`)),
    CONTENT_ACCOUNT_TABS.findIndex((tab) => isBelow(`/pages/:root/${tab}`)),
  );
  const hasMessagesTabs = INBOX && /^(\/pages\/[^/]+)?\/(inbox|chat)\/?$/i.test(pathname);
  const isChatting = CHAT && (featureState === "ON_SHIP_AUTH" || featureState === "OFF_SHIP_AUTH");
  const hasChatHeader = isChatting && /^\/chat(\/contacts|\/conversation\/[^/]+)?\/?$/i.test(pathname);
  return (
    <>
      {!DAILY_PLANNER && CLASSIC_EVENTS_PATHS.test(pathname) && <EventsHeader />}
      {/^\/shorex\/?$/.test(pathname) && <ShorexDateHeader />}
      {hasMessagesTabs && <MessagesTabs />}
      {accountTab >= 0 && <AccountTabs current={accountTab} />}
      {hasChatHeader && <ChatHeader />}
    </>
  );
}
