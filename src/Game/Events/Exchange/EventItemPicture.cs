/*
 * Shows the exchange's item in a small plate, as its downloaded picture or as a gift symbol; the
 * two lie in the same place, and Show decides which is active.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Events.Exchange;

/// <summary>The event's item. Its picture is fetched; a gift stands in until then.</summary>
public sealed class EventItemPicture : Component
{
    private Picture picture = null!;
    private Sprite standIn = null!;

    public static EventItemPicture Add(SceneObject parent, Area place) =>
        parent.AddPlate("Item", "well", place).Object.Add<EventItemPicture>(made => made.Build());

    public void Show(Texture? icon)
    {
        // Null is a normal value here and brings the gift back, as when a new description has
        // discarded the old picture.
        picture.Texture = icon;
        picture.Object.Active = icon != null;
        standIn.Object.Active = icon == null;
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Hair);
        picture = Object.AddPicture("Picture", room);
        standIn = Object.AddSymbol("StandIn", "gift", room.Inset(Metrics.Small), Palette.Signal);
    }
}
