import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorAssetUrl } from "#core/contentUrls";
import { WAITING_FOR } from "#core/waitingFor";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsInPreBookingWindow } from "#state/selectors/bookings";
import { selectSpaServices } from "#state/selectors/cruise";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PaddedSection } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { PageContainer } from "#ui/layout/PageContainer";
import { PlaceholderCards } from "#ui/loading/PlaceholderCards";
import { H1, H3 } from "#ui/text/Typography";
import { selectSpaIsBookable } from "../selectors";
import { useFetchPreCruiseTreatments } from "../useFetchPreCruiseTreatments";
import { SpaHeaderBanner } from "./SpaHeaderBanner";
import { SpaTreatmentCard } from "./SpaTreatmentCard";

const fullRowStyle = { gridColumn: "1 / -1" };

/** Page with the treatments of a spa category. */
export function SpaServiceGroupPage() {
  const { formatMessage } = useIntl();
  const { serviceGroup = "" } = useParams();
  const service = useSelector(selectSpaServices).find((candidate) => candidate.serviceGroup === serviceGroup);
  const { title, serviceImageUrl, treatments = [] } = service ?? {};
  usePageTitle(title, formatMessage(appMessages.browseSpaCatalog));
  const isFetchingTreatments = useFetchPreCruiseTreatments(serviceGroup);
  const isFetchingCatalogue = useIsWaitingFor([WAITING_FOR.SPA_DATA_LOAD]);
  const isLoading = isFetchingTreatments || (!service && isFetchingCatalogue);
  const isBookable = useSelector(selectSpaIsBookable);
  const isInBookingWindow = useSelector(selectIsInPreBookingWindow);
  const { OSW_SPA_UI } = useSelector(selectFeatureFlags);
  const canBook = !!OSW_SPA_UI || (!!isBookable && isInBookingWindow);
  return (
    <PageContainer>
      <SpaHeaderBanner image={anchorAssetUrl(serviceImageUrl)} />
      <PaddedSection>
        <AutoFitGrid>
          <H1 margin="0" style={fullRowStyle}>
            {title}
          </H1>
          {isLoading ? (
            <PlaceholderCards />
          ) : (
            treatments.map((treatment) => (
              <SpaTreatmentCard
                key={treatment.id}
                treatment={treatment}
                serviceGroup={serviceGroup}
                canBook={canBook}
              />
            ))
          )}
          {!isLoading && !treatments.length && (
            <H3 component="h2" style={fullRowStyle}>
              {formatMessage(appMessages.noTreatmentsAvailable)}
            </H3>
          )}
        </AutoFitGrid>
      </PaddedSection>
    </PageContainer>
  );
}
