import { isServerAsked } from '#/Core/Data/Server/exchange';
import { whenIdle } from '#/Core/Frame/Timing/whenIdle';
import { hasSpareLine, whenLineRests } from '#/Platform/Device/spareLine.web';

const whenNothingElseLoads = async (): Promise<void> => {
  await new Promise<void>((resolve) => whenIdle(resolve));
  do await whenLineRests();
  while (isServerAsked());
};

/**
 * Loads what later steps need, one after the other, and takes each load off the list when it has ended well. Whatever
 * customers press comes first, with all that it loads.
 */
export async function loadInTurn(loads: (() => Promise<unknown>)[]): Promise<void> {
  while (loads[0]) {
    await whenNothingElseLoads();
    if (!hasSpareLine()) return;
    await loads[0]();
    loads.shift();
  }
}
