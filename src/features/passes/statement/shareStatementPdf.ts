import { logApp } from "#core/loggers";
import { canShareFiles, shareFile } from "#native/files/shareFile";

const readAsDataUrl = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result ?? ""));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

/** Saves a statement's PDF on the phone and opens the share dialog. */
export async function shareStatementPdf(pdf?: Blob) {
  try {
    const dataUrl = pdf ? await readAsDataUrl(pdf) : "";
    if (!dataUrl) return logApp("Failed to read PDF blob", dataUrl);
    const data = dataUrl.slice(dataUrl.indexOf(",") + 1);
    if (!pdf?.size || !data || !canShareFiles()) return logApp("Required APIs or data are missing");
    await shareFile({
      name: `final-statement-pdf-${100_000 + Math.floor(Math.random() * 900_000)}.pdf`,
      data,
      title: "Here’s your PDF",
      dialogTitle: "Share PDF",
    });
  } catch (error) {
    logApp("Error during file share process:", error);
  }
}
