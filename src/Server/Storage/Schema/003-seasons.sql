-- One account serves every season mode. banned_until is in Unix milliseconds, and is set by the operator.
CREATE TABLE season_accounts (
    id           TEXT PRIMARY KEY NOT NULL,
    alias        TEXT NOT NULL,
    country      TEXT NOT NULL,
    banned_until INTEGER NOT NULL DEFAULT 0
) STRICT, WITHOUT ROWID;

-- No row means full energy. The next point is counted from checkpoint, in Unix milliseconds.
CREATE TABLE season_energy (
    account    TEXT NOT NULL REFERENCES season_accounts ON DELETE CASCADE,
    mode       TEXT NOT NULL,
    points     INTEGER NOT NULL,
    checkpoint INTEGER NOT NULL,
    PRIMARY KEY (account, mode)
) STRICT, WITHOUT ROWID;

-- Battles that are paid for and whose score has not come yet.
CREATE TABLE season_battles (
    number  INTEGER PRIMARY KEY AUTOINCREMENT,
    code    TEXT NOT NULL UNIQUE,
    account TEXT NOT NULL REFERENCES season_accounts ON DELETE CASCADE,
    mode    TEXT NOT NULL
) STRICT;
CREATE INDEX season_battles_of_account ON season_battles (account, mode);

-- Rows of past seasons stay. tiebreak is minus the number of the last battle, so of equal scores the earlier one leads.
CREATE TABLE season_scores (
    account  TEXT NOT NULL REFERENCES season_accounts ON DELETE CASCADE,
    season   TEXT NOT NULL,
    score    INTEGER NOT NULL,
    tiebreak INTEGER NOT NULL,
    PRIMARY KEY (account, season)
) STRICT, WITHOUT ROWID;
CREATE INDEX season_scores_by_rank ON season_scores (season, score, tiebreak);

-- A histogram of the scores in buckets of 64 points: a rank is a sum over buckets and a count within one.
CREATE TABLE season_histogram (
    season  TEXT NOT NULL,
    bucket  INTEGER NOT NULL,
    players INTEGER NOT NULL,
    PRIMARY KEY (season, bucket)
) STRICT, WITHOUT ROWID;

CREATE TRIGGER season_score_added AFTER INSERT ON season_scores BEGIN
    INSERT INTO season_histogram VALUES (new.season, new.score / 64, 1) ON CONFLICT DO UPDATE SET players = players + 1;
END;

CREATE TRIGGER season_score_changed AFTER UPDATE OF score ON season_scores BEGIN
    UPDATE season_histogram SET players = players - 1 WHERE season = old.season AND bucket = old.score / 64;
    INSERT INTO season_histogram VALUES (new.season, new.score / 64, 1) ON CONFLICT DO UPDATE SET players = players + 1;
END;

CREATE TRIGGER season_score_removed AFTER DELETE ON season_scores BEGIN
    UPDATE season_histogram SET players = players - 1 WHERE season = old.season AND bucket = old.score / 64;
END;
