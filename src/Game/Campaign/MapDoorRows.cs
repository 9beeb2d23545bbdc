/*
 * Makes the buttons once, in the constructor, and afterwards only moves, rewords, shows or hides
 * them. Refresh picks the doors to show in each zone and gives them consecutive indexes, in the
 * order of the table. PlaceOf turns zone, index and count into an area, and Show applies it along
 * with the changing texts, picture and badge. The places are measured from the root's room at each
 * call, so a later Refresh follows a change of its size.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Tutorial;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>Makes a button for each door and keeps the shown ones together in their zones, around the edge of the chart.</summary>
internal sealed class MapDoorRows
{
    public const float MenuHeight = 76f,
        OfferWidth = 118f,
        BattleButtonWidth = 290f;

    private const float MenuWidth = 118f,
        MenuIcon = 36f,
        TileHeight = 64f,
        ToolWidth = 90f,
        LineHeight = 15f;
    private const int MostOffers = 3,
        MostInColumn = 5,
        ToolsInRow = 3;

    private readonly SceneObject root;
    private readonly (MapDoor Door, Button Button)[] doors;

    /// <param name="root">Covers the map below the top bar, less its margins.</param>
    public MapDoorRows(SceneObject root, IEnumerable<MapDoor> table)
    {
        // Set before the doors are made, because Add measures the root through PlaceOf.
        this.root = root;
        doors = [.. table.Select(door => (door, Add(door)))];
    }

    /// <summary>
    /// Takes the door's name without "Btn". When none matches, Array.Find gives an empty pair,
    /// whose button is null.
    /// </summary>
    public Button? this[string name] => Array.Find(doors, one => one.Door.Name == name).Button;

    public void Refresh()
    {
        foreach (var zone in doors.GroupBy(one => one.Door.Zone))
        {
            // The limit comes after the filter, so when one of the first three deals ends, the
            // fourth moves up. For the other zones the length of the whole table serves as no
            // limit.
            var shown = zone.Where(one => !UnlockManager.IsWithheld(one.Door.Unlock) && (one.Door.When?.Invoke() ?? true))
                .Take(zone.Key == MapZone.Deals ? MostOffers : doors.Length)
                .ToList();
            foreach ((MapDoor door, Button button) in zone)
            {
                int index = shown.IndexOf((door, button));
                // Must come before Show, which refreshes the badge only if it is active.
                button.Object.Active = index >= 0;
                if (index >= 0)
                {
                    Show(door, button, PlaceOf(zone.Key, index, shown.Count));
                }
            }
        }
    }

    private static void Show(MapDoor door, Button button, Area place)
    {
        button.MoveTo(place);
        if (door.Zone == MapZone.Live)
        {
            // An empty or missing note falls back to the caption, so the button is not left
            // without words.
            button.SetText(door.Note?.Invoke() is { Length: > 0 } note ? note : Say(door.Caption));
        }
        else if (door.Note != null)
        {
            Label caption = button.Part<Label>("Face/Label"),
                below = button.Part<Label>("Face/Note");
            Area words = WordsOf(button);
            below.Text = door.Note();
            below.Rect = words.BottomPart(LineHeight);
            // The words have 30 units of height: with a note, caption and note get 15 each; with
            // an empty note, the caption takes all 30.
            caption.Rect = below.Text.Length > 0 ? words.TopPart(LineHeight) : words;
        }

        if (door.Picture != null)
        {
            Sprite symbol = button.Part<Sprite>("Face/Symbol");
            // A null picture brings the door's own symbol back, since an earlier call may have
            // replaced it.
            symbol.SpriteName = door.Picture() ?? Symbols.SpriteName(door.Symbol);
            _ = Core.VUtil.CheckAtlatHaveSprite(symbol) || Core.VUtil.CheckAtlasGloveHaveSprite(symbol);
        }

        if (button.Object.Get<ControlMap2DNotice>() is { IsActiveAndEnabled: true } badge)
        {
            badge.DetectNotificationShow();
        }
    }

    private Button Add(MapDoor door)
    {
        string name = $"Btn{door.Name}";
        // A provisional place, as if the door stood alone in its zone; Refresh moves the button
        // once it knows its neighbours.
        Area place = PlaceOf(door.Zone, 0, 1);
        Button button =
            door.Zone == MapZone.Tools
                ? root.AddTool(name, Say(door.Caption), place, Enter, door.Symbol)
                : root.AddButton(name, Say(door.Caption), place, Enter, symbol: door.Symbol);
        if (door.Zone != MapZone.Tools)
        {
            LayOut(door, button);
        }

        if (door.Badge is { } badge)
        {
            button.Object.Add<ControlMap2DNotice>(made => made.Text = badge);
        }

        return button;

        void Enter()
        {
            // Asked at the moment of the click, so a button made while clicks are barred works
            // later.
            if (ControlMap2D.MayClick)
            {
                door.Enter();
            }
        }
    }

    private static void LayOut(MapDoor door, Button button)
    {
        Area face = button.Face!.Room();
        float size = door.Zone == MapZone.Menu ? MenuIcon : Metrics.IconSmall;
        button.Part<Sprite>("Face/Symbol").Rect = face.TopPart(size + 2f * Metrics.Hair).Centre(size, size);
        Label caption = button.Part<Label>("Face/Label");
        caption.Rect = WordsOf(button);
        caption.MaxLines = door.Zone == MapZone.Live ? 1 : 2;
        // Show looks for this label on doors with a note outside Live, so the two conditions must
        // stay in step.
        if (door is { Note: not null, Zone: not MapZone.Live })
        {
            button.Face!.AddLabel("Note", "", TypeScale.Caption, WordsOf(button), Palette.Signal, TextAlign.Centre);
        }
    }

    /// <summary>With room for long translations.</summary>
    private static Area WordsOf(Button button) =>
        button.Face!.Room().WithoutBottom(Metrics.Hair).BottomPart(2f * LineHeight).Inset(Metrics.Small, 0f);

    /// <summary>
    /// Index and count refer to the shown doors of one zone, so hidden doors leave no gaps. Integer
    /// division gives the row or column and the remainder the place in it: tool 4 stands in the
    /// second row, second from the left; deal or side door 6 in the second column from the right,
    /// second from the top. Live doors stack upwards from just above the menu.
    /// </summary>
    private Area PlaceOf(MapZone zone, int index, int count)
    {
        Area room = root.Room();
        Area menu = room.BottomPart(MenuHeight).WithoutRight(BattleButtonWidth + Metrics.Gap);
        return zone switch
        {
            MapZone.Menu => FromLeft(menu, MathF.Min(MenuWidth, (menu.Width + Metrics.Small) / count - Metrics.Small), index),
            MapZone.Tools => FromLeft(
                room.WithoutTop(index / ToolsInRow * (Metrics.TouchSize + Metrics.Small)).TopPart(Metrics.TouchSize),
                ToolWidth,
                index % ToolsInRow
            ),
            MapZone.Deals or MapZone.Side => room.WithoutRight(index / MostInColumn * (OfferWidth + Metrics.Gap))
                .RightPart(OfferWidth)
                .WithoutTop(index % MostInColumn * (TileHeight + Metrics.Gap))
                .TopPart(TileHeight),
            _ => room.WithoutBottom(MenuHeight + Metrics.Small + index * (TileHeight + Metrics.Small))
                .BottomPart(TileHeight)
                .RightPart(BattleButtonWidth),
        };
    }

    private static Area FromLeft(Area row, float width, int index) =>
        row.WithoutLeft(index * (width + Metrics.Small)).LeftPart(width);
}
