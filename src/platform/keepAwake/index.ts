/** Keeps the screen from going dark for as long as the component is shown. */
export declare function useKeepAwake(): void;
