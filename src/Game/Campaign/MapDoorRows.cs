using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Tutorial;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>Makes a button for each door and keeps the shown ones together in their zones, around the edge of the chart.</summary>
internal sealed class MapDoorRows
{
    public const float MenuHeight = 76f,
        OfferWidth = 86f,
        BattleButtonWidth = 290f;

    private const float MenuWidth = 90f,
        TileHeight = 64f;
    private const int MostOffers = 3,
        MostInColumn = 5;

    private readonly SceneObject root;
    private readonly (MapDoor Door, Button Button)[] doors;

    /// <param name="root">Covers the map below the top bar, less its margins.</param>
    public MapDoorRows(SceneObject root, IEnumerable<MapDoor> table)
    {
        this.root = root;
        doors = [.. table.Select(door => (door, Add(door)))];
    }

    public Button? this[string name] => Array.Find(doors, one => one.Door.Name == name).Button;

    public void Refresh()
    {
        foreach (var zone in doors.GroupBy(one => one.Door.Zone))
        {
            var shown = zone.Where(one => !UnlockManager.IsWithheld(one.Door.Unlock) && (one.Door.When?.Invoke() ?? true))
                .Take(zone.Key == MapZone.Deals ? MostOffers : doors.Length)
                .ToList();
            foreach ((MapDoor door, Button button) in zone)
            {
                int index = shown.IndexOf((door, button));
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
        if (door.Zone != MapZone.Tools)
        {
            button.SetText(door.Note?.Invoke() is { Length: > 0 } note ? note : Say(door.Caption));
        }

        if (door.Picture != null)
        {
            Sprite symbol = button.Part<Sprite>("Face/Symbol");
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
        Button button = root.AddButton(
            $"Btn{door.Name}",
            door.Zone == MapZone.Tools ? "" : Say(door.Caption),
            PlaceOf(door.Zone, 0, 1),
            () =>
            {
                if (ControlMap2D.MayClick)
                {
                    door.Enter();
                }
            },
            symbol: door.Symbol
        );
        if (door.Zone is MapZone.Deals or MapZone.Live or MapZone.Side)
        {
            button.Part<Sprite>("Face/Symbol").Size = new(Metrics.IconSmall);
        }

        if (door.Zone != MapZone.Tools)
        {
            button.Part<Label>("Face/Label").Rect = button.Face!.Room().BottomPart(30f).Inset(Metrics.Hair, 0f); // Room for long translations.
        }

        if (door.Badge is { } badge)
        {
            button.Object.Add<ControlMap2DNotice>(made => made.Text = badge);
        }

        return button;
    }

    private Area PlaceOf(MapZone zone, int index, int count)
    {
        Area room = root.Room();
        Area menu = room.BottomPart(MenuHeight).WithoutRight(BattleButtonWidth + Metrics.Gap);
        return zone switch
        {
            MapZone.Menu => FromLeft(menu, MathF.Min(MenuWidth, (menu.Width + Metrics.Small) / count - Metrics.Small), index),
            MapZone.Tools => FromLeft(room.TopPart(Metrics.TouchSize), Metrics.TouchSize, index),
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
