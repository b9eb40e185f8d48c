import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { WAITING_FOR } from "#core/waitingFor";
import { getNetworkApi } from "#net/NetworkApi";
import { appStart, resetState } from "#state/actions/app";
import { startRefreshShipTime } from "#state/actions/ship";
import { selectNetworkState, selectWaiting } from "#state/selectors/app";
import { selectShipCode, selectShipDateTime } from "#state/selectors/ship";
import { useToggle } from "#ui/hooks/useToggle";
import { Divider } from "#ui/layout/boxes";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { LabelValue } from "#ui/text/LabelValue";
import { Body2 } from "#ui/text/Typography";
import { DebugToggleControl } from "./DebugToggleControl";
import { networkTestHooks } from "./networkTestHooks";
import { DebugButton, SwitchList } from "./panelParts";

declare global {
  interface Window {
    /** Which networks a tester has left on; both until said otherwise. They stay as they are until the page reloads. */
    shipNetworkOn?: boolean;
    cloudNetworkOn?: boolean;
  }
}

const { enableShipNetwork, disableShipNetwork, enableCloudNetwork, disableCloudNetwork } = networkTestHooks;

/** Takes the app's networks away and gives them back. */
export function NetworkDebugPanel() {
  const dispatch = useDispatch();
  const isRefreshingShipTime = useSelector(selectWaiting).includes(WAITING_FOR.SHIPTIME_REFRESH);
  const { shipNetworkApiRoot, cloudNetworkApiRoot, restartNetworkCheck } = getNetworkApi();
  const [isShipOn, setIsShipOn] = useState(window.shipNetworkOn ?? true);
  const [isCloudOn, setIsCloudOn] = useState(window.cloudNetworkOn ?? true);
  const [isOffline, setIsOffline] = useState(!isShipOn && !isCloudOn);
  const [isPrecruiseRunning, togglePrecruise] = useToggle({ initial: false });
  /** What comes back with the end of "offline". */
  const networksBeforeOfflineRef = useRef({ ship: isShipOn || isOffline, cloud: isCloudOn || isOffline });

  useEffect(() => {
    window.shipNetworkOn = isShipOn;
    void (isShipOn ? enableShipNetwork() : disableShipNetwork());
  }, [isShipOn]);
  useEffect(() => {
    window.cloudNetworkOn = isCloudOn;
    void (isCloudOn ? enableCloudNetwork() : disableCloudNetwork());
  }, [isCloudOn]);

  const setOfflineMode = (isOn: boolean) => {
    setIsOffline(isOn);
    if (isOn) networksBeforeOfflineRef.current = { ship: isShipOn, cloud: isCloudOn };
    setIsShipOn(!isOn && networksBeforeOfflineRef.current.ship);
    setIsCloudOn(!isOn && networksBeforeOfflineRef.current.cloud);
  };
  const setUpPrecruise = () => {
    togglePrecruise();
    setIsOffline(false);
    setIsShipOn(false);
    setIsCloudOn(true);
    // Once the networks are switched
    setTimeout(() => {
      dispatch(resetState());
      dispatch(appStart());
      void restartNetworkCheck();
      dispatch(startRefreshShipTime());
      togglePrecruise();
    });
  };
  const networkSwitches = [
    { label: "Offline (all networks disabled)", isOn: isOffline, change: setOfflineMode, disabled: false },
    { label: "Ship network", isOn: isShipOn, change: setIsShipOn, disabled: isOffline },
    { label: "Cloud network", isOn: isCloudOn, change: setIsCloudOn, disabled: isOffline },
  ];
  return (
    <>
      <LoadingOverlay display={isRefreshingShipTime} />
      <div>
        <LabelValue label="Network" value={useSelector(selectNetworkState)} />
        <LabelValue label="Ship" value={useSelector(selectShipCode) ?? "null"} />
        <LabelValue label="ServerTime" value={useSelector(selectShipDateTime)?.toISO() ?? "null"} />
      </div>
      <DebugButton onClick={restartNetworkCheck}>Check Network</DebugButton>
      <div>
        <LabelValue label="Ship API Root" value={shipNetworkApiRoot} />
        <LabelValue label="Cloud API Root" value={cloudNetworkApiRoot} />
      </div>
      <SwitchList>
        {networkSwitches.map(({ label, isOn, change, disabled }) => (
          <li key={label}>
            <LabelValue
              label={label}
              value={
                <DebugToggleControl
                  control={{ "aria-label": label, checked: isOn, disabled }}
                  controlLabel={{ label: isOn ? "ENABLED" : "DISABLED" }}
                  onChange={change}
                />
              }
            />
          </li>
        ))}
      </SwitchList>
      <Divider />
      <Body2>Set up precruise: force network to cloud, then app reset and app start</Body2>
      <DebugButton disabled={isPrecruiseRunning || isRefreshingShipTime} onClick={setUpPrecruise}>
        Precruise
      </DebugButton>
    </>
  );
}
