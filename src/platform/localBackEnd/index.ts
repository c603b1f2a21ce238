/** Where the local back end runs that builds without settings of their own talk to. */
export declare function localBackEndAddress(): string;
