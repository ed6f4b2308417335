-- What the clan's grounds weigh when an opponent is looked for.
CREATE TABLE clan_strengths (
  clan_id  TEXT PRIMARY KEY REFERENCES clans ON DELETE CASCADE,
  strength INTEGER NOT NULL
) STRICT;

-- Raids of a clan on the copy of another's grounds. state: as JSON, and null once the raid is over. enemy_id: null for a copy of the
-- clan's own grounds.
CREATE TABLE raids (
  id       TEXT PRIMARY KEY,
  clan_id  TEXT NOT NULL REFERENCES clans ON DELETE CASCADE,
  enemy_id TEXT,
  revenge  INTEGER NOT NULL,
  start_ts REAL NOT NULL,
  state    TEXT
) STRICT;

CREATE INDEX raids_by_clan ON raids (clan_id, start_ts);

CREATE TABLE raid_attackers (
  raid_id TEXT NOT NULL REFERENCES raids ON DELETE CASCADE,
  uid     TEXT NOT NULL,
  PRIMARY KEY (raid_id, uid)
) STRICT;

-- One for each member who has attacked, as the file that their game recorded.
CREATE TABLE replays (
  id      TEXT PRIMARY KEY,
  raid_id TEXT NOT NULL REFERENCES raids ON DELETE CASCADE,
  uid     TEXT NOT NULL,
  data    BLOB NOT NULL,
  UNIQUE (raid_id, uid)
) STRICT;
