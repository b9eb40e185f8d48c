import styled from "@emotion/styled";
import { useMemo, useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { selectNetworkState } from "#state/selectors/app";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";
import { Body2, H1 } from "#ui/text/Typography";
import { getWineList } from "../actions";
import { selectWineList } from "../selectors";
import { WineFilterSelect } from "./WineFilterSelect";
import { WineListItem } from "./WineListItem";
import { dropUnavailableFilters, filterWines, getWineFilterOptions, type WineFilterSelection } from "./wineFilters";

const WINE_FILTERS = [
  ["categories", appMessages.category],
  ["countries", appMessages.country],
  ["regions", appMessages.region],
] as const;

/** List of the ship's wines, with filters for category, country and region. */
export function WineListPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.wineListCatalog));
  const wines = useSelector(selectWineList);
  const isTablet = useMediaQuery(brandTheme.devices.tablet);
  const [chosen, setChosen] = useState<WineFilterSelection>({ categories: [], countries: [], regions: [] });
  // The ship's wine list may have changed since the guest chose the filters, so drop those that no longer exist.
  const selection = useMemo(() => dropUnavailableFilters(wines, chosen), [wines, chosen]);
  const options = getWineFilterOptions(wines, selection);
  const isOnShip = useSelector(selectNetworkState) === NETWORK_STATES.SHIP;
  const isOnVoyage = useSelector(selectIsOnVoyage);
  if (!wines.length) {
    if (isOnShip) return <LoadingOrUnavailablePage fetches={[getWineList.type]} />;
    if (isOnVoyage) return <WifiConnectInstructions />;
    return (
      <PageContainer>
        <PageMessage title={formatMessage(appMessages.wineListTitle)}>
          {formatMessage(appMessages.unauthGenericTitle)}
        </PageMessage>
      </PageContainer>
    );
  }
  return (
    <PageContainer>
      <PageColumn>
        <H1 align="center" margin="0">
          {formatMessage(appMessages.wineListTitle)}
        </H1>
        <Filters>
          {WINE_FILTERS.map(([name, label]) => (
            <WineFilterSelect
              key={name}
              label={formatMessage(label)}
              options={options[name]}
              value={selection[name]}
              onChange={(value) => setChosen({ ...selection, [name]: value })}
              disabled={!options[name].length}
              limitTags={isTablet ? 4 : 2}
              size={isTablet ? "medium" : "small"}
            />
          ))}
        </Filters>
        <div>
          <Body2 align="center" italic>
            {formatMessage(appMessages.wineListDisclaimer)}
          </Body2>
          <Wines>
            {filterWines(wines, selection).map((wine) => (
              <WineListItem key={wine.id} item={wine} />
            ))}
          </Wines>
        </div>
      </PageColumn>
    </PageContainer>
  );
}

const Filters = styled.div({ display: "grid", gap: "1rem" });

const Wines = styled.ul({ margin: 0, padding: 0, listStyle: "none" });
