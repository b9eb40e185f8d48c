import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { routerPush } from "#state/actions/router";
import { selectFeatureFlags } from "#state/selectors/app";
import { HeaderTabBar } from "#ui/navigation/HeaderTabBar";

/** Tabs for the pages of the guest's account. */
export function AccountTabs({ current }: { current: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const { WALLET } = useSelector(selectFeatureFlags);
  const tabs = [
    { id: "profile", label: appMessages.profile },
    { id: "statement", label: appMessages.account },
    { id: "bookings", label: appMessages.bookings },
    ...(WALLET ? [{ id: "wallet", label: appMessages.wallet }] : []),
  ];
  const openTab = (index: number) => {
    const path = `/account/${tabs[index]?.id}`;
    if (path !== pathname) dispatch(routerPush(path));
  };
  const options = tabs.map(({ id, label }, index) => ({ index, tabProps: { id, tab: formatMessage(label) } }));
  return <HeaderTabBar current={current} options={options} toggle={openTab} />;
}
