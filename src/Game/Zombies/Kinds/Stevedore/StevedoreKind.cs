/*
 * Describes the boss to the game in one value, with StevedoreNeed stating what the place must
 * offer. PrepareArt readies his body, anchor, chain and container at the same time, so none of the
 * four may count on another being finished.
 */
using SableFen.Art.Creatures;
using SableFen.Art.Thrown;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A boss who throws containers and an anchor.</summary>
internal static class StevedoreKind
{
    public static readonly ZombieKind Kind = new("Stevedore", ZombieModel.Sailor, "Z_Sailor", "z_sailor")
    {
        NameId = 200327,
        Bundle = "Harbour_zombies",
        IsBoss = true,
        Entrance = Entrance.OpenArea,
        Blow = BlowMark.Heavy,
        Impact = ImpactMark.Heavy,
        Needs = new StevedoreNeed(),
        PrepareArt = () =>
            Parallel.Invoke(
                StevedoreBody.Giant.Prepare,
                Ironmongery.Anchor.Prepare,
                Ironmongery.Chain.Prepare,
                Ironmongery.Container.Prepare
            ),
        Preview = new(6.6f),
    };
}
