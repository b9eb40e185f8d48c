import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { routerReplace } from "#state/actions/router";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectUnreadInboxCount } from "#state/selectors/onboard";
import { HeaderTabBar } from "#ui/navigation/HeaderTabBar";

/** Tabs for the inbox (messages from the cruise line) and the chat with other guests. */
export function MessagesTabs() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const { CHAT } = useSelector(selectFeatureFlags);
  const unreadMessages = useSelector(selectUnreadInboxCount);
  const unreadChatCount = useSelector(selectTotalUnreadChatCount);
  const tabs = [
    { id: "inbox", label: formatMessage(appMessages.inbox), count: unreadMessages },
    ...(CHAT ? [{ id: "chat", label: formatMessage(appMessages.chat), count: unreadChatCount }] : []),
  ];
  const options = tabs.map(({ id, label, count }, index) => {
    const labelParts = [label, formatMessage(appMessages.unreadMessages, { count })].map((text) => toTitleCase(text));
    const tabProps = { id, tab: label, "aria-label": labelParts.join(","), title: labelParts.join(", ") };
    return { index, tabProps, badgeProps: { badgeContent: count } };
  });
  return (
    <HeaderTabBar
      current={/\/chat\b/i.test(pathname) ? 1 : 0}
      options={options}
      toggle={(index) => dispatch(routerReplace(`/${tabs[index]?.id}`))}
    />
  );
}
