-- Numbers that no longer fit into a client's.
UPDATE clans SET score = min(score, 1000000000);
UPDATE clan_members SET commitment = min(commitment, 1000000000), last_commitment = min(last_commitment, 1000000000);

-- Accounts that ended while their players founded or joined a clan left clans without members or without a leader.
DELETE FROM clan_members WHERE uid IN (SELECT uid FROM accounts WHERE is_removed = 1);
DELETE FROM clan_requests WHERE clan_id NOT IN (SELECT clan_id FROM clan_members);
DELETE FROM clan_grounds WHERE clan_id NOT IN (SELECT clan_id FROM clan_members);
DELETE FROM clans WHERE id NOT IN (SELECT clan_id FROM clan_members);
UPDATE clan_members SET role = 3 WHERE rowid IN (
  SELECT (SELECT rowid FROM clan_members WHERE clan_id = clans.id ORDER BY join_ts, rowid LIMIT 1)
  FROM clans WHERE NOT EXISTS (SELECT 1 FROM clan_members WHERE clan_id = clans.id AND role = 3));

-- The provider by whose word the key was given.
ALTER TABLE account_keys ADD COLUMN social TEXT;

ALTER TABLE ladder_runs ADD COLUMN start_ts REAL NOT NULL DEFAULT 0;
