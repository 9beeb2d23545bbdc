/*
 * Describes the Chorister as a kind of zombie; its "Z_Singer" is the same name under which
 * ChoristerTemplate offers the body, so the two must agree.
 */
using SableFen.Art.Creatures;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Leads others with a howl, but is no boss.</summary>
internal static class ChoristerKind
{
    public static readonly ZombieKind Kind = new("Chorister", ZombieModel.Singer, "Z_Singer", "z_singer")
    {
        NameId = 200326,
        Bundle = "Harbour_zombies",
        Entrance = Entrance.ScriptedArea,
        Blow = BlowMark.Heavy,
        Impact = ImpactMark.Heavy,
        PrepareArt = Choristers.Prepare,
        Preview = new(2.7f),
    };
}
