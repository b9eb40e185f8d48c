/*
 * Shows a grid of ships against feature flags, with ON or OFF for a guest. The raw flag entries
 * come from the store and supply both the columns and the input of the evaluation. That evaluation
 * runs anew for each ship while rendering, so the grid follows the store and keeps no results.
 * Ships are grouped by fleet, with one table body per fleet.
 */
import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { evaluateFeatureFlags } from "#core/evaluateFeatureFlags";
import { selectRawFeatureFlags } from "#state/selectors/app";
import { Divider } from "#ui/layout/boxes";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { Body2, H3 } from "#ui/text/Typography";
import { HorizontalOverflow } from "../components/panelParts";
import { SHIP_CODES_BY_FLEET } from "../model/shipCodes";

export function FeatureFlagsByShipTable() {
  const entries = useSelector(selectRawFeatureFlags);
  // The role is fixed to GUEST, so the signed-in user's own roles play no part. A flag may be
  // absent from the result, which the cells treat as OFF.
  const statusOn = (fleetID: string, shipCode: string): Readonly<Record<string, boolean | undefined>> =>
    evaluateFeatureFlags({ featureFlags: entries, fleetID, shipCode, roles: ["GUEST"] });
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
              {entries.map(({ key, name }) => (
                <th scope="col" key={key}>
                  {name}
                </th>
              ))}
            </tr>
          </thead>
          {Object.entries(SHIP_CODES_BY_FLEET).map(([fleet, ships]) => (
            <tbody key={fleet}>
              {ships.map((ship) => {
                const flags = statusOn(fleet, ship);
                return (
                  <tr key={ship}>
                    <th scope="row">{ship}</th>
                    {entries.map(({ key }) => (
                      <Status key={key} data-on={flags[key]}>
                        {flags[key] ? "ON" : "OFF"}
                      </Status>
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
 * Both directions scroll inside this box, and the white background keeps rows from showing through
 * the sticky header.
 */
const ScrollBox = styled(HorizontalOverflow)({
  width: "100%",
  minHeight: "300px",
  maxHeight: "50vh",
  "& thead th": { position: "sticky", top: 0, background: "white" },
});

/**
 * Red is the default, so a flag that is false or undefined is red; only data-on="true" turns the
 * cell green.
 */
const Status = styled.td({ color: "#b00020", "&[data-on=true]": { color: "#11691a" } });
