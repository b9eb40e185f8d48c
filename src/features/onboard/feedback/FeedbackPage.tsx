import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { fetchAnchorPageAction } from "#state/actions/content";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { selectFeedbackSuccess } from "../selectors";
import { feedbackReset } from "./actions";
import { FeedbackForm } from "./FeedbackForm";
import { FeedbackThanksPage } from "./FeedbackThanksPage";

/** Page where guests on board can send feedback. */
export function FeedbackPage() {
  const dispatch = useDispatch();
  const featureState = useFeatureState();
  const isFeedbackSent = useSelector(selectFeedbackSuccess);
  useRefreshOnMountAndPull(
    useCallback(() => {
      dispatch(fetchAnchorPageAction(brandAssetFolder, "feedback"));
      dispatch(feedbackReset());
    }, [dispatch]),
    "onRefresh",
  );
  switch (featureState) {
    case "OFF_SHIP_AUTH":
    case "PRE_BOARDING":
      return <WifiConnectInstructions />;
    case "ON_SHIP_NO_MATCH":
      return <AddBookingModal />;
    case "ON_SHIP_UNAUTH":
      return <RedirectModal />;
    case "NO_NETWORK_AUTH":
    case "ON_SHIP_AUTH":
      return isFeedbackSent ? <FeedbackThanksPage /> : <FeedbackForm />;
    default:
      return <AnchorPage pageRoot={brandAssetFolder} pageId="feedback" />;
  }
}
