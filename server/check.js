// Whether the server keeps its doors closed, and how it does with many players at once: node check.js [PLAYERS] [WRITES].
// It ends within five minutes.
import { randomBytes } from 'node:crypto';
import { connect } from 'node:net';

const players = Math.min(Number(process.argv[2] ?? 200), 1000);
const writes = Math.min(Number(process.argv[3] ?? 10), 100);
const server = `http://127.0.0.1:${process.env.PORT ?? 1337}`;
setTimeout(() => { console.log('NOT DONE within five minutes'); process.exit(1); }, 300_000).unref();

async function ask(method, path, body, session = '', address = '') {
    const reply = await fetch(`${server}/${path}`, {
        method, body: JSON.stringify(body),
        headers: { 'X-Parse-Session-Token': session, 'Content-Type': 'application/json', 'X-Real-IP': address },
    });
    return { isWell: reply.ok, answer: await reply.json() };
}
const newDevice = () => ({ authData: { anonymous: { id: `secret ${randomBytes(32).toString('hex')}` } } });

// --- An intruder: with an account of his own he gets nothing of anybody else's ---

const device = newDevice();
const victim = (await ask('POST', 'users', device)).answer;
const intrudersDevice = newDevice();
const intruder = (await ask('POST', 'users', intrudersDevice)).answer;
const own = `users/${intruder.objectId}`;
const open = [];
await ask('PUT', own, { displayName: 'x'.repeat(9e5) }, intruder.sessionToken); // there is room for little else
for (const session of [intruder.sessionToken, intruder.sessionToken.replace(intruder.objectId, victim.objectId), ''])
    for (const [method, path, body] of [
        ['GET', `users/${victim.objectId}?keys=objects`], ['PUT', `users/${victim.objectId}`, { 'records.Mine': 'x' }],
        ['DELETE', own], ['GET', own], ['GET', 'users'], ['GET', 'users/me'], ['POST', own, { _method: 'GET' }], ['PUT', 'config', { params: {} }],
        ...[
            { newField: 1 }, { id: 'x' }, { records: {} }, { toString: 'x' }, { 'toString.call': 'x' }, { 'records.Mine': { __op: 'Increment', amount: 1 } },
            { 'statistics.Level': '1' }, { version: 7 }, { version: { __op: 'Increment', amount: 2 } }, { authData: device.authData },
            { 'records.Mine': 'x'.repeat(5e6) }, { pushToken: 'x'.repeat(9e5) }, { displayName: '\0 secret' }, [1], 'x',
            { 'records.Mine': '\x01'.repeat(100) }, { [`records.${'\x01'.repeat(100)}`]: 'x' }, // in an answer they take six times the room
            Object.fromEntries(Array.from({ length: 1000 }, (_, i) => [`statistics.${i}`, i])),
        ].map(body => ['PUT', own, body]),
        ['POST', 'users', { authData: { github: { id: '1' } } }], ['POST', 'users', { username: { $ne: '' }, password: 'x' }],
        ['POST', 'login', { username: 'ann', password: { $ne: '' } }], ['POST', 'users', { username: 'x'.repeat(2e4), password: 'x' }],
    ])
        if ((await ask(method, path, body, session)).isWell) open.push(`${method} ${path} ${JSON.stringify(body)?.slice(0, 60)}`);
// Who asks on before he has his answer gets none: what he asked would stay in the memory after he has gone.
const line = connect(new URL(server).port, '127.0.0.1');
line.write('GET /health HTTP/1.1\r\nHost: x\r\n\r\n'.repeat(2));
for await (const answer of line) open.push(`${answer}`.slice(0, 60));
console.log(open.length ? `OPEN: ${open.join(', ')}` : 'all doors are closed to an intruder');

// --- A flood: he sends thirty islands and ends none, while somebody else's comes over a slow line ---

function send(length, part, { objectId, sessionToken }) {
    const line = connect(new URL(server).port, '127.0.0.1').on('error', () => {});
    line.write(`PUT /users/${objectId} HTTP/1.1\r\nHost: x\r\nConnection: close\r\nX-Parse-Session-Token: ${sessionToken}\r\nContent-Length: ${length}\r\n\r\n`);
    line.write(part);
    return line;
}
const slow = send(2, '{', victim);
const half = Buffer.from('{'.padEnd(7.9e6));
const halves = Array.from({ length: 30 }, () => send(8e6, half, intruder));
await Promise.race(halves.map(half => new Promise(isGone => half.on('close', isGone)))); // it has become too much
slow.write('}');
let isCutOff = true;
for await (const answer of slow) isCutOff &&= !`${answer}`.startsWith('HTTP/1.1 200');
for (const half of halves) half.destroy();
console.log(isCutOff ? 'A FLOOD cuts slow lines off' : 'a flood cuts no slow line off');

// --- He sends as many headers as fit, on many lines, and waits with the rest ---

const names = Array.from({ length: 2000 }, (_, i) => `${i.toString(36)}:\r\n`).join('');
const headers = `POST /login HTTP/1.1\r\nHost: x\r\nContent-Length: 2\r\n${names}\r\n{`;
const waiting = Array.from({ length: 4900 }, () => connect(new URL(server).port, '127.0.0.1').on('error', () => {}));
await Promise.all(waiting.map(line => new Promise(isSent => line.on('close', isSent).write(headers, isSent))));
const isCrowdedOut = !await ask('GET', 'health').catch(() => false);
for (const line of waiting) line.destroy();
console.log(isCrowdedOut ? 'A FLOOD OF HEADERS ends the server' : 'nor do many headers end it');
if (isCrowdedOut) process.exit(1);

