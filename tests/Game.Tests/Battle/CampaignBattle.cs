using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Battle;

/// <summary>Tests that fight a real mission in its real place.</summary>
public class CampaignBattle : GameTables
{
    protected static VSystem System => VSystem.instance;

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
}
