-- Whom the operator keeps off the grounds of clans.
ALTER TABLE accounts ADD COLUMN is_off_grounds INTEGER NOT NULL DEFAULT 0;
