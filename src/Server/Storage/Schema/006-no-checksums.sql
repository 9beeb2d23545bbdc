-- SQLite checks the file.
ALTER TABLE profiles DROP COLUMN checksum;
