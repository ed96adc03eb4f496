-- The devices that have logged in to an account.
CREATE TABLE logins (account INTEGER NOT NULL, device TEXT NOT NULL, PRIMARY KEY (account, device)) WITHOUT ROWID;
INSERT INTO logins SELECT id, last_device FROM accounts WHERE last_device != '';

-- Device and social names get separate prefixes, so that no device can pass for a social account.
UPDATE accounts SET name = 'device ' || name WHERE name NOT LIKE 'social %';
