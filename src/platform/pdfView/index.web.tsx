import type { PdfViewProps } from './index';
import { useFetchedFile } from './useFetchedFile';

const inMemory = {
  // Whatever type the server claims: shown as a page, a file could read what the app stores.
  keep: (content: Uint8Array<ArrayBuffer>) =>
    URL.createObjectURL(new Blob([content], { type: 'application/pdf' })),
  forget: (address: string) => URL.revokeObjectURL(address),
};

export function PdfView(props: PdfViewProps) {
  const address = useFetchedFile(props, inMemory);
  return (
    address && (
      <iframe
        src={`${address}#toolbar=0&navpanes=0&view=FitH`}
        style={{ flex: 1, border: 0 }}
        title={props.title}
      />
    )
  );
}
