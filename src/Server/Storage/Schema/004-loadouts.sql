-- What the player fought with last, in PvP; empty in other modes.
ALTER TABLE season_scores ADD COLUMN loadout TEXT NOT NULL DEFAULT '';
