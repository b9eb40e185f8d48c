import { CutoffNotice } from "#features/commerce/cart/CutoffNotice";
import { CollapsibleAlert } from "#ui/alerts/CollapsibleAlert";
import { StatusBanner } from "#ui/alerts/StatusBanner";
import { StyledAlert } from "#ui/alerts/StyledAlert";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { WarningLine } from "#ui/alerts/WarningLine";
import { Button } from "#ui/buttons/Button";
import { showToast } from "#ui/overlays/toasts/showToast";
import { toast } from "#ui/overlays/toasts/toast";
import { ComponentExample, noop, SAMPLE_TEXT } from "./ComponentExample";

const severities = ["success", "error", "info", "warning"] as const;

export const Notices = () => (
  <>
    <ComponentExample of="alerts/StatusBanner: the one for new pages">
      <StatusBanner variant="success" message="<b>Booked.</b> See you on deck 5." />
      <StatusBanner variant="warning" message="Only a few places are left." />
      <StatusBanner variant="error" message="This didn't go through." borderRadius="4px" />
      <StatusBanner message="Changes can take a few minutes to show." />
    </ComponentExample>
    <ComponentExample of="overlays/toasts/toast, overlays/toasts/showToast">
      {(["success", "error", "info", "warn"] as const).map((kind) => (
        <Button
          key={kind}
          kind="TERTIARY_CTA"
          type="button"
          onClick={() => toast[kind]("Your table is booked for half past seven.")}
        >
          {kind}
        </Button>
      ))}
      {severities.map((color) => (
        <Button
          key={color}
          kind="TERTIARY_CTA"
          type="button"
          onClick={() =>
            showToast("Removed from your plan.", { variant: "standard", color, showUndo: true, autoClose: 50000 })
          }
        >
          {color} with Undo
        </Button>
      ))}
    </ComponentExample>
    <ComponentExample of="#features/commerce/cart/CutoffNotice, alerts/WarningLine">
      <CutoffNotice />
      <WarningLine title="Two places">are left today.</WarningLine>
    </ComponentExample>
    <ComponentExample of="alerts/TitledAlert, alerts/StyledAlert, alerts/CollapsibleAlert">
      {severities.map((severity) => (
        <div key={severity}>
          <TitledAlert severity={severity} title="Booked">
            {SAMPLE_TEXT}
          </TitledAlert>
          <TitledAlert severity={severity} variant="filled">
            {SAMPLE_TEXT}
          </TitledAlert>
          <StyledAlert severity={severity} onClose={noop}>
            {SAMPLE_TEXT}
          </StyledAlert>
        </div>
      ))}
      <CollapsibleAlert open message={SAMPLE_TEXT} onClick={noop} />
    </ComponentExample>
  </>
);
