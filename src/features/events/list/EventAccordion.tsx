import styled from "@emotion/styled";
import { type ReactNode, useId, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { ChevDownIcon } from "#ui/icons/ChevDownIcon";
import { Collapsible } from "#ui/layout/Collapsible";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body2 } from "#ui/text/Typography";
import { useTrackEventClick } from "../useTrackEventClick";

interface Props {
  /** Part of the row that is always visible. It may contain buttons. */
  summary: ReactNode;
  /** HTML that appears when the row is expanded. Without it, the row can't be expanded. */
  details?: string;
  title: string;
}

/** Row for an event or booking that can be expanded to show details. */
export function EventAccordion({ summary, details, title }: Props) {
  const { formatMessage } = useIntl();
  const trackEventClick = useTrackEventClick();
  const [isOpen, setIsOpen] = useState(false);
  const id = useId();
  const toggle = () => {
    trackEventClick(isOpen ? "Collapse Event" : "Expand Event", { title, action: isOpen ? "collapse" : "expand" });
    setIsOpen(!isOpen);
  };
  const message = isOpen ? appMessages.collapseItemDetails : appMessages.expandItemDetails;
  return (
    <Card>
      <Summary data-opens={!!details || undefined}>
        {summary}
        {details && (
          <ToggleButton
            kind="icon"
            type="button"
            aria-label={formatMessage(message, { item: title })}
            aria-expanded={isOpen}
            aria-controls={id}
            onClick={toggle}
          >
            <ChevDownIcon />
          </ToggleButton>
        )}
      </Summary>
      {details && (
        <Collapsible isOpen={isOpen} id={id}>
          <Details>{isOpen && <SanitizedHtml component={Body2} as="div" html={details} />}</Details>
        </Collapsible>
      )}
    </Card>
  );
}

const Card = styled(BaseCard)({ margin: "0 0 0.75rem" });

const Summary = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridAutoFlow: "column",
  gridAutoColumns: "24px",
  alignItems: "center",
  gap: "0.75rem",
  padding: "0.75rem min(1rem, 5vw)",
  // Without details, the row's own button is on the right. Its icon is small, so the row needs less padding.
  "&:not([data-opens])": { paddingRight: "0.5rem" },
});

const ToggleButton = styled(Button)({
  "&&": { color: brandTheme.primary },
  "& svg": { display: "block", transition: "rotate 0.25s" },
  "&[aria-expanded=true] svg": { rotate: "180deg" },
  "@media (prefers-reduced-motion: reduce)": { "& svg": { transition: "none" } },
});

const Details = styled.div({ padding: "0 min(1rem, 5vw) 0.75rem" });
