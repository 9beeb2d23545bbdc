/*
 * Describes this kind as plain data: the model and prefab, the one throwing attack, the marks it
 * leaves on the view, and the preview.
 */
using SableFen.Art.Creatures;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Stays back and throws flasks.</summary>
internal static class ApothecaryKind
{
    /// <summary>
    /// The prefab path must equal the one on ApothecaryTemplate.Build; Throws names the template
    /// that ZombieScientist.PackPoisons spawns its flasks from.
    /// </summary>
    public static readonly ZombieKind Kind = new(
        "Apothecary",
        ZombieModel.Scientist,
        "Prefab/Zombie/Z_Scientist_NoMecanim",
        "Z_Scientist"
    )
    {
        NameId = 5321,
        InAllModes = true,
        LeavesCorpse = false,
        Animations = AnimGlobalState.Scientist,
        Attacks = [AnimAttackType.Throw_Poison],
        Blow = BlowMark.Impact,
        Impact = ImpactMark.GreenSplash,
        Throws = ThrownTemplates.Flask,
        PrepareArt = Apothecaries.Prepare,
        Preview = new(2.6f, "Apothecary/Throw", "Apothecary/Idle"),
    };
}
