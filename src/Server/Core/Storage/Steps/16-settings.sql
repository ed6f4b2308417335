-- What the operator has set in a player's personal configuration, as its JSON object.
ALTER TABLE accounts ADD COLUMN personal_settings TEXT NOT NULL DEFAULT '{}';
