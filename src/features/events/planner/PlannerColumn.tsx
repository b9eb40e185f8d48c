import styled from "@emotion/styled";
import { PageColumn } from "#ui/layout/PageColumn";

/** The cards of a day. */
export const PlannerColumn = styled(PageColumn)({ gap: "0.75rem", paddingTop: "1rem" });
