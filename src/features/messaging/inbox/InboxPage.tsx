import { DateTime } from "luxon";
import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { toTitleCase } from "#core/text";
import { fetchAnchorPageAction } from "#state/actions/content";
import { inboxActions } from "#state/actions/inbox";
import { selectInboxDisplayMessages } from "#state/selectors/onboard";
import { selectShipDateTime } from "#state/selectors/ship";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { MessagesPage } from "../MessagesPage";
import { EmptyInboxView } from "./EmptyInboxView";
import { InboxMessageList } from "./InboxMessageList";
import { groupMessagesByDay } from "./inboxMessages";
import { NotificationsDisabledBanner } from "./NotificationsDisabledBanner";

const { fetchMessages } = inboxActions.messagesActions;
const MARKETING_PAGE_ID = "inbox_marketing_page";

/** Page with the cruise line's messages. If the inbox isn't available yet, the page explains why. */
export function InboxPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const featureState = useFeatureState();
  usePageTitle(formatMessage(appMessages.inbox));
  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new messages may have arrived while the app was offline
  const refresh = useCallback(() => {
    dispatch(fetchMessages());
    dispatch(fetchAnchorPageAction(brandAssetFolder, MARKETING_PAGE_ID));
  }, [dispatch, isOffline]);
  useRefreshOnMountAndPull(refresh);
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
      return <AnchorPage pageId={MARKETING_PAGE_ID} pageRoot={brandAssetFolder} />;
  }
}

function Inbox() {
  const { formatMessage } = useIntl();
  const messages = useSelector(selectInboxDisplayMessages);
  const now = useSelector(selectShipDateTime) ?? DateTime.utc();
  const isFetchingMessages = useIsWaitingFor([fetchMessages.type]);
  const days = groupMessagesByDay(messages, now, formatMessage(appMessages.today));
  // The inbox counts as empty if it contains only survey invitations.
  const isInboxEmpty = !days.some(([, dayMessages]) => dayMessages.some(({ shorex }) => !shorex));
  return (
    <MessagesPage>
      <HiddenPageHeading>{toTitleCase(formatMessage(appMessages.inbox))}</HiddenPageHeading>
      {isInboxEmpty && isFetchingMessages && <LoadingOverlay display />}
      {isInboxEmpty && !isFetchingMessages && <EmptyInboxView />}
      {!isInboxEmpty && (
        <PageColumn>
          <NotificationsDisabledBanner />
          <InboxMessageList days={days} />
        </PageColumn>
      )}
    </MessagesPage>
  );
}
