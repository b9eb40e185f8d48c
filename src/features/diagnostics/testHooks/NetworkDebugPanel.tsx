/*
 * Simulates network loss for testing and shows the current network, ship and server time. The
 * tester's choice per network is kept apart from the offline switch, and the effective state of
 * each network is derived from both. Effects pass that state to the network test hooks and copy it
 * to window, from which the panel restores its switches when it mounts again. The precruise button
 * sets the switches to cloud only and then restarts the app state.
 */
import { useEffect, useState } from "react";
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
    /** State of this panel's network switches. `undefined` means on. Reloading the page resets both switches. */
    shipNetworkOn?: boolean;
    cloudNetworkOn?: boolean;
  }
}

const { enableShipNetwork, disableShipNetwork, enableCloudNetwork, disableCloudNetwork } = networkTestHooks;

/** Switches that simulate losing the connection to the ship's network or to the cloud. */
export function NetworkDebugPanel() {
  const dispatch = useDispatch();
  const isRefreshingShipTime = useSelector(selectWaiting).includes(WAITING_FOR.SHIPTIME_REFRESH);
  const { shipNetworkApiRoot, cloudNetworkApiRoot, restartNetworkCheck } = getNetworkApi();
  // Compares with false because undefined means on. Offline is therefore restored only if both
  // networks were switched off.
  const [isOffline, setIsOffline] = useState(window.shipNetworkOn === false && window.cloudNetworkOn === false);
  // Remember the tester's setting for each network so that it is restored when "Offline" is switched off.
  const [isShipChosen, setIsShipChosen] = useState(isOffline || window.shipNetworkOn !== false);
  // When the panel mounts offline, the window flags no longer tell what was chosen, so both
  // choices start as on. With only the ship flag false, the result is ship off, cloud on and
  // offline off.
  const [isCloudChosen, setIsCloudChosen] = useState(isOffline || window.cloudNetworkOn !== false);
  // Offline overrides the choice without changing it: a ship choice of on gives off while offline
  // and on again afterwards.
  const isShipOn = isShipChosen && !isOffline;
  const isCloudOn = isCloudChosen && !isOffline;
  const [isPrecruiseRunning, togglePrecruise] = useToggle({ initial: false });

  // Also runs on mount, so the hooks are brought in line with the restored switches. It depends on
  // the derived value, so changes that leave the ship network as it was do not call the hooks
  // again.
  useEffect(() => {
    window.shipNetworkOn = isShipOn;
    void (isShipOn ? enableShipNetwork() : disableShipNetwork());
  }, [isShipOn]);
  useEffect(() => {
    window.cloudNetworkOn = isCloudOn;
    void (isCloudOn ? enableCloudNetwork() : disableCloudNetwork());
  }, [isCloudOn]);

  // Offline has to be cleared as well, or it would keep the cloud network off despite the choice.
  // The two toggle calls form a pair that marks the start and end of the run.
  const setUpPrecruise = () => {
    togglePrecruise();
    setIsOffline(false);
    setIsShipChosen(false);
    setIsCloudChosen(true);
    // Wait a tick so that the effects above switch the networks first.
    setTimeout(() => {
      // The reset comes before the app start so that the start works on cleared state; the network
      // check and ship time refresh follow.
      dispatch(resetState());
      dispatch(appStart());
      void restartNetworkCheck();
      dispatch(startRefreshShipTime());
      togglePrecruise();
    });
  };
  // The switches show the effective state but change the stored choice. The ship and cloud
  // switches are disabled while offline, when a change would have no visible effect.
  const networkSwitches = [
    { label: "Offline (all networks disabled)", isOn: isOffline, change: setIsOffline, disabled: false },
    { label: "Ship network", isOn: isShipOn, change: setIsShipChosen, disabled: isOffline },
    { label: "Cloud network", isOn: isCloudOn, change: setIsCloudChosen, disabled: isOffline },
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
