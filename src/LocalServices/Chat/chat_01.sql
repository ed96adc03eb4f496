CREATE TABLE chat_messages (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    room TEXT NOT NULL,
    sender INTEGER NOT NULL,
    kind INTEGER NOT NULL,
    text TEXT NOT NULL,
    sticker_category INTEGER NOT NULL,
    sticker INTEGER NOT NULL,
    sent TEXT NOT NULL,
    -- A JSON array of user ids.
    helpers TEXT NOT NULL DEFAULT '[]'
);

-- The last line of its script that the made-up players of a room have said.
CREATE TABLE chat_scripts (room TEXT PRIMARY KEY, step INTEGER NOT NULL);
