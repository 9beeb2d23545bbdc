using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal;

/// <summary>
/// What is left of the worn armour; a press repairs it. It belongs on every page from which a battle starts without the loadout.
/// </summary>
public sealed class ArmorCard : Component
{
    private Sprite shield = null!;
    private Meter left = null!;

    public static ArmorCard Add(SceneObject parent, Area place) =>
        parent
            .AddCard("Armour", place.Centre(Metrics.TouchSize, Metrics.TouchSize), VSystem.instance.RepairCurrentArmor)
            .Object.Add<ArmorCard>(card => card.Build());

    /// <summary>Call whenever the page is refreshed: a battle wears the armour out without a word.</summary>
    public void Refresh()
    {
        VSystem game = VSystem.instance;
        Object.Active = game.userData.armor.ContainsKey(game.userData.curArmor);
        left.Value = game.ArmorLeft;
        shield.Color = left.Value > 0f ? Palette.Bone : Palette.Danger;
    }

    private void Build()
    {
        Area room = Object.Room();
        shield = Object.AddSymbol("Icon", "shield", room.Centre(20f, 20f).Move(0f, 4f));
        left = Object.AddMeter("Left", room.Inset(Metrics.Small, 5f).BottomPart(4f), 0f, Palette.Sea);
        ListenForLife(VSystem.instance, nameof(VSystem.ArmorItemChange), Refresh);
    }
}
