-- Times are Unix seconds.

-- The cloud copies: one tagged record a player, as the game sent it.
CREATE TABLE profiles (
    player_id TEXT PRIMARY KEY NOT NULL,
    record    BLOB NOT NULL,
    saved_at  INTEGER NOT NULL
) STRICT;

-- Friends who have joined and of whom the player has not been told yet.
CREATE TABLE invites (
    social_id TEXT PRIMARY KEY NOT NULL,
    joined    INTEGER NOT NULL
) STRICT;

CREATE TABLE feedback (
    id          INTEGER PRIMARY KEY,
    received_at INTEGER NOT NULL,
    body        TEXT NOT NULL
) STRICT;
