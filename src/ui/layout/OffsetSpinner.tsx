import styled from "@emotion/styled";
import { Spinner } from "./Spinner";

/** In the page's flow, centred. */
export const OffsetSpinner = styled(Spinner)({ top: "100px", left: "50%", transform: "translate(-50%, -50%)" });
