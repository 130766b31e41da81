// The players' server: accounts, their records, and what is decided away from the device. It knows the few requests that the
// game makes, and what they say reaches the database only as the values of fixed statements.
import { createHash, createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { readFileSync, watchFile } from 'node:fs';
import { statfs } from 'node:fs/promises';
import { createServer } from 'node:http';
import { runInNewContext } from 'node:vm';
import pg from 'pg';

const port = Number(process.env.PORT ?? 1337);
const second = 1000, minute = 60 * second, week = 7 * 24 * 60 * minute;

process.stderr.on('error', () => {}); // who read the log has gone; the players are still here

// What the game is told when nothing is done. It knows the codes. Returned instead of thrown, a refusal is sent all the
// same: it has the `status` and the `answer` of any reply.
class Refusal extends Error {
    constructor(status, code, error) {
        super(error);
        Object.assign(this, { status, answer: JSON.stringify({ code, error }) });
    }
}
const isUnknown = () => new Refusal(400, 105, 'the game never says this');
const isWrong = () => new Refusal(404, 101, 'wrong name or password');
const isTaken = () => new Refusal(400, 202, 'this name is taken');
const hasChanged = () => new Refusal(400, 206, 'another version lies here');
const isOver = () => new Refusal(400, 209, 'this session is over');
const isBusy = () => new Refusal(503, 1, 'one thing after another');

// A way to ask the database for the first row that it finds. A function among the values gives more of them; it is
// called only when a line to the database is free.
function ways(max) {
    const pool = new pg.Pool({
        host: process.env.DATABASE, user: 'server', database: 'postgres', max,
        connectionTimeoutMillis: 10 * second, statement_timeout: 10 * second, // the game waits no longer
    });
    pool.on('error', error => console.error(error.message)); // whoever asks next looks for the database again
    pool.on('connect', line => line.on('error', () => {})); // who is asking hears of it
    return async (statement, ...values) => {
        const line = await pool.connect();
        try {
            const given = values.flatMap(value => typeof value === 'function' ? value() : [value]);
            return (await line.query(statement, given)).rows[0];
        } catch (error) {
            throw /^2[23]/.test(error.code) ? isUnknown() : error; // the database finds fault with a value
        } finally {
            setImmediate(() => line.release()); // the next values may take a while to read: others come in between
        }
    };
}
const ask = ways(20);
const askSlowly = ways(2); // a password takes a while, and wrong ones keep nobody else waiting
const makeSlowly = ways(1); // nor do many new accounts, each of which finds the names of those before it
const askInTurn = ways(1);

// Whether a player has more than islands mostly take. What is large on the disk is found without being read, and only
// the rest is unpacked and measured: to measure every row whole would take fifty times as long.
const hasMuch = `
    SELECT FROM player WHERE id = $1 AND (
        pg_column_size(records) + pg_column_size(objects) + pg_column_size(statistics) > 2e5
        OR pg_column_size(records || '{}') + pg_column_size(objects || '{}') + pg_column_size(statistics || '{}')
            + coalesce(octet_length(display_name), 0) + coalesce(octet_length(push_token), 0) > 2e5)`;

// A game asks one thing after another. A player who asks for more at once than a few games do would keep all others
// waiting, and is refused. Players who have or send more than islands mostly take would do so too, and each of their
// changes leaves a whole copy on the disk for a while: they take turns.
const asking = new Map(); // by player
async function askFor(id, bytes, statement, ...values) {
    const before = asking.get(id) ?? 0;
    if (before >= 3) throw isBusy();
    asking.set(id, before + 1);
    try {
        const isLarge = bytes > 2e5 || await ask(hasMuch, id);
        if (isLarge && before > 0) throw isBusy();
        return await (isLarge ? askInTurn : ask)(statement, id, ...values);
    } finally {
        if (asking.get(id) > 1) asking.set(id, asking.get(id) - 1);
        else asking.delete(id);
    }
}

// --- Who it is ---

// A session is signed, and kept nowhere. All are over when the server starts anew; then the games log in again.
const key = randomBytes(32);
const sign = words => createHmac('sha256', key).update(words).digest();

function sessionOf(id) {
    const words = `${id}.${Date.now() + week}`;
    return `${words}.${sign(words).toString('hex')}`;
}

function playerOf(session = '') {
    const [id, end, signature = ''] = session.split('.');
    const right = sign(`${id}.${end}`), given = Buffer.from(signature, 'hex');
    if (given.length !== right.length || !timingSafeEqual(given, right) || end < Date.now()) throw isOver();
    return id;
}

const enter = async id => await askFor(id, 0,
    `SELECT json_build_object('objectId', id, 'sessionToken', $2::text, 'version', version, 'updatedAt', changed,
                              'records', records)::text AS answer
     FROM player WHERE id = $1`, sessionOf(id)) ?? isOver(); // the host has removed him just now

const newId = () => randomBytes(10).toString('hex');
const count = (times, who) => times.set(who, (times.get(who) ?? 0) + 1).get(who);

// Accounts without an end would fill the disk, and so end the server for all. A new one needs room there for each to grow to
// its 1 MB, with half as much and 1 GB more for what changes leave behind. From one address come a hundred an hour: a class at
// school, each with an account for the device and one by name.
const newcomers = new Map(); // by address
setInterval(() => newcomers.clear(), 60 * minute);

async function checkRoom(address) {
    const { bavail, bsize } = await statfs('.'); // the players' folder
    if (await ask(`SELECT FROM player HAVING count(*) * 1.5e6 + 1e9 > $1 + pg_total_relation_size('player')`, bavail * bsize))
        throw new Error('Nobody new gets in: the disk needs room for 1.5 MB a player, and for 1 GB more.');
    if (address && count(newcomers, address) > 100) throw isBusy(); // last: while there is no room, his game asks on and on
}

async function enterWithDevice(device, address) {
    const hash = createHash('sha256').update(device).digest();
    const known = await ask('SELECT id FROM player WHERE device = $1', hash);
    if (known) return enter(known.id);
    await checkRoom(address);
    const { id } = await ask( // he may have asked twice
        `INSERT INTO player (id, device) VALUES ($1, $2)
         ON CONFLICT (device) DO UPDATE SET device = $2 RETURNING id`, newId(), hash);
    return { status: 201, ...await enter(id) };
}

async function makeAccount(name, password, address) {
    await checkRoom(address);
    const made = await makeSlowly(
        `INSERT INTO player (id, name, password) SELECT $1, $2, crypt($3, gen_salt('bf', 10))
         WHERE NOT EXISTS (SELECT FROM player WHERE plain(name) = plain($2::text))
         ON CONFLICT (name) DO NOTHING RETURNING id`, newId(), name, password);
    if (!made) throw isTaken();
    return { status: 201, ...await enter(made.id) };
}

// After ten passwords for one player from an address, the next ones from there have to wait; after a hundred, those from
// everywhere. The one that was right last takes no time again, and never waits: others who guess keep nobody out.
const tries = new Map(), right = new Map(); // by player
setInterval(() => tries.clear(), 5 * minute);

async function logIn(name, password, address) {
    const { id, hashed } = await ask('SELECT id, password AS hashed FROM player WHERE name = $1', name) ?? {};
    const signed = sign(`${hashed} ${password}`).toString('hex');
    if (right.get(id) === signed) return enter(id);
    if (!id || tries.get(id) >= 100 || count(tries, `${id} ${address}`) > 10) throw isWrong();
    count(tries, id);
    if (!await askSlowly('SELECT FROM player WHERE id = $1 AND password = crypt($2, password)', id, password)) throw isWrong();
    right.set(id, signed);
    return enter(id);
}

// --- What he has ---

const isText = value => typeof value === 'string';
const isGone = value => value?.__op === 'Delete';
const isTextOrGone = value => isText(value) || isGone(value);

// All that the game says of a player, and with what kind of value. After a dot comes a name.
const words = new Map([
    ['records.', isTextOrGone], ['objects.', isTextOrGone], ['statistics.', Number.isFinite],
    ['version', value => value?.__op === 'Increment' && value.amount === 1], ['seen', Number.isInteger],
    ['displayName', isText], ['pushToken', isText], ['authData', value => value?.anonymous === null],
]);

// What a game has said, as the values of the statement below.
function read(parts) {
    const to = { 'records.': {}, 'objects.': {}, 'statistics.': {} };
    for (const [word, value] of Object.entries(parse(parts))) {
        const dot = word.indexOf('.') + 1;
        const kind = word.slice(0, dot) || word;
        if (!words.get(kind)?.(value)) throw isUnknown();
        if (dot) to[kind][word.slice(dot)] = isGone(value) ? null : value;
        else to[kind] = value;
    }
    return [to.version ? 1 : 0, to['records.'], to['objects.'], to['statistics.'], to.displayName, to.pushToken,
        'authData' in to, to.seen];
}

// All or nothing. Two devices may save one island in the same instant: what was made for another version than lies here
// doesn't count. Older games don't say which version they have seen; theirs counts for any.
async function change(id, bytes, parts) {
    const changed = await askFor(id, bytes,
        `UPDATE player SET version = version + $2, records = jsonb_strip_nulls(records || $3),
             objects = jsonb_strip_nulls(objects || $4), statistics = statistics || $5,
             display_name = coalesce($6, display_name), push_token = coalesce($7, push_token),
             device = CASE WHEN $8 THEN NULL ELSE device END, changed = now()
         WHERE id = $1 AND version = coalesce($9, version)
         RETURNING json_build_object('version', version, 'updatedAt', changed)::text AS answer`,
        () => read(parts));
    if (!changed) throw hasChanged();
    return changed;
}

const getObjects = id => askFor(id, 0,
    `SELECT json_build_object('objects', objects, 'updatedAt', changed)::text AS answer FROM player WHERE id = $1`);

// --- Settings ---

// The same file that a game without a server reads: JSON with comments, which is JavaScript. A change reaches the players
// at their next fetch. Whoever plays with a server is asked for his consent: something leaves his device.
const plan = 'content/outside/RemoteSettings.json';
const file = new URL(`../${plan}`, import.meta.url);
let settings = '{}';
function readSettings() {
    try {
        const records = { TermsOfService: true, ...runInNewContext(`(${readFileSync(file)}\n)`, undefined, plan) };
        settings = JSON.stringify({ params: { records } });
    } catch (error) {
        console.error(error.stack.split('\n    at ')[0]); // with its line; the players keep what they had
    }
}
readSettings();
watchFile(file, { interval: 2 * second }, readSettings);

// --- Requests ---

// What requests and answers hold in the memory. The largest makes room for the others: a small one may take its time.
const held = new Map();
let heldByAll = 0;

function hold(response, bytes) {
    if (!held.has(response)) return;
    held.set(response, held.get(response) + bytes);
    heldByAll += bytes;
    while (heldByAll > 200e6) {
        const [largest] = [...held].reduce((one, other) => other[1] > one[1] ? other : one);
        letGo(largest);
        largest.destroy();
    }
}

function letGo(response) {
    heldByAll -= held.get(response) ?? 0;
    held.delete(response);
}

// The game says a few words and long texts. To read megabytes of brackets would take seconds, and all others would wait.
function isPlain(said) {
    if (said[0] !== 0x7b) return false; // a brace: a text alone would be a list of its letters
    let left = 1000; // letters outside of the texts
    for (let i = 0, isInText = false; i < said.length && left > 0; ++i) {
        if (said[i] === 0x5c) { // a backslash: what follows it ends no text
            if (said[++i] === 0x75) left -= 100; // a letter's number: in an answer it takes six times the letter's room
        } else if (said[i] === 0x22) isInText = !isInText;
        else if (!isInText) --left;
    }
    return left > 0;
}

async function receive(request, response, longest) {
    if (!(request.headers['content-length'] <= longest)) throw isUnknown();
    const parts = [];
    response.on('close', () => parts.length = 0); // who has gone says nothing any more
    for await (const part of request) {
        hold(response, part.length + 500); // a single letter takes as much
        parts.push(part);
    }
    return parts;
}

function parse(parts) {
    const said = Buffer.concat(parts);
    if (!isPlain(said)) throw isUnknown();
    try {
        return JSON.parse(said);
    } catch {
        throw isUnknown();
    }
}

async function answer(request, response) {
    const what = `${request.method} ${request.url}`;
    if (what === 'GET /health') return ask(`SELECT '{}' AS answer`);
    if (what === 'GET /config') return { answer: settings };
    if (what === 'POST /login' || what === 'POST /users') {
        // As nginx tells it. Of IPv6 only the beginning counts: the rest can be another one each time.
        const [address] = /^([^:]*:){3}|.*/.exec(request.headers['x-real-ip'] ?? '');
        const { username, password, authData } = parse(await receive(request, response, 10e3));
        const device = authData?.anonymous?.id;
        if (what === 'POST /users' && isText(device)) return enterWithDevice(device, address);
        if (!isText(username) || !isText(password)) throw isUnknown();
        return what === 'POST /login' ? logIn(username, password, address) : makeAccount(username, password, address);
    }
    const id = playerOf(request.headers['x-parse-session-token']); // as all games call it
    if (what === `GET /users/${id}?keys=objects`) return await getObjects(id) ?? isOver();
    if (what === `PUT /users/${id}`) {
        const parts = await receive(request, response, 8e6); // ten records of 300 kB, escaped
        return change(id, request.headers['content-length'], parts);
    }
    throw isUnknown();
}

async function serve(request, response) {
    if (!response.socket) return request.socket.destroy(); // no game asks on before it has its answer
    held.set(response, 0);
    response.on('close', () => letGo(response));
    const { status = 200, answer: text } = await answer(request, response).catch(error => {
        if (error instanceof Refusal) return error;
        if (!response.destroyed) console.error(error.message); // never a whole request
        return new Refusal(500, 1, 'something went wrong here');
    });
    const bytes = Buffer.from(text); // the text itself, waiting, would take several times their room
    hold(response, bytes.length);
    if (!response.destroyed) response.writeHead(status, { 'Content-Type': 'application/json' }).end(bytes);
}

const patience = 30 * second; // the game waits for ten
const server = createServer({ requestTimeout: patience, keepAliveTimeout: patience }, serve);
server.maxConnections = 5000; // with the longest headers they take 100 MB
server.maxHeadersCount = 50; // thousands of short ones would take ten times as much
server.setTimeout(patience)
    .on('error', ({ code, message }) => {
        console.error(code === 'EADDRINUSE' ? `Port ${port} is taken. PORT=${port + 1} server/start takes another.` : message);
        process.exit(1);
    })
    .listen(port, '127.0.0.1', () => console.log(`The players' server is at http://127.0.0.1:${port}`));
