-- SHA-256 over player and record. Copies of before have none.
ALTER TABLE profiles ADD COLUMN checksum BLOB;
