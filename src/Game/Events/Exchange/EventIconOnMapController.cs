/*
 * Puts the exchange on the world map as a door and dresses up its button. In describes the door,
 * whose condition and note are callbacks, and Watch, which needs the doors' buttons to exist, adds
 * this component to the one with the same name. Created rearranges the button's face, and Step
 * swaps the symbol for the downloaded picture.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Exchange;

/// <summary>The item exchange's button on the world map, there for as long as items can be exchanged. Its picture is fetched.</summary>
public sealed class EventIconOnMapController : Component
{
    private const string DoorName = "ItemExchange";
    private const float PictureWidth = 60f;

    private Picture icon = null!;
    private Sprite symbol = null!;

    private static ItemExchange Exchange => VSystem.instance.ItemExchange;

    /// <summary>
    /// The condition is bound to the ItemExchange of this moment, whereas TimeLeft looks it up at
    /// each call.
    /// </summary>
    internal static MapDoor In(MapZone zone) =>
        new(zone, DoorName, "Item exchange", "gift", EventIconOnClick, When: Exchange.isActive, Note: TimeLeft);

    /// <summary>Watches the door's button among these.</summary>
    internal static void Watch(MapDoorRows doors) => doors[DoorName]!.Object.Add<EventIconOnMapController>();

    public static void EventIconOnClick() => GuiManager.instance.eventController.ShowEvent();

    protected override void Created()
    {
        Button button = Object.Get<Button>()!;
        symbol = button.Part<Sprite>("Face/Symbol");
        SceneObject face = button.Face!;
        Area text = face.Room().WithoutLeft(PictureWidth);
        symbol.Rect = face.Room().LeftPart(PictureWidth).Centre(40f, 40f);
        icon = face.AddPicture("Picture", symbol.Rect);
        face.AddLabel("Name", Say("Item exchange"), TypeScale.Heading, text.WithoutRight(Metrics.Gap).Move(0f, 11f));
        Label time = button.Part<Label>("Face/Label");
        (time.Rect, time.Align, time.Style) = (text.Move(0f, -13f), TextAlign.Left, TypeScale.Strong);
    }

    protected override void Step()
    {
        // Copied on each step because the picture arrives late, and goes back to null when the
        // profile's description changes.
        icon.Texture = Exchange.MapIcon;
        symbol.Alpha = icon.Texture == null ? 1f : 0f;
    }

    /// <summary>
    /// Counts to the end of exchanging, when the door goes, and not to the end of dropping that the
    /// dialog shows.
    /// </summary>
    private static string TimeLeft() => VUtil.TimeToString(Countdown.LeftUntil(Exchange.eventData.endDateExchangingItem).Ticks);
}
