/*
 * Shows how many PvP medals the player has, next to a medal icon on a plate. The label is made
 * once on creation; Enabled then listens for both medal events and fills in the number.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The player's medals. The bar over the page has no place for them.</summary>
public sealed class Medals : Component
{
    private Label amount = null!;

    public static Medals Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "well", place).Object.Add<Medals>();

    protected override void Created()
    {
        Area room = Object.Room().Inset(Metrics.Small, 0f);
        Object.AddIcon("Icon", "medal", room.LeftPart(30f).Centre(Metrics.IconSmall, Metrics.IconSmall));
        amount = Object.AddLabel("Amount", "", TypeScale.Figure, room.WithoutLeft(34f), align: TextAlign.Right);
    }

    protected override void Enabled()
    {
        VSystem game = VSystem.instance;
        Listen(game, nameof(game.PvPMedalChange), Show);
        Listen(game, nameof(game.PvPMedalChangeInvi), Show);
        // The events only tell of later changes, so the present count is drawn here; else the
        // label would stay empty until then.
        Show();
    }

    private void Show() => amount.Text = VUtil.GetStringFormatNum(VSystem.instance.pvpMedal);
}
