namespace SableFen.Server.Storage;

/// <summary>What SQLite opens without complaint, and is wrong all the same.</summary>
internal sealed class DamagedDatabaseException(string message) : Exception(message);
