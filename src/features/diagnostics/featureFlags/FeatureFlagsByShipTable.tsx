/*
 * Draws a grid with a row for each ship and a column for each raw feature flag. The raw flags come
 * from the store and are evaluated here anew for each ship, so the table doesn't depend on the
 * ship the app is on. The order of the columns is that of the raw flags, in the header and in the
 * rows alike.
 */
import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { evaluateFeatureFlags } from "#core/featureFlags/evaluateFeatureFlags";
import { selectRawFeatureFlags } from "#state/selectors/app";
import { Divider } from "#ui/layout/boxes";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { Body2, H3 } from "#ui/text/Typography";
import { HorizontalOverflow } from "../testHooks/panelParts";
import { SHIP_CODES_BY_FLEET } from "./shipCodes";

export function FeatureFlagsByShipTable() {
  const rawFlags = useSelector(selectRawFeatureFlags);
  // The role is fixed, so the tester's own roles don't affect the table. A key that the evaluation
  // leaves out reads as undefined, and its cell shows "OFF".
  const getShipFlags = (fleetID: string, shipCode: string): Readonly<Record<string, boolean | undefined>> =>
    evaluateFeatureFlags({ featureFlags: rawFlags, fleetID, shipCode, roles: ["GUEST"] });
  return (
    <>
      <Divider />
      <H3 margin="0">Feature Flags By Ship</H3>
      <Body2>Status of flags for a GUEST on each ship</Body2>
      <ScrollBox>
        <BorderedTable>
          <thead>
            <tr>
              <th scope="col">Ship</th>
              {rawFlags.map(({ key, name }) => (
                <th scope="col" key={key}>
                  {name}
                </th>
              ))}
            </tr>
          </thead>
          {Object.entries(SHIP_CODES_BY_FLEET).map(([fleet, ships]) => (
            <tbody key={fleet}>
              {ships.map((ship) => {
                // Evaluated once for the row, then read by key for its cells.
                const flags = getShipFlags(fleet, ship);
                return (
                  <tr key={ship}>
                    <th scope="row">{ship}</th>
                    {rawFlags.map(({ key }) => (
                      <StatusCell key={key} data-on={flags[key]}>
                        {flags[key] ? "ON" : "OFF"}
                      </StatusCell>
                    ))}
                  </tr>
                );
              })}
            </tbody>
          ))}
        </BorderedTable>
      </ScrollBox>
    </>
  );
}

/**
 * The limited height keeps a long list of ships inside the box. The header cells stick to its top
 * and need a solid background, or the rows would show through them while scrolling.
 */
const ScrollBox = styled(HorizontalOverflow)({
  width: "100%",
  minHeight: "300px",
  maxHeight: "50vh",
  "& thead th": { position: "sticky", top: 0, background: "white" },
});

/**
 * React writes `true` as the attribute value "true" and omits the attribute for undefined. A cell
 * is therefore green only for a flag that is on, and red for false or undefined.
 */
const StatusCell = styled.td({ color: "#b00020", "&[data-on=true]": { color: "#11691a" } });
