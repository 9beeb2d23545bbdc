using System.Collections;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Rows or cards whose number varies. Each is made when first needed, and hidden instead of destroyed.</summary>
/// <param name="make">Makes the one at this index.</param>
public sealed class WidgetList<T>(Func<int, T> make) : IReadOnlyList<T>
    where T : Component
{
    private readonly List<T> made = [];

    /// <summary>How many are shown.</summary>
    public int Count { get; private set; }

    public T this[int index] => made[index];

    /// <summary>Shows one for each item and lets <paramref name="fill"/> write into it.</summary>
    public void Show<TItem>(IEnumerable<TItem> items, Action<T, TItem> fill)
    {
        Count = 0;
        foreach (TItem item in items)
        {
            if (Count == made.Count)
            {
                made.Add(make(Count));
            }

            T row = made[Count++];
            row.Object.Active = true;
            fill(row, item);
        }

        for (int i = Count; i < made.Count; i++)
        {
            made[i].Object.Active = false;
        }
    }

    public IEnumerator<T> GetEnumerator() => made.Take(Count).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
