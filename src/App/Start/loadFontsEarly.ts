import { createFont } from '#/Core/Frame/Theme/fontKeys';
import { loadFonts } from '#/Platform/Display/fonts';
import { getBrandFont } from './getBrandFont';

// Every text needs them, and the line has nothing else to do while the application begins. That asks for them again, and
// tells when one of them fails.
loadFonts({ icons: require('#/Core/Assets/Icons/icons.ttf'), ...createFont(getBrandFont()) }).catch(() => undefined);
