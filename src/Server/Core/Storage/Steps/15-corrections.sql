-- The number by which a player can ask why the operator has corrected their progress; none once they have been told.
ALTER TABLE accounts ADD COLUMN cleanup_view INTEGER;
