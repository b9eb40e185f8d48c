import { useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { mapMarker } from "#brand/images/mapMarker";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny, selectNetworkState } from "#state/selectors/app";
import { selectFleetShipData } from "#state/selectors/fleet";
import { selectShipCode } from "#state/selectors/ship";
import type { SpeciesRecord, VoyageBulletin } from "#state/types/ship";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { PaddedSection } from "#ui/layout/boxes";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { H1 } from "#ui/text/Typography";
import {
  fetchFleetShipData,
  fetchShipVoyageData,
  refreshMap,
  selectVoyageRequest,
  startRefreshMapPolling,
  stopRefreshMapPolling,
} from "../actions";
import { ExploreVoyagesDrawer } from "../panels/ExploreVoyagesDrawer";
import { FleetBulletinPanel } from "../panels/FleetBulletinPanel";
import { FleetEntryPanel } from "../panels/FleetEntryPanel";
import { FleetPortPanel } from "../panels/FleetPortPanel";
import { FleetShipPanel } from "../panels/FleetShipPanel";
import { FleetSpeciesPanel } from "../panels/FleetSpeciesPanel";
import { MapPanel } from "../panels/MapPanel";
import { VoyageListPanel } from "../panels/VoyageListPanel";
import {
  selectActiveFleetData,
  selectQzvPorts,
  selectSelectedVoyageBulletins,
  selectSelectedVoyageEntries,
  selectSelectedVoyagePositions,
  selectSpeciesData,
  selectVoyagesForSelectedShip,
} from "../selectors";
import { useFetchFleetData } from "../useFetchFleetData";
import { FleetMap, type MapItem } from "./FleetMap";

type SelectedItem = MapItem | VoyageBulletin | SpeciesRecord;

const getItemId = (item: SelectedItem) => (item.type === "ship" ? item.shipCode : item.id);
const isSameItem = (one: SelectedItem, other: SelectedItem) =>
  one.type === other.type && getItemId(one) === getItemId(other);

const FLEET_REQUESTS = [appStart.type, fetchFleetShipData.type, WAITING_FOR.REFRESH_MAP];
/** Ship in the center of Quillmar's map when it opens, if the guest's ship isn't known. */
const DEFAULT_SHIP_CODE = "QP";

/** Page with a map of the brand's ships, where guests can also explore past expeditions. */
export function FleetMapPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.map));
  const dispatch = useDispatch();
  const currentShipCode = useSelector(selectShipCode) ?? DEFAULT_SHIP_CODE;
  const fleetData = useSelector(selectActiveFleetData);
  const shipData = useSelector(selectFleetShipData);
  const voyageEntries = useSelector(selectSelectedVoyageEntries);
  const positions = useSelector(selectSelectedVoyagePositions);
  const voyages = useSelector(selectVoyagesForSelectedShip);
  const bulletins = useSelector(selectSelectedVoyageBulletins);
  const ports = useSelector(selectQzvPorts);
  const species = useSelector(selectSpeciesData);
  const isOnCloud = useSelectorWhenNetworkKnown((state) => selectNetworkState(state) === NETWORK_STATES.CLOUD);

  const isFetchingFleet = useIsWaitingFor(FLEET_REQUESTS);

  useFetchFleetData();
  // biome-ignore lint/correctness/useExhaustiveDependencies: update the map when the ship or the list of ships changes
  useEffect(() => {
    dispatch(refreshMap());
    dispatch(startRefreshMapPolling());
    return () => {
      dispatch(stopRefreshMapPolling());
    };
  }, [dispatch, shipData, currentShipCode]);

  const [selected, setSelected] = useState<SelectedItem>();
  const [isPanelShown, setIsPanelShown] = useState(false);
  const showItem = (item: SelectedItem) => {
    setSelected(item);
    setIsPanelShown(true);
  };
  /** Opens the panel for an item on the map. A second tap on the same marker closes the panel. */
  const toggleItem = (item: MapItem) => {
    if (isPanelShown && selected && isSameItem(item, selected)) setIsPanelShown(false);
    else showItem(item);
  };

  const [isExploring, setIsExploring] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: close the drawer when the selected voyage has loaded
  useEffect(() => setIsExploring(false), [voyageEntries]);
  const store = useStore<RootState>();
  const selectVoyage = (id: string) => {
    dispatch(selectVoyageRequest(id));
    // If the map already shows the voyage, nothing is loaded, so close the drawer here.
    if (!selectIsWaitingForAny(store.getState(), [selectVoyageRequest.type])) setIsExploring(false);
  };

  if (!fleetData.length || !Object.keys(shipData).length) {
    return (
      <PageContainer>
        <PaddedSection>
          <H1 align="center">{formatMessage(appMessages.connectToNetworkGeneral)}</H1>
        </PaddedSection>
        <LoadingOverlay display={isFetchingFleet} />
      </PageContainer>
    );
  }
  const [first] = fleetData;
  return (
    <PageContainer style={{ position: "relative", overflow: "clip" }}>
      <FleetMap
        label={formatMessage(appMessages.mapOfFleet)}
        centerLat={first?.latitude ?? undefined}
        centerLong={first?.longitude ?? undefined}
        currentShipCode={currentShipCode}
        fleetData={fleetData}
        icon={mapMarker}
        iconHeight={31}
        isOnCloud={isOnCloud}
        qzvPorts={ports}
        selectedEntries={voyageEntries}
        selectedVoyagePostitions={positions}
        tileURL="/maptiles/{z}/{x}/{y}.png"
        toggleDisplays={toggleItem}
      />
      <ExploreVoyagesDrawer isOpen={isExploring} onChange={setIsExploring}>
        <VoyageListPanel
          ships={fleetData}
          voyages={voyages}
          selectShipRequest={(shipCode) => dispatch(fetchShipVoyageData(shipCode))}
          selectVoyageRequest={selectVoyage}
          selectedVoyageBulletins={bulletins}
          speciesData={species}
          toggleDisplays={showItem}
          toggleExplorePopup={setIsExploring}
        />
      </ExploreVoyagesDrawer>
      <MapPanel isShown={isPanelShown} onClose={() => setIsPanelShown(false)}>
        {selected && <SelectedItemPanel item={selected} fleetData={fleetData} shipData={shipData} />}
      </MapPanel>
    </PageContainer>
  );
}

interface SelectedItemPanelProps extends Omit<Parameters<typeof FleetShipPanel>[0], "selectedShip"> {
  item: SelectedItem;
}

function SelectedItemPanel({ item, ...fleet }: SelectedItemPanelProps) {
  switch (item.type) {
    case "ship":
      return <FleetShipPanel {...fleet} selectedShip={item} />;
    case "entries":
      return <FleetEntryPanel selectedEntry={item} />;
    case "qzv-entries":
      return <FleetPortPanel selectedPort={item} />;
    case "bulletin":
      return <FleetBulletinPanel selectedBulletin={item} />;
    case "species":
      return <FleetSpeciesPanel selectedSpecies={item} />;
  }
}
