CREATE TABLE mails (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL,
    type INTEGER NOT NULL,
    title TEXT NOT NULL,
    content TEXT NOT NULL,
    sender TEXT NOT NULL,
    gift TEXT NOT NULL,
    extension TEXT NOT NULL,
    sent TEXT NOT NULL,
    expires TEXT,
    is_read INTEGER NOT NULL DEFAULT 0,
    is_claimed INTEGER NOT NULL DEFAULT 0,
    -- When the player was done with it; it is deleted some days later.
    done TEXT
);
CREATE INDEX mails_by_account ON mails (account);

-- How far each account is in the mails that every player gets.
CREATE TABLE mail_series (account INTEGER PRIMARY KEY, began TEXT NOT NULL, sent INTEGER NOT NULL);