// --- Others: each sends much and leaves before the answer ---

const leavers = await Promise.all(Array.from({ length: 60 }, async () => (await ask('POST', 'users', newDevice())).answer));
const much = Buffer.from(`{"records.Mine":"${randomBytes(3.9e6).toString('hex')}"}`);
await Promise.all(leavers.map(async leaver => {
    for (let turn = 0; turn < 3; ++turn) {
        const line = send(much.length, much, leaver);
        await new Promise(isGone => line.on('close', isGone).write('\n', () => setTimeout(() => line.destroy(), 5)));
    }
}));
const isEnded = !await ask('GET', 'health').catch(() => false);
console.log(isEnded ? 'A FLOOD ends the server' : 'nor does one end the server');
if (isEnded) process.exit(1);

// --- He makes accounts without an end, each from another address of his network ---

const made = await Promise.all(Array.from({ length: 150 }, (_, i) => ask('POST', 'users', newDevice(), '', `2001:db8:1:2::${i}`)));
const isFilled = made.every(({ isWell }) => isWell) || !(await ask('POST', 'users', newDevice(), '', '2001:db8:2::1')).isWell;
console.log(isFilled ? 'A FLOOD OF ACCOUNTS fills the disk, or keeps newcomers out' : 'nor do accounts fill the disk');

// --- Another: he guesses a name's password, and logs in by his own without an end; each password takes a while ---

const [victimsName, intrudersName] = ['x', 'y'].map(letter => ({ username: letter + randomBytes(8).toString('hex'), password: 'secret' }));
for (const name of [victimsName, intrudersName]) await ask('POST', 'users', name);
for (let i = 0; i < 10; ++i) await ask('POST', 'login', { ...victimsName, password: 'a guess' }, '', '192.0.2.1');
let isOver = false;
const logins = Array.from({ length: 600 }, async () => { while (!isOver) await ask('POST', 'login', intrudersName); });
await new Promise(isTime => setTimeout(isTime, 3000));
const isLoggedIn = await Promise.race([ask('POST', 'login', victimsName), new Promise(isTime => setTimeout(isTime, 8000, {}))]);
isOver = true;
await Promise.all(logins);
console.log(isLoggedIn.isWell ? 'nor does it keep a name out' : 'A FLOOD keeps names out');

// --- A third: his account is full, so that all with it takes long, and he asks for much at once ---

await ask('PUT', own, { displayName: '', 'records.Mine': randomBytes(4.9e5).toString('hex') }, intruder.sessionToken);
const flood = Array.from({ length: 2000 }, (_, i) =>
    i % 2 ? ask('POST', 'users', intrudersDevice) : ask('PUT', own, { 'records.More': 'x' }, intruder.sessionToken));
flood.push(ask('PUT', own, 'x'.repeat(7e6), intruder.sessionToken));
const begin = performance.now();
const { isWell } = await ask('PUT', `users/${victim.objectId}`, { 'records.Mine': 'x' }, victim.sessionToken);
const isFlooded = !isWell || performance.now() - begin > 10_000; // the game waits no longer
await Promise.all(flood);
console.log(isFlooded ? 'A FLOOD keeps the others out' : 'a flood keeps nobody out');

// --- Many players ---

const took = { 'log in': [], write: [], 'log in again': [] };
async function timed(what, ...request) {
    const begin = performance.now();
    const { isWell, answer } = await ask(...request);
    if (!isWell) throw new Error(`${what}: ${answer.error}`);
    took[what].push(performance.now() - begin);
    return answer;
}

async function play() {
    const device = newDevice();
    const me = await timed('log in', 'POST', 'users', device);
    for (let turn = 1; turn <= writes; ++turn) {
        const changes = { seen: turn - 1, version: { __op: 'Increment', amount: 1 }, displayName: 'Ann\x01' }; // as he typed it
        for (let key = 0; key < 10; ++key) changes[`records.Area-${key}`] = `${turn} `.padEnd(6000, '{"a":1},');
        // His other device saves in the same instant: one of the two has to look again.
        const save = [`users/${me.objectId}`, changes, me.sessionToken];
        const begin = performance.now();
        const answers = await Promise.all([ask('PUT', ...save), ask('PUT', ...save)]);
        took.write.push(performance.now() - begin);
        const saved = answers.filter(({ isWell }) => isWell);
        if (saved.length !== 1 || saved[0].answer.version !== turn) throw new Error(`of two devices ${saved.length} saved ${turn}`);
        if (answers.find(({ isWell }) => !isWell).answer.code !== 206) throw new Error('the other one was told something else');
    }
    const again = await timed('log in again', 'POST', 'users', device);
    if (Object.values(again.records).some(text => parseInt(text) !== writes)) throw new Error('a record is old');
}

const results = await Promise.allSettled(Array.from({ length: players }, play));
const failed = results.filter(result => result.status === 'rejected');
for (const [what, times] of Object.entries(took)) {
    times.sort((a, b) => a - b);
    const at = part => times[Math.floor(part * (times.length - 1))]?.toFixed(1);
    console.log(`${what}: ${times.length} times, half within ${at(0.5)} ms, 99 of 100 within ${at(0.99)} ms`);
}
console.log(`${players - failed.length} players done, ${failed.length} failed ${failed[0]?.reason ?? ''} ${failed[0]?.reason.cause ?? ''}`);
process.exitCode = failed.length || open.length || isCutOff || isFilled || !isLoggedIn.isWell || isFlooded ? 1 : 0;
