namespace SableFen.Game.PlayerData;

/// <summary>
/// How often each box has been opened in which way. A counter is one number: box, way, openings in all and today, with 1, 1, 2 and
/// 2 digits from the left.
/// </summary>
public sealed partial class MiniEventStoreData
{
    private const int Box = 100_000,
        Way = 10_000,
        InAll = 100,
        Most = 99;

    /// <summary>All boxes together.</summary>
    public int TimesOpened => rankclaimed.Sum(counter => counter / InAll % InAll);

    public int GetTimeOpen(int _boxid, int _opentype) => Counter(_boxid, _opentype) / InAll % InAll;

    public int GetTimeOpenInDay(int _boxid, int _opentype) => Counter(_boxid, _opentype) % InAll;

    /// <summary>Counts stop at 99: one more would spill into the way's digit.</summary>
    public void SetTimeOpen(int _boxid, int _opentype, int _opentime, int _openinday)
    {
        rankclaimed.RemoveAll(counter => IsOf(counter, _boxid, _opentype));
        rankclaimed.Add(_boxid * Box + _opentype * Way + Math.Min(_opentime, Most) * InAll + Math.Min(_openinday, Most));
    }

    public void ResetTimeOpenInDay() => rankclaimed = rankclaimed.ConvertAll(counter => counter / InAll * InAll);

    /// <summary>When the first free opening is due. A box's clock begins when it is first asked.</summary>
    public long GetNextFreeByBoxId(int id, long now) =>
        timenextfree.TryGetValue(id, out long next) ? next : timenextfree[id] = now;

    public void SetNextFreeByBoxId(int id, long time) => timenextfree[id] = time;

    private static bool IsOf(int counter, int box, int way) => counter / Box == box && counter / Way % 10 == way;

    private int Counter(int box, int way) => rankclaimed.Find(counter => IsOf(counter, box, way));
}
