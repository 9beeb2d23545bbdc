using SableFen.Art.Creatures;
using SableFen.Art.Thrown;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A boss who leaps from hook to hook.</summary>
internal static class ButcherKind
{
    public static readonly ZombieKind Kind = new("Butcher", ZombieModel.Butcher, "Z_Boss_Butcher_NoMecanim", "Z_Butcher")
    {
        NameId = 200321,
        Bundle = "EVR_TrainStation_001_zombies",
        IsBoss = true,
        CountsAsBossKill = true,
        OwnSpawnPoint = AppearPoint,
        Speed = 4.5f,
        Animations = AnimGlobalState.Butcher,
        Attacks = [AnimAttackType.Knife1, AnimAttackType.Knife1 + 1],
        Blow = BlowMark.SlashOrPoison,
        Impact = ImpactMark.GreenSplash,
        Needs = new ButcherNeed(),
        Throws = ThrownTemplates.ButcherClot,
        PrepareArt = () => Parallel.Invoke(ButcherBody.Giant.Prepare, Ironmongery.Cleaver.Prepare, Missiles.Clot.Prepare),
        Preview = new(4f),
    };

    private static SpawnPoint? AppearPoint() =>
        ButcherPositionManager.instance?.AppearPos is { } point
            ? new SpawnPoint(AppearanceType.Jump, point.Position, 0f, null, false)
            : null;
}
