-- How many questions to the characters who answer a player has had, in all and on a day.
CREATE TABLE questions (
  uid   TEXT PRIMARY KEY,
  total INTEGER NOT NULL,
  day   INTEGER NOT NULL,
  today INTEGER NOT NULL
) STRICT;
