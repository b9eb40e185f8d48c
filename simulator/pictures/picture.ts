export const picture = (_name: string): string | undefined => undefined;
