import styled from "@emotion/styled";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { titleAttributes } from "#core/text";
import { routerPush } from "#state/actions/router";
import { Button } from "#ui/buttons/Button";
import { Body1 } from "#ui/text/Typography";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { TRAVEL_DOCUMENT_OPTIONS } from "./travelDocumentOptions";
import { useGuestDocuments } from "./useGuestDocuments";

/**
 * Wizard page with a button for each kind of travel document. Buttons for documents that the guest can't use on this
 * voyage are disabled.
 */
export function TravelDocumentChooser() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { allowedCodes, steps } = useGuestDocuments();
  return (
    <OlciStepLayout {...useWizardNavigation()}>
      <OlciStepsHeader current={3} title={appMessages.travelDocument} />
      <Body1>{formatMessage(appMessages.verifyTravelDocumentSubText)}</Body1>
      <DocumentButtons>
        {TRAVEL_DOCUMENT_OPTIONS.map(({ code, name, segment }) => {
          const item = formatMessage(name);
          const isOffered = !!segment && allowedCodes.includes(code);
          const buttonLabel = formatMessage(appMessages.verifyItem, { item });
          return (
            <Button
              key={code}
              kind="SECONDARY_CTA"
              type="button"
              disabled={!isOffered}
              {...titleAttributes(
                isOffered ? buttonLabel : `${buttonLabel} (${formatMessage(appMessages.unavailable)})`,
              )}
              // Add a history entry so that the app's own back button returns to this page instead of leaving the
              // wizard. Some document forms have no other back button.
              onClick={() => dispatch(routerPush(`${steps}/travelDocument/${segment}`))}
            >
              {item}
            </Button>
          );
        })}
      </DocumentButtons>
    </OlciStepLayout>
  );
}

const { inactive, disabledColor } = brandTheme;
/**
 * Text color of disabled buttons. In LKQ's theme, `inactive` is the color of enabled buttons, so it can't be used.
 */
const disabledTextColor = byBrand({ QMR: inactive, VRX: inactive, LKQ: disabledColor });

export const DocumentButtons = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  justifyItems: "center",
  gap: "0.75rem",
  // Replace the brand's color. Otherwise, disabled buttons would look like enabled ones.
  "& > button:disabled, & > button:disabled:hover": {
    borderColor: disabledColor,
    color: disabledTextColor,
    opacity: 1,
  },
});
