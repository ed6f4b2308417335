-- A clan's size and income follow from its grounds, and are kept for the lists.
CREATE TABLE clans (
  id              TEXT PRIMARY KEY,
  name            TEXT NOT NULL,
  name_key        TEXT NOT NULL UNIQUE,
  welcome_message TEXT NOT NULL,
  language        TEXT NOT NULL,
  flag            INTEGER NOT NULL,
  flag_color      INTEGER NOT NULL,
  emblem          INTEGER NOT NULL,
  emblem_color    INTEGER NOT NULL,
  score           INTEGER NOT NULL DEFAULT 0,
  size            INTEGER NOT NULL,
  gold_income     INTEGER NOT NULL
) STRICT;

CREATE VIEW clan_infos AS SELECT
  clans.*,
  (SELECT count(*) FROM clan_members WHERE clan_id = clans.id) AS members,
  (SELECT name FROM clan_members WHERE clan_id = clans.id AND role = 3) AS leader
FROM clans;

CREATE INDEX clans_by_score ON clans (score);

-- What stands there, as JSON.
CREATE TABLE clan_grounds (
  clan_id TEXT PRIMARY KEY REFERENCES clans,
  state   TEXT NOT NULL
) STRICT;

-- role: 2 member, 3 leader. kick_ts: when the leader last threw somebody out.
CREATE TABLE clan_members (
  uid             TEXT PRIMARY KEY REFERENCES accounts,
  clan_id         TEXT NOT NULL REFERENCES clans,
  role            INTEGER NOT NULL,
  name            TEXT NOT NULL,
  level           INTEGER NOT NULL,
  is_vip          INTEGER NOT NULL,
  message         TEXT NOT NULL DEFAULT '',
  location        TEXT NOT NULL DEFAULT '',
  join_ts         REAL NOT NULL,
  kick_ts         REAL NOT NULL DEFAULT 0,
  week            INTEGER NOT NULL DEFAULT 0,
  commitment      INTEGER NOT NULL DEFAULT 0,
  last_commitment INTEGER NOT NULL DEFAULT 0
) STRICT;

CREATE INDEX clan_members_by_clan ON clan_members (clan_id, join_ts);

-- A player asks one clan at a time.
CREATE TABLE clan_requests (
  uid     TEXT PRIMARY KEY REFERENCES accounts,
  id      TEXT NOT NULL UNIQUE,
  clan_id TEXT NOT NULL REFERENCES clans,
  end_ts  REAL NOT NULL,
  name    TEXT NOT NULL,
  level   INTEGER NOT NULL,
  is_vip  INTEGER NOT NULL
) STRICT;

CREATE INDEX clan_requests_by_clan ON clan_requests (clan_id);

-- What players brought in their saves. One who goes on from an older save may use a number again for something else, so the content
-- counts, too. answer: 1 taken, 2 refused. is_open: the newest save still asks.
CREATE TABLE clan_deposits (
  uid         TEXT NOT NULL REFERENCES accounts,
  progress_id TEXT NOT NULL,
  number      INTEGER NOT NULL,
  content     BLOB NOT NULL,
  answer      INTEGER NOT NULL,
  is_open     INTEGER NOT NULL,
  PRIMARY KEY (uid, progress_id, number, content)
) STRICT;
