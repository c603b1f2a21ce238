/**
 * What every stack of the app begins with. Screens draw their own headers. iOS 26 would lead back by
 * a swipe from anywhere, against calendars, tables and signatures: here it begins at the edge only.
 */
export const stackOptions = { headerShown: false, fullScreenGestureEnabled: false } as const;

export const stillStackOptions = { ...stackOptions, animation: 'none' } as const;
