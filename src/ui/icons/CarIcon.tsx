import { createIcon } from "./createIcon";

export const CarIcon = createIcon(
  <>
    <path d="M4 17v-4.5l2-6h12l2 6V17zM4.5 12h15" />
    <path d="M6 17v2M18 17v2M7.5 14.5h1M15.5 14.5h1" />
  </>,
);
