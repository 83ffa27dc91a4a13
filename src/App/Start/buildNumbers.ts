// How the business's server tells the builds apart. Each release raises them.

export const live_version = 2074;
export const dev_version = 2309;
