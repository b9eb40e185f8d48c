import styled from "@emotion/styled";
import { useCallback, useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorAssetUrl } from "#core/contentUrls";
import { appResume, appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { selectFleetShipData } from "#state/selectors/fleet";
import { selectShipCode } from "#state/selectors/ship";
import { pdfLinkProps } from "#ui/buttons/pdfLinkProps";
import { PlainSelect } from "#ui/fields/PlainSelect";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useQueryParams } from "#ui/hooks/useQueryParams";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { PdfIcon } from "#ui/icons/PdfIcon";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";
import { Link } from "#ui/text/Typography";
import { deckplanDeckSelection, deckplanDeckSetDefaultSelection, fetchDeckplans } from "../actions";
import { selectCurrentDeck, selectShipList } from "../selectors";
import { useFetchFleetData } from "../useFetchFleetData";
import { DeckPlansHeader } from "./DeckPlansHeader";
import { DeckPlanViewer } from "./DeckPlanViewer";
import { findDeckIndex } from "./deckPlanRules";

const selectDeckPlanShipCode = (state: RootState) => state.ship.code ?? Object.keys(state.fleet.shipData)[0];

const DECK_PLAN_REQUESTS = [fetchDeckplans, appStart, appResume].map(({ type }) => type);

/** Page with the deck plans of a ship. A link can select a deck by its number, e.g. "?deck=7". */
export function DeckPlansPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const [{ deck }] = useQueryParams();
  const currentShipCode = useSelector(selectShipCode);
  const defaultShipCode = useSelector(selectDeckPlanShipCode);
  const [selectedShipCode, setSelectedShipCode] = useState<string>();
  const shipCode = selectedShipCode ?? defaultShipCode ?? "";
  const ships = useSelector(selectShipList);
  const shipData = useSelector(selectFleetShipData);
  const currentDeckIndex = useSelector(selectCurrentDeck);
  const deckPlan = shipData[shipCode]?.deckplans;

  useFetchFleetData();
  const refresh = useCallback(() => {
    if (deckPlan) dispatch(deckplanDeckSetDefaultSelection(deckPlan));
  }, [dispatch, deckPlan]);
  useRefreshOnMountAndPull(refresh, "onRefresh");
  useEffect(() => {
    if (deckPlan && deck) dispatch(deckplanDeckSelection(findDeckIndex(deckPlan.decks, deck)));
  }, [dispatch, deckPlan, deck]);

  const plans = [shipData[shipCode]?.displayName, deckPlan?.decks?.[currentDeckIndex]?.name].filter(Boolean).join(", ");
  usePageTitle(formatMessage(appMessages.deckPlansFor, { plans }));

  if (!Object.values(shipData).some(({ deckplans }) => deckplans))
    return <LoadingOrUnavailablePage fetches={DECK_PLAN_REQUESTS} />;
  const shipOptions = ships.map(({ shipCode: code, shipName }) => ({
    value: code,
    title:
      code === currentShipCode ? `${formatMessage(appMessages.deckPlansActiveShipIndicator)} ${shipName}` : shipName,
  }));
  const documents = [
    { path: deckPlan?.deckplan, text: appMessages.pdfAllDecks, label: appMessages.pdfAllDecksLabel },
    {
      path: deckPlan?.accessibleRoutes,
      text: appMessages.pdfAccessibleRoutes,
      label: appMessages.pdfAccessibleRoutesLabel,
    },
  ];
  return (
    <PageContainer>
      <PageColumn>
        <DeckPlansHeader />
        <DeckPlanViewer
          decks={deckPlan?.decks ?? []}
          currentDeckIndex={currentDeckIndex}
          onChangeDeck={(index) => dispatch(deckplanDeckSelection(index))}
          imageAltText={formatMessage(appMessages.deckPlanImageAltText)}
          noImageText={formatMessage(appMessages.noImageAvailable)}
          shipSelect={
            shipOptions.length > 0 && (
              <PlainSelect
                aria-label={formatMessage(appMessages.ship)}
                options={shipOptions}
                value={shipCode}
                onChange={({ target }) => setSelectedShipCode(target.value)}
              />
            )
          }
        />
        <Documents>
          {documents.map(({ path, text, label }) => {
            const address = anchorAssetUrl(path);
            return (
              address && (
                <Link key={path} {...pdfLinkProps(address)} aria-label={formatMessage(label)}>
                  <PdfIcon width="1.5em" height="1.5em" />
                  {formatMessage(text)}
                </Link>
              )
            );
          })}
        </Documents>
      </PageColumn>
    </PageContainer>
  );
}

const Documents = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "center",
  gap: "0.5rem 2rem",
  "& > a": { display: "inline-flex", alignItems: "center", gap: "0.5rem", minHeight: "2.75rem" },
});
