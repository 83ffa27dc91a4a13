import type { Token } from '../Container/types';
import type { Instruction } from './configuration';

/** What a module binds with `withAction`, to carry out the instructions of that action. */
export interface ActionUseCase {
  /** Completes when the step is done, fails when the customer has left it. */
  execute(data?: Record<string, unknown>): Promise<unknown>;
}

/** Leads the customer through the steps before the home screen: sign-in, a welcome, a first booking. */
export interface IInstructionsService {
  /** Runs the instructions of the configuration; the given ones where it has none. Ends as `executeInstructions`. */
  executeApplicationInstructions(defaults?: Instruction[]): Promise<void>;
  /**
   * Runs one after another; a step that fails leads back to the one before it. Steps that cannot be done are passed
   * over. Where the application requires a sign-in the walk then fails at its end, with the error of such a step: the
   * caller must not let the customer in.
   */
  executeInstructions(instructions: Instruction[]): Promise<void>;
  /** Runs a single step, and fails with it. */
  executeInstruction(instruction: Instruction): Promise<void>;
  getAction(action: string): Promise<ActionUseCase>;
}

export const IInstructionsServiceType: Token<IInstructionsService> = { description: 'IInstructionsService' };
