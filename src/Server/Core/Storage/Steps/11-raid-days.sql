-- On which raids a player went, and when those began. It outlives the clan: nobody may found one after the other for more raids a day.
CREATE TABLE raid_days (
  uid      TEXT NOT NULL,
  raid_id  TEXT NOT NULL,
  start_ts REAL NOT NULL,
  PRIMARY KEY (uid, raid_id)
) STRICT, WITHOUT ROWID;
