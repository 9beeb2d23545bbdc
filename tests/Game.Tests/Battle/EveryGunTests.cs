/*
 * Checks the guns in real campaign battles: that each design can win a mission, that shots reach
 * the distance meant for their gun, and that arrows vanish with the battle. Each test enters a
 * mission through the base class, arms the player as it loads, and then steps the run until the
 * state it needs has come.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Battle;

public sealed class EveryGunTests : CampaignBattle
{
    /// <summary>
    /// One case for each design by name, so a new gun is tested without a change here.
    /// </summary>
    public static TheoryData<string> Designs => [.. Guns.All.Select(gun => gun.Name)];

    [Theory]
    [MemberData(nameof(Designs))]
    public void Wins_a_mission_in_the_automatic_players_hands(string design)
    {
        Enter(1102, loaded: () =>
            Arm(Game.Config.ConfigManager.instance.configItem.records.Find(row => row.animName == design)!.idItem)
        );
        Assert.True(Run.Current.StepUntil(() => Gameplay.instance.showwingame || Gameplay.instance.showlosegame, 300f));
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        // A win counts only if the design was still in hand at the end, not some other gun.
        Assert.Equal(design, System.player!.gun.gunLoader!.Design!.Name);
    }

    /// <summary>In the long places of the third region, where most guns reach further.</summary>
    [Theory]
    [InlineData(GUNID.MP5, VDefine.LENGHT_RAYCAST_ENDLESS)]
    [InlineData(GUNID.FlameThrower, VDefine.LENGHT_RAYCAST_NORMAL)]
    [InlineData(GUNID.SoundBreaker, VDefine.LENGHT_RAYCAST_NORMAL)]
    public void Reaches_as_far_as_it_should(int gun, int reach)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(3101, plays: false, () => Arm(gun));
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));
        MainUIEvent.Instance!.FireDoneEvent();
        PlayerController player = System.player!;
        // The target point lies one unit beyond the reach, measured from the camera and not from
        // the muzzle.
        Assert.Equal(reach + 1f, Vector3.Distance(player.mainCamera.Object.Position, player.gun.lastTargetPoint), 0.1f);
    }

    [Fact]
    public void No_arrow_outlives_its_battle()
    {
        Enter(1102, loaded: () => Arm(GUNID.Crossbow_001));
        Assert.True(Run.Current.StepUntil(() => Find.All<ArrowInEnv>().Count > 0, 120f));
        System.player!.Object.Rotation = Angles.ToRotation(-60, 0);
        // No frame passes between this and leaving, so an arrow set off here has no time to end by
        // itself.
        System.player.gun.ArrowEffectMove(false);
        System.LeaveBattle();
        Assert.True(Run.Current.StepUntil(() => System.gameCurState == GameState.GAME_STATE_MAP, 30f));
        Assert.Empty(Find.All<Arrow>());
        Assert.Empty(Find.All<ArrowInEnv>());
    }
}
