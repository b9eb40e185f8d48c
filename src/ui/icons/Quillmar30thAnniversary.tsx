import { createIcon } from "./createIcon";

export const Quillmar30thAnniversary = createIcon(
  <>
    <circle cx="12" cy="12" r="9.25" />
    <ellipse cx="15" cy="12" rx="2" ry="3.75" />
    <path d="M7 9.5c.3-.8 1-1.25 1.8-1.25 1.1 0 1.9.7 1.9 1.8S9.9 11.9 8.7 11.9c1.3 0 2.2.7 2.2 1.9s-.9 1.95-2.1 1.95c-.95 0-1.7-.5-2-1.35" />
  </>,
);
