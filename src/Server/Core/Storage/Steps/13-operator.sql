-- Whom the operator keeps out, or off the ladders.
ALTER TABLE accounts ADD COLUMN is_banned INTEGER NOT NULL DEFAULT 0;
ALTER TABLE accounts ADD COLUMN is_cheater INTEGER NOT NULL DEFAULT 0;

-- Those that the player showed when the run was scored, as JSON.
ALTER TABLE ladder_entries ADD COLUMN achievements TEXT NOT NULL DEFAULT '{}';
