-- Of its key and its session's token an account keeps only the hashes.
CREATE TABLE accounts (
  uid          TEXT PRIMARY KEY,
  auth_hash    BLOB NOT NULL,
  session_hash BLOB
) STRICT;
