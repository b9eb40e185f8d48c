import { DateTime } from "luxon";
import { useState } from "react";
import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, H2 } from "#ui/text/Typography";
import { refreshOlciData } from "../actions";
import { DocumentDetails } from "./DocumentDetails";
import { EditDocumentButton } from "./EditDocumentButton";
import { OlciStepsLabel } from "./olciPageParts";
import { DocumentButtons } from "./TravelDocumentChooser";
import { TRAVEL_DOCUMENT_OPTIONS } from "./travelDocumentOptions";
import { useGuestDocuments } from "./useGuestDocuments";

/**
 * Older version of the travel document page. It shows the stored document, or a button for each kind of document that
 * the guest can use. No other page links to this one, so guests can only open it by its URL.
 */
export function TravelDocumentMenu() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  const isWide = useMediaQuery(brandTheme.devices.tablet);
  const { guest, document, allowedCodes, steps } = useGuestDocuments();
  const [isEditing, setIsEditing] = useState(false);
  const shouldShowDocument = !!guest && !!document && !isEditing;

  if (isFetchingCheckin) {
    return (
      <PageContainer>
        <LoadingOverlay display />
      </PageContainer>
    );
  }
  const nextButton = (
    <Button kind="PRIMARY_CTA" type="button" onClick={() => navigate(`${steps}/flightDetails`)}>
      {formatMessage(isWide ? appMessages.nextFlightDetails : appMessages.saveAndContinue)}
    </Button>
  );
  return (
    <PageContainer>
      <ActionLayout action={shouldShowDocument && nextButton}>
        <PageColumn>
          <div>
            <OlciStepsLabel current="3" />
            <H2 align="center" margin="0">
              {formatMessage(appMessages.travelDocument)}
            </H2>
          </div>
          {shouldShowDocument ? (
            <>
              <Body1>{formatMessage(appMessages.documentOnFile)}</Body1>
              <DocumentDetails guest={guest} document={document} dateFormat={DateTime.DATE_SHORT} />
              <EditDocumentButton onClick={() => setIsEditing(true)} />
            </>
          ) : (
            <>
              <Body1>{formatMessage(appMessages.verifyTravelDocumentSubText)}</Body1>
              <DocumentButtons>
                {TRAVEL_DOCUMENT_OPTIONS.filter(({ code }) => allowedCodes.includes(code)).map(
                  ({ code, name, segment }) => (
                    <Button
                      key={code}
                      kind="SECONDARY_CTA"
                      type="button"
                      onClick={() =>
                        navigate(`${steps}/travelDocumentMenu/selectedDocument`, { state: { form: segment } })
                      }
                    >
                      {formatMessage(name)}
                    </Button>
                  ),
                )}
              </DocumentButtons>
            </>
          )}
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}
