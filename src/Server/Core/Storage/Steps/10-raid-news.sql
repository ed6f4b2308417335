-- What the chat is to tell of an attack as soon as its replay is there, or when none comes. text: a term.
CREATE TABLE raid_news (
  raid_id  TEXT NOT NULL REFERENCES raids ON DELETE CASCADE,
  uid      TEXT NOT NULL,
  clan_id  TEXT NOT NULL,
  ts       REAL NOT NULL,
  text     TEXT NOT NULL,
  metadata TEXT NOT NULL,
  PRIMARY KEY (raid_id, uid, clan_id)
) STRICT;
