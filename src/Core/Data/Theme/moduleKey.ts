/** Under which key the configuration keeps a module's looks: "tip" for "Tip". */
export const getModuleKey = (moduleName: string): string => moduleName.charAt(0).toLowerCase() + moduleName.slice(1);
