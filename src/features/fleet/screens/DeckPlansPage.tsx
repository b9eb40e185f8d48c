import styled from "@emotion/styled";
import { useCallback, useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorAssetUrl } from "#core/contentUrls";
import { appResume, appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { selectCurrentDeck } from "#state/selectors/app";
import { selectFleetShipData, selectShipList } from "#state/selectors/fleet";
import { selectShipCode } from "#state/selectors/ship";
import { PlainSelect } from "#ui/forms/PlainSelect";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useQueryParams } from "#ui/hooks/useQueryParams";
import { useRefresh } from "#ui/hooks/useRefresh";
import { PdfIcon } from "#ui/icons/PdfIcon";
import { AwaitedPage } from "#ui/layout/AwaitedPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { pdfLinkProps } from "#ui/media/pdfLinkProps";
import { Link } from "#ui/text/Typography";
import { deckplanDeckSelection, deckplanDeckSetDefaultSelection, fetchDeckplans } from "../actions";
import { DeckPlansHeader } from "../components/DeckPlansHeader";
import { DeckPlanViewer } from "../components/DeckPlanViewer";
import { findDeck } from "../model/deckPlans";
import { useFleetData } from "../useFleetData";

const selectDeckPlanShipCode = (state: RootState) => state.ship.code ?? Object.keys(state.fleet.shipData)[0];

const FETCHES = [fetchDeckplans, appStart, appResume].map(({ type }) => type);

/** A ship's decks from above. A link may ask for one of them: "?deck=7". */
export function DeckPlansPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const [{ deck }] = useQueryParams();
  const currentShipCode = useSelector(selectShipCode);
  const shownFirst = useSelector(selectDeckPlanShipCode);
  const [chosen, setChosen] = useState<string>();
  const shipCode = chosen ?? shownFirst ?? "";
  const ships = useSelector(selectShipList);
  const shipData = useSelector(selectFleetShipData);
  const currentDeckIndex = useSelector(selectCurrentDeck);
  const plan = shipData[shipCode]?.deckplans;

  useFleetData();
  const refresh = useCallback(() => {
    if (plan) dispatch(deckplanDeckSetDefaultSelection(plan));
  }, [dispatch, plan]);
  useRefresh(refresh, "onRefresh");
  useEffect(() => {
    if (plan && deck) dispatch(deckplanDeckSelection(findDeck(plan.decks, deck)));
  }, [dispatch, plan, deck]);

  const plans = [shipData[shipCode]?.displayName, plan?.decks?.[currentDeckIndex]?.name].filter(Boolean).join(", ");
  usePageTitle(formatMessage(appMessages.deckPlansFor, { plans }));

  if (!Object.values(shipData).some(({ deckplans }) => deckplans)) return <AwaitedPage fetches={FETCHES} />;
  const shipOptions = ships.map(({ shipCode: code, shipName }) => ({
    value: code,
    title:
      code === currentShipCode ? `${formatMessage(appMessages.deckPlansActiveShipIndicator)} ${shipName}` : shipName,
  }));
  const documents = [
    [plan?.deckplan, appMessages.pdfAllDecks, appMessages.pdfAllDecksLabel],
    [plan?.accessibleRoutes, appMessages.pdfAccessibleRoutes, appMessages.pdfAccessibleRoutesLabel],
  ] as const;
  return (
    <PageContainer>
      <PageColumn>
        <DeckPlansHeader />
        <DeckPlanViewer
          decks={plan?.decks ?? []}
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
                onChange={({ target }) => setChosen(target.value)}
              />
            )
          }
        />
        <Documents>
          {documents.map(([path, text, label]) => {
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
