/** The app stands upright, unless a screen lets it turn with the phone. */
export declare function letScreenTurn(mayTurn: boolean): Promise<void>;
