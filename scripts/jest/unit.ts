// Installs what every module expects to find once the core is loaded, as far as it runs without React Native.
import { installDates } from '#/Core/Frame/Dates/installDates';

installDates();
