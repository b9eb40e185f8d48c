/*
 * Keeps the chosen destination in local state and hands it to `openNativeSettings` only when the
 * first button is clicked. The second button dispatches to the store and ignores the choice.
 */
import { useState } from "react";
import { useDispatch } from "react-redux";
import { NATIVE_SETTINGS_OPTION, type NativeSettingsOption, openNativeSettings } from "#native/openNativeSettings";
import { appUpdateActions } from "#state/slices/modals";
import { H3 } from "#ui/text/Typography";
import { DebugSelect } from "../testHooks/DebugSelect";
import { DebugButton, DebugButtonRow } from "../testHooks/panelParts";

/** Buttons for testing the links to the phone's settings and the app update alert. */
export function NativeSettingsPanel() {
  const dispatch = useDispatch();
  // Undefined until the tester picks an entry. The button isn't disabled meanwhile, so
  // `openNativeSettings` must accept undefined.
  const [option, setOption] = useState<NativeSettingsOption>();
  return (
    <>
      <H3 margin="0">Native Settings</H3>
      <DebugSelect
        label="Set Phone Destination"
        noneLabel="None"
        value={option}
        options={Object.keys(NATIVE_SETTINGS_OPTION)}
        onChoose={(chosen) => setOption(chosen as NativeSettingsOption)}
      />
      <DebugButtonRow>
        <DebugButton onClick={() => openNativeSettings(option)}>Open Phone Settings</DebugButton>
        <DebugButton onClick={() => dispatch(appUpdateActions.showAlert())}>Trigger app update alert</DebugButton>
      </DebugButtonRow>
    </>
  );
}
