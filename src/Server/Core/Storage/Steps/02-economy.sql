-- Lets other players find an account without learning its uid.
CREATE TABLE public_uids (
  public_uid TEXT PRIMARY KEY,
  uid        TEXT NOT NULL REFERENCES accounts
) STRICT;

CREATE TABLE wallets (
  uid  TEXT PRIMARY KEY REFERENCES accounts,
  gold INTEGER NOT NULL CHECK (gold >= 0)
) STRICT;

-- Everything that was charged or granted, each once. A wallet holds the sum of its rows.
CREATE TABLE ledger (
  uid            TEXT NOT NULL REFERENCES accounts,
  kind           TEXT NOT NULL,
  transaction_id TEXT NOT NULL,
  gold           INTEGER NOT NULL,
  ts             REAL NOT NULL,
  PRIMARY KEY (uid, kind, transaction_id)
) STRICT;

-- When something that has a cooldown was last done.
CREATE TABLE timers (
  uid  TEXT NOT NULL REFERENCES accounts,
  kind TEXT NOT NULL,
  id   TEXT NOT NULL,
  ts   REAL NOT NULL,
  PRIMARY KEY (uid, kind, id)
) STRICT;

CREATE TABLE vips (
  uid     TEXT NOT NULL REFERENCES accounts,
  vip_id  TEXT NOT NULL,
  end_ts  REAL NOT NULL,
  is_free INTEGER NOT NULL,
  PRIMARY KEY (uid, vip_id)
) STRICT;

-- What the client has to put into its save. state: 0 new, 1 taken by a client, 2 found in an uploaded save.
CREATE TABLE deliveries (
  uid     TEXT NOT NULL REFERENCES accounts,
  id      TEXT NOT NULL,
  kind    TEXT NOT NULL,
  content TEXT NOT NULL,
  state   INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (uid, id)
) STRICT;

CREATE TABLE trader_sales (
  uid       TEXT NOT NULL REFERENCES accounts,
  trader_id TEXT NOT NULL,
  seed      INTEGER NOT NULL,
  slot_id   TEXT NOT NULL,
  sold      INTEGER NOT NULL,
  PRIMARY KEY (uid, trader_id, seed, slot_id)
) STRICT;

CREATE TABLE complaints (
  uid        TEXT NOT NULL REFERENCES accounts,
  assault_id TEXT NOT NULL,
  replay_id  TEXT NOT NULL,
  ts         REAL NOT NULL,
  PRIMARY KEY (uid, assault_id, replay_id)
) STRICT;
