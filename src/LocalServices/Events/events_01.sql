CREATE TABLE endless_standings (
    account INTEGER NOT NULL,
    round INTEGER NOT NULL,
    hotel INTEGER NOT NULL DEFAULT -1,
    best INTEGER NOT NULL DEFAULT 0,
    total INTEGER NOT NULL DEFAULT 0,
    goals_claimed INTEGER NOT NULL DEFAULT 0,
    prize_claimed INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (account, round)
) WITHOUT ROWID;

-- joined_at and pace stay null until the player joins a group.
CREATE TABLE tournament_standings (
    account INTEGER NOT NULL,
    round INTEGER NOT NULL,
    score INTEGER NOT NULL,
    wins INTEGER NOT NULL,
    joined_at TEXT,
    pace REAL,
    prize_claimed INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (account, round)
) WITHOUT ROWID;
