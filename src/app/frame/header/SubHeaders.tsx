import { useSelector } from "react-redux";
import { matchPath, useLocation } from "react-router";
import { EventsHeader } from "#features/events/routes";
import { AccountTabs } from "#features/identity/components/AccountTabs";
import { selectFeatureFlags } from "#state/selectors/app";

/** With the planner they have a choice of the day of their own. */
const CLASSIC_EVENTS_PATHS = ["/events", "/itinerary", "/hours"];

const CONTENT_ACCOUNT_TABS = ["account_profile", "account_statement", "account_bookings"];

/** Tabs and date selectors of particular screens: they stay above the scrolling content. */
export function SubHeaders() {
  const { pathname } = useLocation();
  const { DAILY_PLANNER, WALLET } = useSelector(selectFeatureFlags);
  const isBelow = (pattern: string) => matchPath(`${pattern}/*`, pathname);

  if (!DAILY_PLANNER && CLASSIC_EVENTS_PATHS.includes(pathname)) return <EventsHeader />;

  const accountTabs = ["profile", "statement", "bookings", ...(WALLET ? ["wallet"] : [])];
  const accountTab = Math.max(
    accountTabs.findIndex((tab) => isBelow(`/account/${tab}`)),
    CONTENT_ACCOUNT_TABS.findIndex((tab) => isBelow(`/pages/:root/${tab}`)),
  );
  return accountTab >= 0 && <AccountTabs current={accountTab} />;
}
