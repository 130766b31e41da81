-- Makes room for the players, and is read at each start. The server reads and changes them, and may do nothing else.
SET search_path = '';
SET client_min_messages = warning;
SELECT to_regclass('server.player') IS NULL AS is_first, to_regclass('public."_User"') IS NOT NULL AS has_older \gset
BEGIN;
\if :is_first
CREATE ROLE server LOGIN;
ALTER ROLE server SET timezone = 'UTC';
CREATE SCHEMA server;
GRANT USAGE ON SCHEMA server TO server;
CREATE EXTENSION pgcrypto SCHEMA server;  -- for passwords
CREATE TABLE server.player (
    id text PRIMARY KEY,
    device bytea UNIQUE,  -- the hashed id of a device: it opens the account, or else name and password do
    name text UNIQUE,
    password text,
    version double precision NOT NULL DEFAULT 0,  -- of the records
    records jsonb NOT NULL DEFAULT '{}',
    objects jsonb NOT NULL DEFAULT '{}',
    statistics jsonb NOT NULL DEFAULT '{}',
    display_name text,
    push_token text,
    changed timestamptz DEFAULT now()
);
GRANT SELECT, INSERT, UPDATE ON server.player TO server;
\endif

-- An account has room for 1 MB, several times what the largest islands take, and for 2 MB in a backup, where some numbers and
-- signs are many times as long. Only the server is held to that: a backup comes back whole, also where a guest has squeezed in
-- so much that it takes more room than before. Room that changes leave behind is used again, but not given back to the disk:
-- that would take seconds, in which nothing else is cleared away.
ALTER TABLE server.player SET (toast.vacuum_truncate = off), DROP CONSTRAINT IF EXISTS has_an_end, ADD CONSTRAINT has_an_end
    CHECK (current_user <> 'server' OR greatest(pg_column_size(ROW(player.*)), octet_length(player::text) / 2) < 1e6);

-- One text for a name however its letters are written: older games kept capitals such as "Ö" and a space at the end,
-- newer ones send neither. Only the first hundred letters count. No game lets anybody write as many, and to compare
-- thousands would take seconds. The index is made anew at each start, since the system's next version may know more
-- letters.
DROP FUNCTION IF EXISTS server.plain CASCADE;
CREATE FUNCTION server.plain(name text) RETURNS text IMMUTABLE LANGUAGE sql AS $$
    SELECT translate(upper(lower(rtrim(normalize(left(name, 100), NFKC)) COLLATE "und-x-icu")), U&'\0307', '')
$$;
CREATE INDEX ON server.player USING hash (server.plain(name));

-- What an older server kept in tables of its library, here or in a backup of it. Who has come back since keeps what he has.
\if :has_older
INSERT INTO server.player
    SELECT * FROM (
        SELECT "objectId", sha256(convert_to("authData" -> 'anonymous' ->> 'id', 'UTF8')),
               CASE WHEN _hashed_password IS NOT NULL THEN username END, '$2a' || substr(_hashed_password, 4),
               coalesce(version, 0), coalesce(records, '{}'), coalesce(objects, '{}'), coalesce(statistics, '{}'),
               "displayName", "pushToken", "updatedAt"
        FROM public."_User"
    ) AS older
    WHERE pg_column_size(ROW(older.*)) < 4e6
    ON CONFLICT DO NOTHING;
DROP SCHEMA public CASCADE;
\endif
COMMIT;
