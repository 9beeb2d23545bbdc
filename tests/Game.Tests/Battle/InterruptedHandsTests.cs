/*
 * Breaks in on the player's hands during a shot, a reload, a throw or a change of guns, and checks
 * that R and G still work afterwards. One test case is one kind of interruption. Within it three
 * frame lengths, six deeds and four moments make 72 rounds on a single range, so what one round
 * leaves behind meets the next. Time moves through Pass, which steps the game by the frame length
 * kept in a field.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whatever the hands were doing when something came between, the keys work afterwards. At few pictures a second, too.</summary>
public sealed class InterruptedHandsTests
{
    /// <summary>Game seconds that a frame may count for.</summary>
    private const float LongestFrame = 0.1f;

    private static readonly Dictionary<string, Action<ShootingRange>> deeds = new()
    {
        ["rest"] = _ => { },
        ["shot"] = range =>
        {
            range.Hud.OnFireBtnPressEvent(true);
            range.Hud.OnFireBtnPressEvent(false);
        },
        ["burst"] = range => range.Hud.OnFireBtnPressEvent(true),
        ["reload"] = range => range.Hud.ReloadBtnOnClick(),
        ["throw"] = range => range.Hud.BtnGrenadesOnClick(),
        ["gun change"] = range => range.Hud.BtnChangeGunOnClick(),
    };

    /// <summary>
    /// Must be above zero before Pass runs: at zero the time left would not shrink, and its loop
    /// would not end.
    /// </summary>
    private float frame;

    private static ScriptedPointer Hand => ScriptedPointer.Take();

    [Theory]
    [InlineData("menu")]
    [InlineData("graphics")]
    [InlineData("other window")]
    [InlineData("minimised")]
    [InlineData("death")]
    [InlineData("rage")]
    public void Reload_and_grenade_work_after(string interruption)
    {
        const int SubmachineGun = 1,
            MachineGun = 11;
        using var range = new ShootingRange(SubmachineGun, MachineGun);
        List<string> lost = [];
        foreach (float seconds in (float[])[1f / 60f, 0.1f, 0.3f])
        {
            frame = seconds;
            foreach ((string deed, Action<ShootingRange> begin) in deeds)
            {
                // Gives 0, 0.3, 0.6 and 0.9 s; at 0 the interruption comes before a single frame
                // has followed the deed.
                for (float moment = 0f; moment < 1f; moment += 0.3f)
                {
                    range.Player.grenadesCount = 3;
                    range.Gun.curBullet = range.Gun.clipSize;
                    begin(range);
                    Pass(moment);
                    Interrupt(range, interruption);
                    // The burst still holds the button down here; left so, its fire would run on
                    // into the checks.
                    range.Hud.OnFireBtnPressEvent(false);
                    Pass(8f);
                    // Written down before R is pressed, so the message names the state that the
                    // hands were stuck in.
                    string state = $"{deed} for {moment:0.0} s at {frame:0.00} s a frame: {range.Gun.handStatus}";
                    range.Gun.curBullet--;
                    Press(Key.R);
                    if (range.Gun.handStatus != TwoHandStatus.Reloading)
                    {
                        lost.Add($"{state}, no reload");
                    }

                    // Counted only now, since the deed itself may have thrown one.
                    int grenades = range.Player.grenadesCount;
                    Press(Key.G);
                    Pass(4f);
                    if (range.Player.grenadesCount != grenades - 1)
                    {
                        lost.Add($"{state}, no grenade");
                    }
                }
            }
        }

        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }

    private void Interrupt(ShootingRange range, string what)
    {
        switch (what)
        {
            case "menu":
                Press(Key.Escape);
                Press(Key.Escape);
                break;
            case "graphics":
                Press(Key.Escape);
                // Without an open menu the level would change in mid-battle, which is another
                // case.
                Assert.Equal(GameState.GAME_STATE_IGM, range.Game.gameCurState);
                bool isHigh = DeviceInfo.instance.performanceLevel == PerformanceLevel.High;
                // Turns to a level that is not the present one, so it is a real change in each
                // round.
                DeviceInfo.instance.performanceLevel = isHigh ? PerformanceLevel.Low : PerformanceLevel.High;
                Press(Key.Escape);
                break;
            case "other window":
                range.Game.OnApplicationFocus(false);
                Pass(0.3f);
                range.Game.OnApplicationFocus(true);
                Pass(2f); // A menu that came by itself hears nothing at first.
                Press(Key.Escape);
                break;
            case "minimised":
                range.Game.OnApplicationPause(true);
                Pass(0.3f);
                range.Game.OnApplicationPause(false);
                Pass(2f);
                Press(Key.Escape);
                break;
            case "death":
                range.Player.currentPlayerState = PlayerController.ePlayerState.Nomal; // Who throws is safe for a while.
                range.Player.BeHit(100000, (int)ZombieModel.Homeless, null, null);
                // A blow that did not kill would leave nothing to revive from, and the round would
                // prove nothing.
                Assert.True(range.Player.AlreadyDead());
                Pass(0.3f);
                Find.One<ReviveUI>()!.ReSpawn(isUseGrenades: false, isFree: true);
                break;
            case "rage":
                range.Hud.GiveBonusRage(1f);
                range.Hud.BtnPowOnClick();
                break;
        }
    }

    private void Press(Key key)
    {
        Hand.Tap(key);
        Pass(0.5f);
    }

    private void Pass(float seconds)
    {
        // A step of 0.3 s uses up only 0.1 s, so Pass(0.5) takes five steps at 0.1 and at 0.3 s a
        // frame. The 0.001 keeps a rounding remainder from adding one more.
        for (float left = seconds; left > 0.001f; left -= MathF.Min(frame, LongestFrame))
        {
            Run.Current.Step(frame);
        }
    }
}
