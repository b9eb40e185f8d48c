import styled from "@emotion/styled";
import { Image } from "./Image";

export const CenteredImage = styled(Image)({ margin: "0 auto" });
