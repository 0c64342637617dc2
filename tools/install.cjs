/**
 * Checks Node's version and installs the packages that are missing. Runs before anything is
 * installed, and on an old Node it must get as far as the message: so no packages, no modules and
 * only syntax that Node has known for ten years.
 */
// biome-ignore-all lint/style/useNodejsImportProtocol: an old Node does not know "node:"
const { execSync } = require('child_process');
const { readFileSync } = require('fs');
const { join } = require('path');

const root = join(__dirname, '..');

function isSupported(version) {
  const [major, minor] = version.split('.').map(Number);
  if (major === 20) return minor >= 19;
  if (major === 22) return minor >= 12;
  return major > 22;
}

function packagesOf(lockFile) {
  return JSON.parse(readFileSync(join(root, lockFile), 'utf8')).packages;
}

/** npm leaves a list of what it installed; packages for other systems are missing in it. */
function isInstalled() {
  const wanted = packagesOf('package-lock.json');
  let present;
  try {
    present = packagesOf('node_modules/.package-lock.json');
  } catch (_) {
    return false;
  }
  return Object.keys(wanted).every((path) => {
    if (path === '') return true;
    if (!present[path]) return Boolean(wanted[path].optional);
    return present[path].version === wanted[path].version;
  });
}

if (!isSupported(process.versions.node)) {
  console.error(`Nogginvale needs Node.js 20.19, 22.12 or newer; this is ${process.version}.`);
  process.exit(1);
}
if (!isInstalled()) {
  console.log('Installing packages …');
  try {
    execSync('npm ci --no-audit --no-fund --loglevel=error', { cwd: root, stdio: 'inherit' });
  } catch (_) {
    process.exit(1); // npm has said why
  }
}
