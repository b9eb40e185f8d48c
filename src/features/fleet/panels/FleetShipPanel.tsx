import styled from "@emotion/styled";
import { shipImages } from "#brand/images/shipImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FleetShipStatus, ShipData } from "#state/types/ship";
import { DiamondLine } from "#ui/icons/DiamondLine";
import { LengthIcon } from "#ui/icons/LengthIcon";
import { TotalGuestsIcon } from "#ui/icons/TotalGuestsIcon";
import { WidthIcon } from "#ui/icons/WidthIcon";
import { H1 } from "#ui/text/Typography";
import { BoxedPanel } from "./BoxedPanel";
import { CoordinatesText } from "./CoordinatesText";
import { FleetPortInfoCard } from "./FleetPortInfoCard";
import { PanelPicture } from "./PanelPicture";
import { portDescriptions } from "./portDescriptions";
import { StatTile } from "./StatTile";

interface Props {
  fleetData: readonly FleetShipStatus[];
  shipData: Record<string, ShipData>;
  selectedShip: { shipCode: string };
}

const addPortDescription = <Port extends { id?: string }>(port: Port) => ({
  ...port,
  description: portDescriptions.X[port.id ?? ""]?.description,
});

export function FleetShipPanel({ fleetData, shipData, selectedShip }: Props) {
  const { formatMessage } = useIntl();
  const ship = fleetData.find(({ shipCode }) => shipCode === selectedShip.shipCode);
  if (!ship) return null;
  const { suites, length, beam } = shipData[ship.shipCode] ?? {};
  return (
    <>
      <PanelPicture src={shipImages[ship.shipCode]} alt={ship.shipName} />
      <BoxedPanel>
        <H1 margin="0">{ship.shipName}</H1>
        <DiamondLine />
        <Stats>
          {!!suites && (
            <StatTile Icon={TotalGuestsIcon} value={suites} label={formatMessage(appMessages.suitesOrGuests)} />
          )}
          {!!length && <StatTile Icon={LengthIcon} value={length} label={formatMessage(appMessages.length)} />}
          {!!beam && <StatTile Icon={WidthIcon} value={beam} label={formatMessage(appMessages.width)} />}
        </Stats>
        <CoordinatesText lat={ship.latitude} long={ship.longitude} />
      </BoxedPanel>
      <FleetPortInfoCard
        port={addPortDescription(ship.departurePort)}
        title={formatMessage(appMessages.departureTitle)}
        timeLabel={formatMessage(appMessages.departLabel)}
      />
      <FleetPortInfoCard
        port={addPortDescription(ship.arrivalPort)}
        title={formatMessage(appMessages.arrivalTitle)}
        timeLabel={formatMessage(appMessages.arrivalLabel)}
      />
    </>
  );
}

const Stats = styled.div({ display: "flex", flexWrap: "wrap", justifyContent: "center", gap: "0.5rem" });
