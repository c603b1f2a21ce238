/** A file that the user has picked or photographed. */
export interface PickedFile {
  uri: string;
  name: string;
  type: string;
}

/** The file's content in the form in which a request carries it. */
export declare function contentOf(file: PickedFile): Promise<Blob>;
