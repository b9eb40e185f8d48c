import { CollapsibleAlert } from "#ui/alerts/CollapsibleAlert";
import { StyledAlert } from "#ui/alerts/StyledAlert";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { Button } from "#ui/buttons/Button";
import { CutoffNotice } from "#ui/cards/CutoffNotice";
import { StatusBanner } from "#ui/cards/StatusBanner";
import { WarningLine } from "#ui/media/WarningLine";
import { showToast } from "#ui/overlays/toasts/showToast";
import { toast } from "#ui/overlays/toasts/toast";
import { nothing, Piece, words } from "./Piece";

const severities = ["success", "error", "info", "warning"] as const;

export const Notices = () => (
  <>
    <Piece of="cards/StatusBanner: the one for new pages">
      <StatusBanner variant="success" message="<b>Booked.</b> See you on deck 5." />
      <StatusBanner variant="warning" message="Only a few places are left." />
      <StatusBanner variant="error" message="This didn't go through." borderRadius="4px" />
      <StatusBanner message="Changes can take a few minutes to show." />
    </Piece>
    <Piece of="overlays/toasts/toast, overlays/toasts/showToast">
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
    </Piece>
    <Piece of="cards/CutoffNotice, media/WarningLine">
      <CutoffNotice />
      <WarningLine title="Two places">are left today.</WarningLine>
    </Piece>
    <Piece of="alerts/TitledAlert, alerts/StyledAlert, alerts/CollapsibleAlert">
      {severities.map((severity) => (
        <div key={severity}>
          <TitledAlert severity={severity} title="Booked">
            {words}
          </TitledAlert>
          <TitledAlert severity={severity} variant="filled">
            {words}
          </TitledAlert>
          <StyledAlert severity={severity} onClose={nothing}>
            {words}
          </StyledAlert>
        </div>
      ))}
      <CollapsibleAlert open message={words} onClick={nothing} />
    </Piece>
  </>
);
