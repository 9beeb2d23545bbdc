/*
 * Lays out one fixed page of interface, so that a single picture shows the controls, plates, type
 * styles and scripts side by side. Build cuts the root into two columns and hands each Add method
 * a group of its own with a fixed height. Each method then works only from the room of its group,
 * with a title in the top 16 units and its rows measured down from there. The methods share no
 * state. Positions are plain sums, so a taller row or group means moving whatever lies below it.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Every control in every state, the type scale, and scripts that need fallback fonts.</summary>
internal static class ControlSheet
{
    public static void Build()
    {
        SceneObject root = UiRoot.Create("Sheet").Object;
        root.AddFill("Ground", root.Room(), Palette.Night);
        // Both columns are stacked by hand with 12 units between groups: on the left 222 + 12 =
        // 234 and 234 + 164 + 12 = 410, on the right 300 + 12 = 312 and 312 + 110 + 12 = 434. Both
        // end at 552.
        Area[] columns = root.Room().Inset(Metrics.Margin * 1.5f, Metrics.Margin).Columns(2, Metrics.Margin * 1.5f);
        AddButtons(root.AddGroup("Buttons", columns[0].TopPart(222f)).Object);
        AddSwitches(root.AddGroup("Switches", columns[0].WithoutTop(234f).TopPart(164f)).Object);
        AddPlates(root.AddGroup("Plates", columns[0].WithoutTop(410f).TopPart(142f)).Object);
        AddTypeScale(root.AddGroup("Types", columns[1].TopPart(300f)).Object);
        AddScripts(root.AddGroup("Scripts", columns[1].WithoutTop(312f).TopPart(110f)).Object);
        AddList(root.AddGroup("Lists", columns[1].WithoutTop(434f).TopPart(118f)).Object);
    }

    private static void AddButtons(SceneObject group)
    {
        Area room = group.Room();
        group.AddSection("Title", "Buttons", room.TopPart(16f));
        // One row for each kind of button; a fourth kind would run past the end of this array.
        Area[] rows = room.WithoutTop(26f).Rows(3, Metrics.Gap);
        foreach ((int row, ButtonKind kind) in Enum.GetValues<ButtonKind>().Index())
        {
            Area[] places = rows[row].Columns(4, Metrics.Gap);
            string[] states = ["Normal", "Hover", "Pressed", "Disabled"];
            for (int i = 0; i < places.Length; i++)
            {
                Button button = group.AddButton($"{kind}{states[i]}", states[i], places[i], kind: kind);
                button.IsInteractable = i < 3;
                // No pointer is there to hover or press, so the message puts the button into that
                // state. The first and last columns get "None"; what sets the last apart is
                // IsInteractable, which is false only for i = 3.
                button.Object.Send(
                    i == 1 ? "OnHover"
                        : i == 2 ? "OnPress"
                        : "None",
                    true
                );
            }
        }
    }

    private static void AddSwitches(SceneObject group)
    {
        Area room = group.Room();
        group.AddSection("Title", "Toggle, slider, tabs, meter, field", room.TopPart(16f));
        // The first toggle ends at 58, the second runs from 70 to 128, and the slider takes what
        // is left from 152 on. Further down, the third row ends at 122 + 42 = 164, exactly the
        // height of the group.
        Area row = room.WithoutTop(26f).TopPart(34f);
        group.AddToggle("Off", row.LeftPart(58f), false);
        group.AddToggle("On", row.WithoutLeft(70f).LeftPart(58f), true);
        group.AddSlider("Slider", row.WithoutLeft(152f), 0.6f);

        row = room.WithoutTop(72f).TopPart(44f);
        group.AddTabs("Tabs", row.LeftPart(240f), ["Guns", "Parts", "Skins"]);
        Area[] meters = row.WithoutLeft(264f).Rows(3, 6f);
        group.AddMeter("Progress", meters[0], 0.7f, Palette.Signal);
        // The preview lies above the value, so the stretch from 0.4 to 0.55 has to show apart from
        // the filled part.
        group.AddMeter("State", meters[1], 0.4f).Preview = 0.55f;
        // Of five segments, 0.6 fills exactly three.
        group.AddMeter("Parts", meters[2], 0.6f, Palette.Signal, segments: 5);

        row = room.WithoutTop(122f).TopPart(42f);
        group.AddInput("Name", row.LeftPart(240f), "Your name");
        Area[] icons = row.WithoutLeft(264f).Columns(5, Metrics.Small);
        group.AddIcon("Cash", "cash", icons[0]);
        group.AddSymbol("Lock", "lock", icons[1].Centre(24f, 24f), Palette.Ash);
        Sprite round = group.AddIcon("Round", "star", icons[2]);
        round.Fill = 0.65f;
        round.FillDirection = FillDirection.Radial;
        group.AddIcon("Turned", "skull", icons[3]).Object.LocalAngles = new Vector3(0f, 0f, 25f);
        // Turned about the upright axis, unlike the icon before it, which turns within the page.
        // Seen flat on, 60 degrees leave half of its width.
        group.AddIcon("Edgewise", "gold", icons[4]).Object.LocalAngles = new Vector3(0f, 60f, 0f);
    }

    private static void AddPlates(SceneObject group)
    {
        Area room = group.Room();
        group.AddSection("Title", "Plates", room.TopPart(16f));
        string[] plates = ["panel", "well", "card", "card.hover", "card.selected", "card.locked"];
        // Two rows of three, flattened row by row, give exactly one place for each of the six
        // names. Another name needs another row, or the index runs out of range.
        Area[] places = [.. room.WithoutTop(26f).Rows(2, Metrics.Gap).SelectMany(row => row.Columns(3, Metrics.Gap))];
        foreach ((int i, string plate) in plates.Index())
        {
            SceneObject created = group.AddPlate(plate, plate, places[i]).Object;
            created.AddLabel("Label", plate, TypeScale.Caption, created.Room(), Palette.Ash, TextAlign.Centre);
        }
    }

    private static void AddTypeScale(SceneObject group)
    {
        Area room = group.Room();
        group.AddSection("Title", "Type scale", room.TopPart(16f));
        (string Text, TextStyle Style, float Height)[] styles =
        [
            ("BigFigure 1,240", TypeScale.BigFigure, 52f),
            ("Headline", TypeScale.Headline, 42f),
            ("Heading", TypeScale.Heading, 32f),
            ("Figure 386,500", TypeScale.Figure, 30f),
            ("Button", TypeScale.Button, 28f),
            ("Strong: a name in a row", TypeScale.Strong, 28f),
            ("Body: sentences, with [F0A63A]marks[-] in [E24B30]colour[-]", TypeScale.Body, 28f),
            ("Caption: small labels", TypeScale.Caption, 24f),
        ];
        // Starts below the title. The heights add up to 264, so the last label ends at 284 of the
        // 300 units of the group.
        float top = 20f;
        foreach ((string text, TextStyle style, float height) in styles)
        {
            // The first four characters serve as the object's name, so a shorter text would throw
            // here.
            group.AddLabel(text[..4], text, style, room.WithoutTop(top).TopPart(height));
            top += height;
        }
    }

    private static void AddScripts(SceneObject group)
    {
        Area room = group.Room();
        group.AddSection("Title", "Other scripts", room.TopPart(16f));
        string[] texts =
        [
            "Ελληνικά · Русский · Tiếng Việt",
            "한국어: 항구 격리 구역",
            "中文: 港口隔离区 · 港口隔離區",
            "ภาษาไทย: กักกันท่าเรือน้ำลึกแห่งนี้ห้ามเข้าออกโดยเด็ดขาด",
            "日本語: 港の隔離区域に入るな。夜は特に危険だ、「灯台」を見ろ。",
        ];
        // The places run down the left column first, so the first three texts fill 0 to 2. Places
        // 3 to 5 stay empty, because the right column is cut anew below.
        Area[] places = [.. room.WithoutTop(22f).Columns(2, Metrics.Margin).SelectMany(column => column.Rows(3, 0f))];
        for (int i = 0; i < 3; i++)
        {
            group.AddLabel($"Script{i}", texts[i], TypeScale.Strong, places[i]);
        }

        // Two rows instead of three: of the 88 units below the title, each long sentence gets 44,
        // where a label on the left has about 29.
        Area[] tall = room.WithoutTop(22f).Columns(2, Metrics.Margin)[1].Rows(2, 0f);
        group.AddText("Thai", texts[3], tall[0]);
        group.AddText("Japanese", texts[4], tall[1]);
    }

    private static void AddList(SceneObject group)
    {
        Area room = group.Room();
        group.AddSection("Title", "Scrolled grid", room.TopPart(16f));
        ScrollView view = group.AddScroll("List", room.WithoutTop(26f));
        Grid grid = view.Content.Add<Grid>(created =>
        {
            created.CellSize = new Vector2(79f, 44f);
            created.PerLine = 6;
        });
        // At six in a line, 21 cells make three full lines and one of three. Four lines of 44 are
        // 176 units high in a view of 92, so there is something to scroll.
        for (int i = 0; i < 21; i++)
        {
            SceneObject cell = view.Content.AddCard($"Cell{i}", new Area(0f, 0f, 79f - Metrics.Hair, 44f - Metrics.Hair)).Object;
            cell.AddLabel("Number", $"{i + 1}", TypeScale.Figure, cell.Room(), align: TextAlign.Centre);
        }

        // Every card was made at the same corner, and only this spreads them out, so it must
        // follow the loop. The offset then cuts through the first line, 30 of its 44 units down,
        // which shows whether the view clips.
        grid.Reposition();
        view.Offset = 30f;
    }
}
