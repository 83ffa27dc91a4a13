import { generateKeyPairSync, randomBytes, sign } from 'node:crypto';

const YEAR = 365 * 24 * 60 * 60 * 1000;

/** A certificate for this machine alone, signed by itself and made anew at each start: no key lies in a file. */
export function createCertificate(): { key: string; cert: string } {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const algorithm = sequence(objectId(0x2a, 0x86, 0x48, 0xce, 0x3d, 0x04, 0x03, 0x02)); // ECDSA with SHA-256
  const name = sequence(entry(0x31, sequence(objectId(0x55, 0x04, 0x03), entry(0x0c, Buffer.from('localhost')))));
  const hosts = sequence(entry(0x82, Buffer.from('localhost')), entry(0x87, Buffer.from([127, 0, 0, 1])));
  const content = sequence(
    entry(0xa0, entry(0x02, Buffer.from([2]))), // version 3
    entry(0x02, Buffer.concat([Buffer.from([1]), randomBytes(8)])),
    algorithm,
    name,
    sequence(time(Date.now() - YEAR / 365), time(Date.now() + YEAR)),
    name,
    publicKey.export({ type: 'spki', format: 'der' }),
    entry(0xa3, sequence(sequence(objectId(0x55, 0x1d, 0x11), entry(0x04, hosts)))),
  );
  const signature = entry(0x03, Buffer.from([0]), sign('sha256', content, privateKey));
  const text = sequence(content, algorithm, signature).toString('base64').replace(/.{64}/g, '$&\n');
  return {
    key: privateKey.export({ type: 'pkcs8', format: 'pem' }).toString(),
    cert: `-----BEGIN CERTIFICATE-----\n${text}\n-----END CERTIFICATE-----\n`,
  };
}

/** One value in the form that certificates are written in (DER): its kind, its length, its bytes. */
function entry(kind: number, ...parts: Buffer[]): Buffer {
  const bytes = Buffer.concat(parts);
  const size = bytes.length;
  const length = size < 0x80 ? [size] : size < 0x100 ? [0x81, size] : [0x82, size >> 8, size & 0xff];
  return Buffer.concat([Buffer.from([kind, ...length]), bytes]);
}

const sequence = (...parts: Buffer[]) => entry(0x30, ...parts);
const objectId = (...bytes: number[]) => entry(0x06, Buffer.from(bytes));
/** "250304090000Z" */
const time = (at: number) => entry(0x17, Buffer.from(`${new Date(at).toISOString().replace(/\D/g, '').slice(2, 14)}Z`));
