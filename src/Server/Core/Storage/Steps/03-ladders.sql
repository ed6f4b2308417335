-- A player's best run of a season. Those who have qualified are in a group, and are ranked within it.
CREATE TABLE ladder_entries (
  uid       TEXT NOT NULL REFERENCES accounts,
  ladder    TEXT NOT NULL,
  season    INTEGER NOT NULL,
  division  INTEGER NOT NULL,
  group_no  INTEGER,
  score     INTEGER NOT NULL,
  scored_ts REAL NOT NULL,
  old_place INTEGER NOT NULL DEFAULT 0,
  name      TEXT NOT NULL,
  level     INTEGER NOT NULL,
  abilities TEXT NOT NULL,
  PRIMARY KEY (uid, ladder, season)
) STRICT;

CREATE INDEX ladder_groups ON ladder_entries (ladder, season, division, group_no);

-- The challenge that a player has started and not ended.
CREATE TABLE ladder_runs (
  uid          TEXT NOT NULL REFERENCES accounts,
  ladder       TEXT NOT NULL,
  challenge_id TEXT NOT NULL,
  PRIMARY KEY (uid, ladder)
) STRICT;
