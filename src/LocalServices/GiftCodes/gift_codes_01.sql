CREATE TABLE gift_code_claims (code TEXT NOT NULL, account INTEGER NOT NULL, PRIMARY KEY (code, account)) WITHOUT ROWID;
