/*
 * Describes the Eel to the rest of the game: its model, the ground it needs, its blows and its
 * preview.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A boss with several heads and one life.</summary>
internal static class EelKind
{
    /// <summary>
    /// Throws is also read by the Begin of a head, which spawns its poison from it when it has
    /// none.
    /// </summary>
    public static readonly ZombieKind Kind = new("Eel", ZombieModel.GiantSnake, "Giant_Snake", "z_snake")
    {
        NameId = 200325,
        Bundle = "Railroad_zombies",
        IsBoss = true,
        Needs = new BurrowsNeed(),
        Entrance = Entrance.OpenArea,
        Blow = BlowMark.SlashOrPoison,
        Impact = ImpactMark.Heavy,
        Throws = ThrownTemplates.ButcherClot,
        PrepareArt = Eels.Prepare,
        Preview = new(10.6f)
        {
            Middle = 4.6f,
            Axis = 1.5f,
            Aside = -0.9f,
        },
    };
}
