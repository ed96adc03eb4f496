-- Databases from before the schema had steps already have these tables.
CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    name TEXT UNIQUE NOT NULL,
    full_name TEXT NOT NULL,
    avatar_id INTEGER NOT NULL,
    avatar_url TEXT NOT NULL,
    last_device TEXT NOT NULL DEFAULT '',
    device_name TEXT NOT NULL DEFAULT '',
    last_sync TEXT NOT NULL DEFAULT ''
);

CREATE TABLE IF NOT EXISTS saves (account INTEGER, key TEXT, text TEXT, PRIMARY KEY (account, key)) WITHOUT ROWID;
