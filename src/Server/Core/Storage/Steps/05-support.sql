-- When the player asked for the account's end. An account that has ended keeps its row: its devices still have to be told.
ALTER TABLE accounts ADD COLUMN delete_ts REAL;
ALTER TABLE accounts ADD COLUMN is_removed INTEGER NOT NULL DEFAULT 0;

-- The operator wants a report of this player's game, which its next start sends.
ALTER TABLE accounts ADD COLUMN wants_report INTEGER NOT NULL DEFAULT 0;

-- Keys for the player's other devices. Until a device has begun to play with its key, that only serves to look at the progress.
CREATE TABLE account_keys (
  auth_hash  BLOB PRIMARY KEY,
  uid        TEXT NOT NULL REFERENCES accounts,
  given_ts   REAL NOT NULL,
  is_visitor INTEGER NOT NULL
) STRICT;

-- Requests that a player has shown to the messenger's bot. They belong to the first account that asks for them.
CREATE TABLE messenger_requests (
  guid         TEXT PRIMARY KEY,
  social_uid   TEXT NOT NULL,
  confirmed_ts REAL NOT NULL,
  uid          TEXT REFERENCES accounts
) STRICT;

CREATE TABLE social_links (
  social     TEXT NOT NULL,
  social_uid TEXT NOT NULL,
  uid        TEXT NOT NULL REFERENCES accounts,
  PRIMARY KEY (social, social_uid)
) STRICT;
