import styled from "@emotion/styled";
import { useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { useIntl } from "#brand/useIntl";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import type { FleetShipStatus, SpeciesRecord, VoyageBulletin, VoyageRecord } from "#state/types/ship";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { hideScrollbar } from "#ui/styles/hideScrollbar";
import { Body1, Body2, H5 } from "#ui/text/Typography";
import { fetchShipVoyageData, loadVoyageEntries, selectVoyageRequest as selectVoyageRequestAction } from "../actions";

interface Props {
  ships: readonly FleetShipStatus[];
  /** Voyages of the ship that was selected last, grouped by year. */
  voyages: readonly VoyageRecord[][];
  /** Called when the guest selects a ship. Loads its voyages. */
  selectShipRequest: (shipCode: string) => void;
  /** Called when the guest selects a voyage. Shows it on the map. */
  selectVoyageRequest: (voyageId: string) => void;
  selectedVoyageBulletins: readonly VoyageBulletin[];
  speciesData: readonly SpeciesRecord[] | null;
  /** Called when the guest taps a bulletin or a species. Opens its details. */
  toggleDisplays: (item: VoyageBulletin | SpeciesRecord) => void;
  /** Opens or closes the drawer that contains this panel. */
  toggleExplorePopup: (isOpen: boolean) => void;
}

const VOYAGE_REQUESTS = [fetchShipVoyageData, selectVoyageRequestAction, loadVoyageEntries].map(({ type }) => type);

/**
 * Lists for selecting a ship and one of its expeditions. Below are the bulletins and the species
 * of the selected expedition.
 */
export function VoyageListPanel({
  ships,
  voyages,
  selectShipRequest,
  selectVoyageRequest,
  selectedVoyageBulletins,
  speciesData,
  toggleDisplays,
  toggleExplorePopup,
}: Props) {
  const { formatMessage } = useIntl();
  const [shipCode, setShipCode] = useState(voyages[0]?.[0]?.data.ship);
  const hasNoVoyages = useSelector(({ fleet }: RootState) => fleet.map.shipWithoutVoyages === shipCode);
  const isFetchingVoyages = useIsWaitingFor(VOYAGE_REQUESTS);
  const chooseShip = (code: string) => {
    setShipCode(code);
    selectShipRequest(code);
  };
  const show = (item: VoyageBulletin | SpeciesRecord) => {
    toggleDisplays(item);
    toggleExplorePopup(false);
  };
  // The store may still contain another ship's voyages, because selecting a ship without voyages doesn't replace them.
  const areVoyagesLoaded = voyages[0]?.[0]?.data.ship === shipCode;
  const recordLists = [
    { title: formatMessage(appMessages.voyageBulletins), items: selectedVoyageBulletins },
    { title: formatMessage(appMessages.voyageSpecies), items: speciesData ?? [] },
  ].filter(({ items }) => items.length);

  return (
    <>
      <Choices>
        {ships.map(({ shipCode: code, shipName }) => (
          <Choice key={code} type="button" aria-pressed={code === shipCode} onClick={() => chooseShip(code)}>
            {shipName}
          </Choice>
        ))}
      </Choices>
      {shipCode && !areVoyagesLoaded && !isFetchingVoyages && (
        <Body1 color="white" role="status">
          {formatMessage(hasNoVoyages ? appMessages.noVoyagesOfShip : appMessages.connectToNetworkGeneral)}
        </Body1>
      )}
      {areVoyagesLoaded && (
        <>
          {voyages.map((voyagesOfYear) => (
            <section key={voyagesOfYear[0]?.id}>
              <Heading component="h3" color="white" margin="0">
                {voyagesOfYear[0]?.data.dateStart?.slice(0, 4)}
              </Heading>
              {voyagesOfYear.map(({ id, name, data }) => (
                <Row key={id} type="button" onClick={() => selectVoyageRequest(id)}>
                  {name}
                  <Body2 component="span" color="white">
                    {parseIsoUtc(data.dateStart).toFormat("MMMM d")}
                  </Body2>
                </Row>
              ))}
            </section>
          ))}
          {recordLists.map(({ title, items }) => (
            <section key={title}>
              <Heading component="h3" color="white" margin="0">
                {title}
              </Heading>
              {items.map((item) => (
                <Row key={item.id} type="button" onClick={() => show(item)}>
                  {item.name}
                </Row>
              ))}
            </section>
          ))}
        </>
      )}
      <LoadingOverlay display={isFetchingVoyages} />
    </>
  );
}

const plainButtonStyle = {
  border: "none",
  background: "none",
  color: brandTheme.white,
  font: "inherit",
  cursor: "pointer",
  WebkitTapHighlightColor: "transparent",
  "&:active": { opacity: 0.6 },
  "&:focus-visible": { outline: `3px solid ${systemColors.blueSupport}`, outlineOffset: "-3px" },
} as const;

/**
 * On a phone, the row scrolls sideways and shows part of the next ship at the edge. On wider screens it wraps, because
 * scrolling sideways is difficult with a mouse.
 */
const Choices = styled.div({
  display: "flex",
  gap: "0.5rem",
  margin: "0 -1.5rem",
  padding: "0 1.5rem",
  overflowX: "auto",
  ...hideScrollbar(),
  [`@media ${brandTheme.devices.tablet}`]: { flexWrap: "wrap" },
});

const Choice = styled.button({
  ...plainButtonStyle,
  flex: "none",
  minHeight: "2.75rem",
  padding: "0.25rem 1rem",
  border: "1px solid rgba(255, 255, 255, 0.5)",
  borderRadius: "2rem",
  "&[aria-pressed=true]": { background: brandTheme.white, color: brandTheme.primary },
});

const Heading = styled(H5)({ paddingBottom: "0.25rem", borderBottom: "1px solid rgba(255, 255, 255, 0.3)" });

const Row = styled.button({
  ...plainButtonStyle,
  display: "flex",
  alignItems: "center",
  justifyContent: "space-between",
  gap: "1rem",
  width: "100%",
  minHeight: "2.75rem",
  padding: "0.25rem 0",
  textAlign: "left",
});
