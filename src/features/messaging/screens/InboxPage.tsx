import { DateTime } from "luxon";
import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { toTitleCase } from "#core/text";
import { fetchAnchorPageAction } from "#state/actions/content";
import { inboxActions } from "#state/actions/inbox";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectInboxDisplayMessages } from "#state/selectors/onboard";
import { selectShipDateTime } from "#state/selectors/ship";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefresh } from "#ui/hooks/useRefresh";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { EmptyInboxView } from "../components/EmptyInboxView";
import { InboxMessageList } from "../components/InboxMessageList";
import { MessagesPage } from "../components/MessagesPage";
import { NotificationsDisabledBanner } from "../components/NotificationsDisabledBanner";
import { groupByDay } from "../model/inbox";

const { fetchMessages } = inboxActions.messagesActions;
const MARKETING_PAGE = "inbox_marketing_page";

/** What the operator has written to the guest, or why there is nothing yet. */
export function InboxPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const featureState = useSettledSelector(selectUserFeatureState);
  usePageTitle(formatMessage(appMessages.inbox));
  useRefresh(
    useCallback(() => {
      dispatch(fetchMessages());
      dispatch(fetchAnchorPageAction(brandAssetFolder, MARKETING_PAGE));
    }, [dispatch]),
  );
  switch (featureState) {
    case "ON_SHIP_AUTH":
      return <Inbox />;
    case "OFF_SHIP_AUTH":
      return <WifiConnectInstructions />;
    case "ON_SHIP_NO_MATCH":
      return <AddBookingModal />;
    case "ON_SHIP_UNAUTH":
      return <RedirectModal />;
    default:
      return <AnchorPage pageId={MARKETING_PAGE} pageRoot={brandAssetFolder} />;
  }
}

function Inbox() {
  const { formatMessage } = useIntl();
  const messages = useSelector(selectInboxDisplayMessages);
  const now = useSelector(selectShipDateTime) ?? DateTime.utc();
  const isFetching = useIsWaitingFor([fetchMessages.type]);
  const days = groupByDay(messages, now, formatMessage(appMessages.today));
  // Invitations to surveys alone don't make an inbox.
  const isEmpty = !days.some(([, ofDay]) => ofDay.some(({ shorex }) => !shorex));
  return (
    <MessagesPage>
      <HiddenPageHeading>{toTitleCase(formatMessage(appMessages.inbox))}</HiddenPageHeading>
      {isEmpty && isFetching && <LoadingOverlay display />}
      {isEmpty && !isFetching && <EmptyInboxView />}
      {!isEmpty && (
        <PageColumn>
          <NotificationsDisabledBanner />
          <InboxMessageList days={days} />
        </PageColumn>
      )}
    </MessagesPage>
  );
}
