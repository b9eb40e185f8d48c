/*
 * Shows two values for each known flag: the default, evaluated from the flags bundled with the
 * app, and the current one from the store. A switch dispatches its change to the store, and the
 * panel then renders again with the new value. The reset button dispatches a refresh of the flags.
 * The table of ships at the end does its own evaluation and takes nothing from this component.
 */
import { useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { BUILT_IN_FEATURE_FLAGS } from "#core/featureFlags/builtInFeatureFlags";
import { evaluateFeatureFlags } from "#core/featureFlags/evaluateFeatureFlags";
import { DEVELOPER_FEATURE_FLAGS, type FeatureFlagKey, PUBLIC_FEATURE_FLAGS } from "#core/featureFlags/featureFlagKeys";
import { FLEET_CODE } from "#core/settings";
import { refreshFeatureFlags, updateFeatureFlag } from "#state/actions/featureFlags";
import { selectRoles } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";
import { LabelValue } from "#ui/text/LabelValue";
import { Body2, H3 } from "#ui/text/Typography";
import { DebugToggleControl } from "../testHooks/DebugToggleControl";
import { DebugButton, SwitchList } from "../testHooks/panelParts";
import { FeatureFlagsByShipTable } from "./FeatureFlagsByShipTable";
import { getFlagStatus } from "./flagStatus";

/**
 * The lists come from the known keys and not from the flags in the store, so a flag that the store
 * lacks still gets a row. `Object.keys` returns plain strings, hence the casts. The titles serve
 * as React keys and must differ.
 */
const FLAG_GROUPS = [
  { title: "Public/General Flags", keys: Object.keys(PUBLIC_FEATURE_FLAGS) as FeatureFlagKey[] },
  { title: "Internal Developer Flags", keys: Object.keys(DEVELOPER_FEATURE_FLAGS) as FeatureFlagKey[] },
];

/** Switches for the feature flags. The changes last until the app evaluates its flags again. */
export function FeatureFlagsPanel() {
  const dispatch = useDispatch();
  // A key that is absent here shows "MISSING" with its switch off, while a key that is present but
  // false shows "DISABLED".
  const flags = useSelector(selectFeatureFlags);
  const roles = useSelector(selectRoles);
  const shipCode = useSelector(selectShipCode);
  // Uses the current ship and roles, so that the defaults are those for this user. The other two
  // inputs are module constants, which is why the dependencies leave them out.
  const defaultFlags = useMemo(
    () => evaluateFeatureFlags({ featureFlags: BUILT_IN_FEATURE_FLAGS, fleetID: FLEET_CODE, shipCode, roles }),
    [shipCode, roles],
  );
  // For a flag that is on by default but off in the store, the label ends in "(Default: On)" and
  // the switch reads "DISABLED". Only two labels are replaced for the default, so a flag without
  // one reads "(Default: MISSING)".
  return (
    <>
      <div>
        <LabelValue label="FEATURE_FLAG" value="Name of the feature flag" />
        <LabelValue
          label="Default Value"
          value="The default value is pulled from the bundled featureFlag.json file, these are the defaults applied to the app before the remote featureFlag.json file is fetched from the content server."
        />
        <LabelValue
          label="Status"
          value="The [ENABLED|DISABLED] status of a feature flag. If the status is 'MISSING' this indicates the flag is availible as a default in the app but is likely missing in the remote file."
        />
      </div>
      {FLAG_GROUPS.map(({ title, keys }) => (
        <section key={title}>
          <H3>{title}</H3>
          <SwitchList>
            {keys.map((key) => (
              <li key={key}>
                <LabelValue
                  label={`${key} (Default: ${getFlagStatus(defaultFlags, key, { enabled: "On", disabled: "Off" })})`}
                  value={
                    <DebugToggleControl
                      control={{ "aria-label": key, checked: !!flags[key] }}
                      controlLabel={{ label: getFlagStatus(flags, key) }}
                      onChange={(isOn) => dispatch(updateFeatureFlag(key, isOn))}
                    />
                  }
                />
              </li>
            ))}
          </SwitchList>
        </section>
      ))}
      <DebugButton onClick={() => dispatch(refreshFeatureFlags())}>Reset Flags</DebugButton>
      <Body2>Flags refreshed from network</Body2>
      <FeatureFlagsByShipTable />
    </>
  );
}
