using System.Reflection;

namespace SableFen.Server.Storage;

/// <summary>The tables, as the files Schema/001-*.sql, 002-*.sql and so on make them. A database's user_version says how many have run.</summary>
internal static class Schema
{
    private static readonly string[] steps =
    [
        .. typeof(Schema)
            .Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith("Schema/", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal),
    ];

    /// <exception cref="InvalidDataException">A newer server has made the database.</exception>
    public static void Upgrade(Transaction transaction)
    {
        long version = transaction.Value<long>("PRAGMA user_version");
        if (version > steps.Length)
        {
            throw new InvalidDataException($"the database has schema version {version}, and this server knows {steps.Length}");
        }

        foreach (string step in steps.Skip((int)version))
        {
            using var reader = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(step)!);
            transaction.Execute($"{reader.ReadToEnd()}\nPRAGMA user_version = {++version};"); // A pragma takes no parameters.
        }
    }
}
