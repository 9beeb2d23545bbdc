using System.Globalization;
using System.Runtime.InteropServices;

namespace SableFen.Game.Services;

/// <summary>A number for each ad place, 0 at first. Saved as "NAME:number;" in the places' order.</summary>
internal sealed class PlaceCounts<TPlace>
    where TPlace : struct, Enum
{
    /// <summary>The last value is their number, and no place.</summary>
    private static readonly TPlace[] places = Enum.GetValues<TPlace>()[..^1];

    private readonly Dictionary<TPlace, long> counts = [];

    public long this[TPlace place]
    {
        get => counts.GetValueOrDefault(place);
        set => counts[place] = value;
    }

    public ref long At(TPlace place) => ref CollectionsMarshal.GetValueRefOrAddDefault(counts, place, out _);

    public int Count(TPlace place) => (int)Math.Min(this[place], int.MaxValue);

    public void Clear() => counts.Clear();

    public void IncreaseAll() => Array.ForEach(places, place => this[place]++);

    /// <summary>Entries with an unknown name or a damaged number are skipped.</summary>
    public void Read(string text)
    {
        foreach (string entry in text.Split(';'))
        {
            if (
                entry.Split(':') is [var name, var digits, ..]
                && Enum.GetNames<TPlace>().Contains(name)
                && long.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out long number)
            )
            {
                this[Enum.Parse<TPlace>(name)] = number;
            }
        }
    }

    public override string ToString() => string.Concat(places.Select(place => $"{place}:{this[place]};"));
}
