import { memo } from "react";
import { CartDrawer } from "#features/commerce/CartDrawer";
import { DebugWidget } from "#features/diagnostics/DebugWidget";
import "#features/diagnostics/networkHooks";
import { GuidedFeatureModal } from "#features/onboard/GuidedFeatureModal";
import { SideMenu } from "#ui/navigation/SideMenu";
import { ForcedLogoutDialog } from "./ForcedLogoutDialog";
import { GlobalAlertModal } from "./GlobalAlertModal";
import { SignOutCover } from "./SignOutCover";
import { UpdateRequiredModal } from "./UpdateRequiredModal";
import { WifiHelpContent } from "./WifiHelpContent";

export interface FrameOverlaysProps {
  isMenuOpen: boolean;
  /** Without an argument it closes the side menu. */
  setIsMenuOpen: (isOpen?: boolean) => void;
}

/** What may lie over any page. */
export const FrameOverlays = memo(({ isMenuOpen, setIsMenuOpen }: FrameOverlaysProps) => (
  <>
    <SideMenu isOpen={isMenuOpen} setIsMenuOpen={setIsMenuOpen} />
    <WifiHelpContent />
    <ForcedLogoutDialog />
    <UpdateRequiredModal />
    <GlobalAlertModal />
    <GuidedFeatureModal />
    <CartDrawer />
    <SignOutCover />
    <DebugWidget />
  </>
));
