-- What an older server kept in tables of its library. server/test knows what opens them.
CREATE TABLE "_User" (
    "objectId" text, username text, _hashed_password text, "authData" jsonb, version double precision, records jsonb,
    objects jsonb, statistics jsonb, "displayName" text, "pushToken" text, "updatedAt" timestamptz DEFAULT now()
);
INSERT INTO "_User" ("objectId", username, _hashed_password, "authData", version, records) VALUES
    ('phone', 'BsFpATAHT62l5Y0OwOvABZhW1', NULL, '{"anonymous": {"id": "secret of a phone"}}', 7, '{"Mine": "of a phone"}'),
    ('ann', 'ann', '$2y$10$kGsh2omrXNzMbC/Y5H0VY.SWWyHujdiHt5bC3SmtxDmPMVHBji/0i', NULL, 7, '{"Mine": "of Ann"}'),
    ('idle', 'idle', NULL, NULL, NULL, NULL),
    ('intruder', 'intruder', NULL, NULL, 1, jsonb_build_object('Mine', repeat('x', 5000000)));
