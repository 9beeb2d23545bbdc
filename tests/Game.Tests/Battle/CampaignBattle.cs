using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Tests that fight a real mission in its real place.</summary>
public class CampaignBattle : GameTables
{
    /// <summary>One of each type, and of the launchers both.</summary>
    protected static readonly int[] gunOfEachType =
    [
        GUNID.MP5,
        9,
        12,
        8,
        14,
        GUNID.FlameThrower,
        GUNID.GrenadeLauncher,
        GUNID.SoundBreaker,
        GUNID.Sniper_AWM,
        GUNID.Crossbow_001,
    ];

    protected static VSystem System => VSystem.instance;

    protected static List<ZombieBase> Living =>
        [.. System.zombilePool.zombiesSpawned.Where(zombie => zombie.IsRunning && !zombie.isDeadAlready)];

    /// <summary>For a theory's data.</summary>
    protected static TheoryData<int> MissionsWhere(Func<BattleConfig, bool> isOne)
    {
        using var run = new Run();
        return [.. Tables.ConfigBattleCampaign.records.Where(isOne).Select(battle => battle.battleInfoID)];
    }

    /// <summary>From the loading screen's touch on.</summary>
    /// <param name="plays">The automatic player fights; else nobody does.</param>
    /// <param name="loaded">Done while the loading screen waits for its touch.</param>
    protected static void Enter(int mission, bool plays = true, Action? loaded = null)
    {
        StraightToBattle.Begin(mission);
        Assert.True(
            Run.Current.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f),
            "The loading does not end."
        );
        loaded?.Invoke();
        System.autoPlay.isAutoPlayBattle = plays;
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
    }

    /// <summary>For <c>loaded</c>: puts another gun into the hands.</summary>
    internal static void Arm(int gun)
    {
        System.userData.guns[gun] = new InfoGun { gun_id = gun };
        System.userData.equipedItems = new Dictionary<int, int> { [0] = gun };
        System.player!.gun.UnLoadGun();
        System.player.gun.Init(0, first: true);
    }

    /// <summary>The player looks there at once.</summary>
    protected static void AimAt(Vector3 point)
    {
        PlayerController player = System.player!;
        player.Object.Rotation = player.destinationRot = Angles.LookRotation(point - player.mainCamera.Object.Position);
    }
}
