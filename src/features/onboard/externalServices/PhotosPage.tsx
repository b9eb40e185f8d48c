import { useSelector } from "react-redux";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { settings } from "#core/settings";
import { selectAuthToken } from "#state/selectors/account";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { ExternalRedirect } from "./ExternalRedirect";
import { useRefreshAnchorPage } from "./useRefreshAnchorPage";

const PAGE_ID = "photos";

/** Opens the ship's photo website. The token signs the guest in there. */
export function PhotosPage() {
  useRefreshAnchorPage(PAGE_ID);
  const featureState = useFeatureState();
  const token = encodeURIComponent(useSelector(selectAuthToken) ?? "");
  switch (featureState) {
    case "ON_SHIP_AUTH":
      return (
        <ExternalRedirect
          address={`https://${settings.PHOTO_SITE_HOST}/account/HelmsightHandoff?appToken=${token}`}
          target="_blank"
        />
      );
    case "ON_SHIP_NO_MATCH":
      return <AddBookingModal />;
    case "PRE_BOARDING":
    case "OFF_SHIP_AUTH":
    case "NO_NETWORK_AUTH":
      return <WifiConnectInstructions />;
    case "ON_SHIP_UNAUTH":
      return <RedirectModal />;
    default:
      return <AnchorPage pageRoot={brandAssetFolder} pageId={PAGE_ID} />;
  }
}
