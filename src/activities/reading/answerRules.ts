/** How answers about a passage are recorded and graded. */
export const answerRules = { seconds: 15, cups: [60, 90], wrongBelow: 60 } as const;
