/*
 * Draws one row for each ring of the target: a mark in the ring's colour and small icons for the
 * kinds of reward it may pay. Build lays out the rows with a fixed number of empty icon places,
 * and Refresh fills them from the reward table. The ring's index ties it together: it picks the
 * colour, the row and the table record, so their order must agree.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Config;

namespace SableFen.Game.Events.Crossbow;

/// <summary>The rings of the bull's-eye, and what each may pay.</summary>
public sealed class BullseyeBoard : Component
{
    /// <summary>
    /// Icon places in a row; kinds beyond this number are not drawn.
    /// </summary>
    private const int MostGoods = 6;

    private readonly List<Sprite> marks = [];
    private readonly List<Sprite[]> goods = [];

    public static BullseyeBoard Add(SceneObject parent, Area place) =>
        parent.AddGroup("BullseyeBoard", place).Object.Add<BullseyeBoard>(made => made.Build());

    public void Refresh()
    {
        marks.ForEach(mark => mark.ShowMiniEvent("Ring"));
        foreach ((int ring, Sprite[] icons) in goods.Index())
        {
            // "MONEY&GOLD|MONEY" gives two kinds, MONEY and GOLD. A ring without a record gives
            // none, and its icons are all hidden.
            string[] kinds =
            [
                .. (ConfigManager.instance.configCrossbowBullseyeRewardInfo.GetRecordsById(ring)?.Type ?? "")
                    .Split(['&', '|'], StringSplitOptions.RemoveEmptyEntries)
                    .Distinct(),
            ];
            foreach ((int i, Sprite icon) in icons.Index())
            {
                // Places left over are switched off, as an earlier Refresh may have filled them.
                icon.Object.Active = i < kinds.Length;
                if (i < kinds.Length)
                {
                    Show(icon, kinds[i]);
                }
            }
        }
    }

    private static void Show(Sprite icon, string kind)
    {
        // An empty name marks the kinds drawn from the mini event pictures: PIECE gets the
        // crossbow piece, and whatever else is left gets the arrows.
        string name = kind switch
        {
            "MONEY" => "cash",
            "GOLD" => "gold",
            "GRENADE" => "grenade",
            "AIDKID" => "aidKit",
            _ => "",
        };
        if (name != "")
        {
            icon.Show(Sprite.InterfaceAtlas, Icons.SpriteName(name));
        }
        else
        {
            icon.ShowMiniEvent(kind == "PIECE" ? "CrossbowPiece" : "Arrows");
        }
    }

    private void Build()
    {
        const float Mark = 46f,
            Row = 66f;
        int rings = (int)TargetObject.ColorIndex.Total;
        Area rows = Object.Room().Centre(MathF.Min(Object.Room().Width, 620f), rings * Row);
        for (int ring = 0; ring < rings; ring++)
        {
            // Each plate is a little lower than its row, which leaves the gap between rings. Ring
            // 2 starts 132 below the top.
            SceneObject row = Object
                .AddPlate($"Ring{ring}", "card", rows.TopPart(Row - Metrics.Small).Move(0f, -ring * Row))
                .Object;
            Area inside = row.Room().Inset(Metrics.Gap, 0f),
                place = inside.WithoutLeft(Mark + Metrics.Inset);
            Sprite mark = row.AddSprite("Mark", "", inside.LeftPart(Mark).Centre(Mark, Mark));
            // The rings share one picture, so only this tint tells them apart.
            mark.Color = TargetObject.ColorValue[ring];
            marks.Add(mark);
            goods.Add([
                .. place
                    .Columns(MostGoods, Metrics.Hair)
                    .Select((cell, i) => row.AddSprite($"Item{i}", "", cell.Centre(Metrics.IconMedium, Metrics.IconMedium))),
            ]);
        }
    }
}
