import styled from "@emotion/styled";
import { useCallback } from "react";
import { useSelector, useStore } from "react-redux";
import spaHeader from "#brand/images/spaHeader.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import type { RootState } from "#state/RootState";
import { selectSpaServices } from "#state/selectors/cruise";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { PaddedSection } from "#ui/layout/boxes";
import { PageContainer } from "#ui/layout/PageContainer";
import { PlaceholderCards } from "#ui/loading/PlaceholderCards";
import { Body1, H1 } from "#ui/text/Typography";
import { refreshSpaData } from "../actions";
import { spaActions } from "../reducers";
import { SpaCategoryCard } from "./SpaCategoryCard";
import { SpaHeaderBanner } from "./SpaHeaderBanner";

const CATALOGUE_REQUESTS = [WAITING_FOR.SPA_DATA_LOAD, spaActions.getPreCruiseSpaCategories.type];

/** Spa catalogue with a card for each category. */
export function SpaCataloguePage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.browseSpaCatalog));
  const store = useStore<RootState>();
  const isAuthenticated = useFeatureState() === FEATURE_STATES.AUTHENTICATED;
  const services = useSelector(selectSpaServices);
  const isLoading = useIsWaitingFor(CATALOGUE_REQUESTS);
  const isEmptyOffline = useIsOffline() && !services.length;
  // Before the voyage, the categories come from the booking service. Otherwise, they come from the content service. If
  // there are none yet, `force` repeats the search in the content service, even if it was sent a moment ago.
  const refresh = useCallback(() => {
    const force = selectSpaServices(store.getState()).length === 0;
    store.dispatch((isAuthenticated ? spaActions.getPreCruiseSpaCategories : refreshSpaData)({ force }));
  }, [store, isAuthenticated]);
  useRefreshOnMountAndPull(refresh, "onRefresh");
  return (
    <PageContainer>
      <SpaHeaderBanner image={spaHeader} />
      <PaddedSection>
        <Grid>
          <H1 margin="0" style={{ gridColumn: "1 / -1" }}>
            {formatMessage(appMessages.categoryCatalogHeader)}
          </H1>
          {isLoading ? (
            <PlaceholderCards />
          ) : (
            services.map((service) => <SpaCategoryCard key={service.serviceGroup} {...service} />)
          )}
          {isEmptyOffline && !isLoading && (
            <Body1 align="center" style={{ gridColumn: "1 / -1" }}>
              {formatMessage(appMessages.connectionRequired)}
            </Body1>
          )}
        </Grid>
      </PaddedSection>
    </PageContainer>
  );
}

const { devices, spa } = brandTheme;
const { mobile, tablet } = spa.catalogCard.size;

const Grid = styled.div({
  display: "grid",
  // Show two cards per row, even on phones that are slightly too narrow for two full-width cards.
  gridTemplateColumns: `repeat(auto-fit, clamp(8rem, 50% - 0.5rem, ${mobile}))`,
  gap: "1rem",
  justifyContent: "center",
  "& > [data-placeholder]": { height: mobile },
  [`@media ${devices.tablet}`]: { gridTemplateColumns: `repeat(auto-fit, ${tablet})`, gap: "1.5rem" },
});
