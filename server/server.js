// The players' server: accounts, their records, and what is decided away from the device.
import { randomBytes } from 'node:crypto';
import { readFileSync, watchFile } from 'node:fs';
import { createServer } from 'node:http';
import { runInNewContext } from 'node:vm';
import { FileSystemAdapter, ParseServer } from 'parse-server';

const port = Number(process.env.PORT ?? 1337);
const nobody = {};
const player = { requiresAuthentication: true }; // and each object's own list lets only its player in

const server = new ParseServer({
    appId: 'merge-game',
    masterKey: randomBytes(32).toString('hex'), // known to nobody, and another one at each start
    serverURL: `http://127.0.0.1:${port}`,
    databaseAdapter: {
        module: 'parse-server/lib/Adapters/Storage/Postgres/PostgresStorageAdapter',
        options: { databaseOptions: { host: process.env.DATABASE, user: 'game', database: 'postgres', max: 20 } },
    },
    filesAdapter: new FileSystemAdapter(), // which must be named with it; nobody may use it
    directAccess: true,
    logLevel: 'error',
    loggerAdapter: { log: (level, what, trouble) => console.error(what, trouble?.message ?? '') }, // never a whole request
    maxUploadSize: '8mb', // ten records of 300 kB, escaped
    enableInsecureAuthAdapters: false,
    encodeParseObjectInCloudFunction: true, // the next version's way
    sessionLength: 7 * 24 * 3600, // each start of the game logs in anew
    extendSessionOnUse: true,
    accountLockout: { threshold: 10, duration: 5 }, // wrong passwords, minutes
    fileUpload: { enableForPublic: false, enableForAnonymousUser: false, enableForAuthenticatedUser: false },
    schema: {
        strict: true,
        lockSchemas: true,
        definitions: [{
            className: '_User',
            fields: {
                records: { type: 'Object' },
                version: { type: 'Number' }, // of the records
                seen: { type: 'Number' }, // the version that a change was made for; it is compared, and never kept
                objects: { type: 'Object' },
                statistics: { type: 'Object' },
                displayName: { type: 'String' },
                pushToken: { type: 'String' },
            },
            classLevelPermissions: {
                create: { '*': true }, get: player, update: player, delete: player,
                find: nobody, count: nobody, addField: nobody,
            },
        }],
    },
});
await server.start();

// A device or a password opens an account; nobody makes this machine ask elsewhere who he is.
const ways = server.config.authDataManager;
server.config.authDataManager = {
    ...ways, getValidatorForProvider: way => (way === 'anonymous' ? ways.getValidatorForProvider(way) : undefined),
};

// Two devices may save one island in the same instant. So the database itself compares, within the change: one that was
// made for another version than lies here is none. Older games don't say what they have seen; theirs always count.
await server.config.databaseController.adapter._client.none(`
    CREATE OR REPLACE FUNCTION compare_seen() RETURNS trigger LANGUAGE plpgsql AS $$ BEGIN
        IF NEW.seen <> COALESCE(OLD.version, 0) THEN RETURN NULL; END IF;
        NEW.seen := NULL;
        RETURN NEW;
    END $$;
    CREATE OR REPLACE TRIGGER compare_seen BEFORE UPDATE ON "_User"
        FOR EACH ROW WHEN (NEW.seen IS NOT NULL) EXECUTE FUNCTION compare_seen()`);

// All that players need. The server could do more, which is nobody's business.
const doors = /^\/(health|config|login|users(\/\w+)?)(\?|$)/;
const answer = (request, response) => doors.test(request.url) ? server.app(request, response) : response.writeHead(404).end('{}');
createServer(answer).listen(port, '127.0.0.1', () => console.log(`The players' server is at http://127.0.0.1:${port}`));

// The same file that a game without a server reads: JSON with comments, which is JavaScript. A change reaches the players
// at their next fetch. Whoever plays with a server is asked for his consent: something leaves his device.
const settings = new URL('../content/outside/RemoteSettings.json', import.meta.url);
async function handOut() {
    try {
        const records = { TermsOfService: true, ...runInNewContext(`(${readFileSync(settings)})`) };
        await Parse.Config.save({ records }, {}, { useMasterKey: true });
    } catch (error) {
        console.error(`${settings.pathname}: ${error.message}`); // the players keep what they had
    }
}
await handOut();
watchFile(settings, { interval: 2000 }, handOut);

// Each login leaves a session behind.
async function forgetOldSessions() {
    const old = new Parse.Query('_Session').lessThan('expiresAt', new Date());
    await old.eachBatch(sessions => Parse.Object.destroyAll(sessions, { useMasterKey: true }), { useMasterKey: true });
}
const day = 24 * 3600 * 1000;
setInterval(() => forgetOldSessions().catch(error => console.error(error.message)), day);
