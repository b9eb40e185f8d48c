export const noSpacing = () => ({ margin: 0, padding: 0 });
