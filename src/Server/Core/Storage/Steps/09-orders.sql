-- Every order that an outside store has confirmed, by the store's own id. It belongs to the first player who brought it, and stays taken
-- when that account ends. owner: what other players may know of the account.
CREATE TABLE store_orders (
  store    TEXT NOT NULL,
  order_id TEXT NOT NULL,
  owner    TEXT NOT NULL,
  PRIMARY KEY (store, order_id)
) STRICT, WITHOUT ROWID;

-- Orders that players have begun in a web store, until they are paid or given up. The player's game may be closed by then.
CREATE TABLE checkouts (
  uid         TEXT NOT NULL REFERENCES accounts,
  store       TEXT NOT NULL,
  order_id    TEXT NOT NULL,
  product_id  TEXT NOT NULL,
  pay_item_id TEXT NOT NULL,
  ts          REAL NOT NULL,
  PRIMARY KEY (uid, store, order_id)
) STRICT;
