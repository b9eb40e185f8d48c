import { memo } from "react";
import { CartDrawer } from "#features/commerce/cart/CartDrawer";
import { DebugWidget } from "#features/diagnostics/widget/DebugWidget";
import "#features/diagnostics/testHooks/networkTestHooks";
import { GuidedFeatureModal } from "#features/onboard/guidedFeatures/GuidedFeatureModal";
import { ForcedLogoutDialog } from "./ForcedLogoutDialog";
import { GlobalAlertModal } from "./GlobalAlertModal";
import { SignOutOverlay } from "./SignOutOverlay";
import { SideMenu } from "./sideMenu/SideMenu";
import { UpdateRequiredModal } from "./UpdateRequiredModal";
import { WifiHelpContent } from "./WifiHelpContent";

export interface FrameOverlaysProps {
  isMenuOpen: boolean;
  setIsMenuOpen: (isOpen: boolean) => void;
}

/** Dialogs and menus that can open on top of any page. */
export const FrameOverlays = memo(({ isMenuOpen, setIsMenuOpen }: FrameOverlaysProps) => (
  <>
    <SideMenu isOpen={isMenuOpen} setIsMenuOpen={setIsMenuOpen} />
    <WifiHelpContent />
    <ForcedLogoutDialog />
    <UpdateRequiredModal />
    <GlobalAlertModal />
    <GuidedFeatureModal />
    <CartDrawer />
    <SignOutOverlay />
    <DebugWidget />
  </>
));
