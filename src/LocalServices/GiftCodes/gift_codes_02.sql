-- What the claim was answered with, for a game that asks again because that reply was lost.
ALTER TABLE gift_code_claims ADD COLUMN reward TEXT NOT NULL DEFAULT '[]';
