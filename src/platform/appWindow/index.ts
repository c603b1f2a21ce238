/** Makes the window that the app measures the one in which it is drawn; before anything measures. */
export declare function fitAppWindow(): void;
