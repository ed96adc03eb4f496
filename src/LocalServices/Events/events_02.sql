CREATE TABLE answered_popups (
    account INTEGER NOT NULL,
    popup INTEGER NOT NULL,
    PRIMARY KEY (account, popup)
) WITHOUT ROWID;
