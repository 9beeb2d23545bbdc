-- Every store transaction whose receipt was accepted. verified_at is the first time, in Unix seconds.
CREATE TABLE purchases (
    transaction_id TEXT PRIMARY KEY NOT NULL,
    player_id      TEXT NOT NULL,
    product_id     TEXT NOT NULL,
    currency       TEXT NOT NULL,
    minor_units    TEXT NOT NULL,
    verified_at    INTEGER NOT NULL
) STRICT;
