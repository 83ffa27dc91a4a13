const RATE = 8000;
const LONGEST = 60 * 60;
/** Whole waves fit into it, so it can be repeated without a click. */
const SWELL = 8 * RATE;
const CHORD = [110, 165, 220, 277.5];

/** A soft chord that swells and falls, as a WAV file (one channel, 16 bit). */
export function sound(seconds: number): Uint8Array<ArrayBuffer> {
  const samples = Math.round(Math.min(Math.max(seconds || 1, 1), LONGEST) * RATE);
  const file = Buffer.alloc(44 + samples * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + samples * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples * 2, 40);
  return new Uint8Array(file.fill(swell(), 44));
}

function swell(): Buffer {
  const bytes = Buffer.alloc(SWELL * 2);
  for (let index = 0; index < SWELL; index += 1) {
    const loudness = 0.2 + 0.5 * Math.sin((Math.PI * index) / SWELL) ** 2;
    const wave = CHORD.reduce((sum, tone) => sum + Math.sin((2 * Math.PI * tone * index) / RATE), 0) / CHORD.length;
    bytes.writeInt16LE(Math.round(wave * loudness * 0x7fff), index * 2);
  }
  return bytes;
}
