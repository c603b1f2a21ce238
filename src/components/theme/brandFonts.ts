/** True once text can be drawn in the brand's type faces, or when waiting for them has to end. */
export declare function useBrandFonts(): boolean;
