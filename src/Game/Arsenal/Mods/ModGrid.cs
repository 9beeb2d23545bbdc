/*
 * Lays mods out in a scrolling grid: Show sorts them, shows enough empty cells and binds one
 * ModItem to each mod, while PlaceOf turns an index into the place that both lists share.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal;

/// <summary>Mods in scrolling rows of seven, over empty cells that always leave a row free.</summary>
public sealed class ModGrid
{
    public const float Width = PerLine * Cell + 9f;

    private const int PerLine = 7,
        LeastCells = 35;
    private const float Cell = 76f;

    private readonly ScrollView view;
    private readonly WidgetList<Sprite> freeSlots;
    private readonly WidgetList<ModItem> items;

    public ModGrid(SceneObject parent, Area place, Action<ModInventory> clicked)
    {
        view = parent.AddScroll("Mods", place);
        freeSlots = new(i => view.Content.AddPlate($"Free{i}", "well", PlaceOf(i)));
        items = new(i => ModItem.Add(view.Content, $"Mod{i}", PlaceOf(i), clicked));
    }

    public IReadOnlyList<ModItem> Items => items;

    public void Show(IEnumerable<ModInventory> mods)
    {
        // False sorts before true, so mods without a time limit come first; within one id the
        // highest level leads.
        List<ModInventory> sorted = [.. mods.OrderBy(mod => (mod.isLimitTime, mod.modID, -mod.level))];
        // 34 mods give 35 cells, but 35 give 42, since a full last row adds another.
        freeSlots.Show(Enumerable.Range(0, Math.Max(LeastCells, sorted.Count / PerLine * PerLine + PerLine)), (_, _) => { });
        items.Show(sorted, (item, mod) => item.Init(mod));
        view.Measure();
    }

    /// <summary>
    /// Index 9 is column 2 of row 1, so it moves 152 right and 76 down.
    /// </summary>
    private Area PlaceOf(int i) =>
        view.LocalRect.TopPart(Cell).LeftPart(Cell).Move(i % PerLine * Cell, -(i / PerLine) * Cell).Inset(2f);
}
