import { IBookRepositoryType, type BookAppointment, type IBookRepository } from '#/Book/Data/Appointment/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetBookAppointmentUseCase } from './types';

@injectable({ dependencies: [IBookRepositoryType] })
export class GetBookAppointmentUseCase implements IGetBookAppointmentUseCase {
  constructor(private readonly repository: IBookRepository) {}

  execute(): Observable<BookAppointment> {
    return this.repository.getBookAppointment();
  }
}
