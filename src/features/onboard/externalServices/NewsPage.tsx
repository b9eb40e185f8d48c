import { Navigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** News page. On board, it redirects to the press reader. */
export function NewsPage() {
  const { formatMessage } = useIntl();
  return (
    <ShipNetworkPage
      pageId="news"
      title={formatMessage(appMessages.news)}
      wifiHelpFor={["OFF_SHIP_AUTH", "NO_NETWORK_AUTH"]}
    >
      <Navigate to="/pressreader" replace />
    </ShipNetworkPage>
  );
}
