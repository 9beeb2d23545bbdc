using System.Globalization;

namespace SableFen.Support;

/// <summary>What a failing disk, a full one or a stray hand does to a folder's files.</summary>
public static class Damage
{
    private static readonly string[] kinds = ["flipped", "cut", "emptied", "zeroed", "swapped", "deleted"];

    /// <summary>
    /// One for each damage, or way to play, that a test tries. SABLE_FEN_DAMAGE=2000 makes a long run of so many, and
    /// SABLE_FEN_DAMAGE=1:150 repeats seed 150.
    /// </summary>
    public static IEnumerable<int> Seeds(int usual)
    {
        int[] asked = Environment.GetEnvironmentVariable("SABLE_FEN_DAMAGE") is { Length: > 0 } text
            ? Array.ConvertAll(text.Split(':'), number => int.Parse(number, CultureInfo.InvariantCulture))
            : [usual];
        return Enumerable.Range(asked.ElementAtOrDefault(1), asked[0]);
    }

    /// <summary>Damages one file. Gives what was done.</summary>
    public static string DoTo(string folder, Random random)
    {
        string[] files = [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)];
        string file = files[random.Next(files.Length)],
            kind = kinds[random.Next(kinds.Length)];
        byte[] bytes = File.ReadAllBytes(file);

        // Headers are short, and what stands in them decides how the rest is read.
        int at = random.Next(random.Next(2) == 0 ? Math.Min(bytes.Length, 100) : bytes.Length);
        switch (kind)
        {
            case "deleted":
                File.Delete(file);
                break;
            case "swapped":
                string other = files[random.Next(files.Length)];
                File.WriteAllBytes(file, File.ReadAllBytes(other));
                File.WriteAllBytes(other, bytes);
                kind += $" with {Path.GetRelativePath(folder, other)}";
                break;
            case "flipped" when bytes.Length > 0:
                bytes[at] ^= (byte)(1 << random.Next(8));
                File.WriteAllBytes(file, bytes);
                break;
            case "zeroed":
                Array.Clear(bytes, at, Math.Min(bytes.Length - at, 512));
                File.WriteAllBytes(file, bytes);
                break;
            default:
                File.WriteAllBytes(file, kind == "cut" ? bytes[..at] : []);
                break;
        }

        return $"{Path.GetRelativePath(folder, file)} {kind} at {at} of {bytes.Length}";
    }
}
