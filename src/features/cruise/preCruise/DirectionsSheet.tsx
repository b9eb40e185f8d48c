import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { copyText } from "#native/clipboard";
import type { DirectionsApp, DirectionsAppType } from "#native/directions";
import { CarIcon } from "#ui/icons/CarIcon";
import { CopyIcon } from "#ui/icons/CopyIcon";
import { ExternalLinkIcon } from "#ui/icons/ExternalLinkIcon";
import { MapIcon } from "#ui/icons/MapIcon";
import { ListRow } from "#ui/lists/ListRow";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { Body1 } from "#ui/text/Typography";

interface Props {
  isOpen: boolean;
  onClose: () => void;
  availableApps: readonly DirectionsApp[];
  isLoading: boolean;
  /** Port and pier. */
  location: string;
  onAppSelect: (app: DirectionsAppType) => Promise<void>;
}

const DIRECTIONS_APP_LABEL_KEYS = {
  google_maps: appMessages.directionsOpenGoogleMaps,
  apple_maps: appMessages.directionsOpenAppleMaps,
  lyft: appMessages.directionsOpenLyft,
  uber: appMessages.directionsOpenUber,
};
const DIRECTIONS_APP_ICONS = { google_maps: MapIcon, apple_maps: MapIcon, lyft: CarIcon, uber: CarIcon };

const openMapInBrowser = (location: string) =>
  window.open(`https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(location)}`, "_blank");

/** Drawer with the navigation apps that can show directions to the pier. */
export function DirectionsSheet({ isOpen, onClose, availableApps, isLoading, location, onAppSelect }: Props) {
  const { formatMessage } = useIntl();
  const handleAppSelect = async (app: DirectionsAppType) => {
    try {
      await onAppSelect(app);
      onClose();
    } catch (error) {
      console.error("Error opening app:", error);
    }
  };
  const copyLocation = async () => {
    await copyText(location).catch((error) => console.error("Error copying address:", error));
    onClose();
  };
  return (
    <BottomDrawer
      isOpen={isOpen}
      onCloseHandler={onClose}
      drawerTitle={formatMessage(appMessages.directionsModalTitle)}
    >
      <DragHandle />
      {isLoading ? (
        <Body1>{formatMessage(appMessages.loading)}</Body1>
      ) : (
        <>
          {availableApps.map(({ type }) => {
            const Icon = DIRECTIONS_APP_ICONS[type];
            return (
              <ListRow
                key={type}
                icon={<Icon width="28" height="28" />}
                title={formatMessage(DIRECTIONS_APP_LABEL_KEYS[type])}
                onClick={() => handleAppSelect(type)}
              />
            );
          })}
          {location && (
            <>
              <ListRow
                icon={<ExternalLinkIcon width="28" height="28" />}
                title={formatMessage(appMessages.directionsOpenExternalBrowser)}
                onClick={() => {
                  openMapInBrowser(location);
                  onClose();
                }}
              />
              <ListRow
                icon={<CopyIcon width="28" height="28" />}
                title={formatMessage(appMessages.directionsCopyAddress)}
                onClick={copyLocation}
              />
            </>
          )}
        </>
      )}
    </BottomDrawer>
  );
}

const DragHandle = styled.div({
  position: "absolute",
  top: "0.75rem",
  left: "calc(50% - 20px)",
  width: "40px",
  height: "5px",
  borderRadius: "3px",
  background: brandTheme.dividerColor,
});
