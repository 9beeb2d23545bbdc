using System.Buffers.Binary;

namespace SableFen.Game.Core;

/// <summary>Lists as texts, and texts cleaned of what does not belong in them.</summary>
public static partial class VUtil
{
    /// <summary>Every item followed by ";".</summary>
    public static string List2String(IEnumerable<string>? list) =>
        list == null ? "" : string.Concat(list.Select(item => item + ";"));

    public static List<string> String2List(string str) => [.. str.Split(';', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>"none" for nothing, else the items joined by "-".</summary>
    public static string ArrayToMergeString(string[]? strArrays) =>
        strArrays is { Length: > 0 } ? string.Join('-', strArrays) : "none";

    /// <summary>Most significant byte first.</summary>
    public static byte[] IntToBytes(int num)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, num);
        return bytes;
    }

    /// <summary>Without any white space: names of files.</summary>
    public static string AntiSpace(string filename) => string.Concat(filename.Where(letter => !char.IsWhiteSpace(letter)));

    /// <summary>Without double quotes.</summary>
    public static string JSONTrim(string str) => str.Replace("\"", "");

    public static void AddValueToDic(Dictionary<int, int> dic, int key, int value) =>
        dic[key] = dic.GetValueOrDefault(key) + value;
}
