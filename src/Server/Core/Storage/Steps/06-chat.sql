-- What was said, by the channel and its own numbers, which begin with 1 and have no gaps. Only the newest are kept.
CREATE TABLE chat_messages (
  channel     TEXT NOT NULL,
  number      INTEGER NOT NULL,
  ts          INTEGER NOT NULL,
  sender      TEXT NOT NULL,
  sender_name TEXT NOT NULL,
  text        TEXT NOT NULL,
  metadata    TEXT,
  PRIMARY KEY (channel, number)
) STRICT, WITHOUT ROWID;

-- With whom a player has talked in private, and how far that was read. Each talk is here once for each of the two.
CREATE TABLE chat_contacts (
  uid     TEXT NOT NULL,
  partner TEXT NOT NULL,
  name    TEXT NOT NULL,
  ts      INTEGER NOT NULL,
  read    INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (uid, partner)
) STRICT, WITHOUT ROWID;

CREATE INDEX chat_contacts_by_time ON chat_contacts (uid, ts);

-- The numbers may have no gaps, so the messages of a player who is forgotten only lose what they say.
CREATE TRIGGER chat_forgets_players AFTER UPDATE OF is_removed ON accounts WHEN new.is_removed = 1 BEGIN
  UPDATE chat_messages SET text = '...', sender_name = '', metadata = NULL WHERE sender = new.uid;
END;
