-- The language that the player's mails are written in.
ALTER TABLE accounts ADD COLUMN language TEXT NOT NULL DEFAULT 'en';
