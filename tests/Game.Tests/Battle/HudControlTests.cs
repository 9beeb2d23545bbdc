/*
 * Drives a running battle through keys, mouse and HUD buttons, and checks who gets the input while
 * a menu, a message box or a revive question is in the way. Each test builds its own HudFixture,
 * feeds presses into its scripted pointer and then runs frames, because a press has no effect
 * until a frame reads it. PressKey runs those frames itself, while Pointer.Press and Click need a
 * Pass or Step after them. The waits between steps let fades, shakes and throws finish, so
 * shortening one can change what the next press does.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Tests.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle;

/// <summary>Keys, buttons and mouse of a battle, and who may take them away.</summary>
public sealed class HudControlTests
{
    /// <summary>
    /// The same key is pressed four times: once freely, once under a message box, once during the
    /// revive question and once freely again. Only the free presses may reach the button, so the
    /// count goes 1, 1, 1, 2.
    /// </summary>
    [Theory]
    [InlineData(Key.G, "Corners/Supplies/BtnGrenades")]
    [InlineData(Key.H, "Corners/Supplies/BtnAidKit")]
    [InlineData(Key.Space, "Corners/Supplies/BtnPow")]
    [InlineData(Key.F, "Corners/Supplies/SwitchBtn")]
    public void A_key_does_what_its_button_does_unless_something_lies_over_the_view(Key key, string button)
    {
        using var stage = new HudFixture();
        // The fixture leaves an empty position record, so the F row needs real left, middle and
        // right headings to turn between.
        stage.Player.newpos = new()
        {
            SwitchL = 20f,
            SwitchM = 90f,
            SwitchR = 160f,
        };
        // Space needs a full rage, and the 1.5 seconds give the gain time to arrive.
        stage.Hud.GiveBonusRage(1f);
        stage.Pass(1.5f);
        int clicks = 0;
        Button pressed = stage.Hud.Object.Child(button)!.Get<Button>()!;
        // A refused press counts like an accepted one, since the question is only whether the key
        // reached the button.
        pressed.Clicked += () => clicks++;
        pressed.Refused += () => clicks++;

        stage.PressKey(key);
        Assert.Equal(1, clicks);

        VMessageBox.instance.Show(VMessageType.OKBtnOnly, "Title", "Text", VMessageBox.instance.Hide);
        stage.PressKey(key);
        VMessageBox.instance.Hide();
        stage.Game.isGameAskRevive = true;
        stage.PressKey(key);
        Assert.Equal(1, clicks);

        stage.Game.isGameAskRevive = false;
        stage.Pass(0.1f);
        // The first Space press may have spent the rage, so it is given again before the last
        // press.
        stage.Hud.GiveBonusRage(1f);
        stage.PressKey(key);
        Assert.Equal(2, clicks);
    }

    /// <summary>On a Dvorak keyboard, say. A French one has its letters in other places again.</summary>
    [Fact]
    public void Texts_and_signs_name_the_letter_that_stands_on_the_players_key()
    {
        using var stage = new HudFixture();
        // Only the letters are changed, not the keys: R now reads P and F reads U. Both a text
        // fetched by number and a literal with {F} in it have to follow.
        Dictionary<Key, char> letters = ScriptedPointer.Take().Letters;
        (letters[Key.R], letters[Key.F]) = ('P', 'U');
        Assert.Equal("Almost empty. Press P to reload, then fire on.", VUtil.GetString(318021));
        Assert.Equal("Press U to run to the cover marked U.", UiScreen.Say("Press {F} to run to the cover marked {F}."));

        SceneObject mark = Templates.Create("RunSpritePool")!;
        stage.Pass(0.1f);
        Assert.Equal("U", mark.Below("Name")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Health starts at 10, so the first H heals to 100 and the second is refused. The single
    /// grenade goes with the first G, which leaves nothing for the second. One use of each must be
    /// logged, although there were four presses.
    /// </summary>
    [Fact]
    public void Supplies_count_when_they_are_used_and_not_when_a_press_is_refused()
    {
        using var stage = new HudFixture();
        stage.Player.grenadesCount = 1;
        stage.Player.curHP = 10;
        foreach (Key key in (Key[])[Key.H, Key.H, Key.G, Key.G])
        {
            stage.PressKey(key);
            // A throw needs its 3 seconds to finish, or the second G could be refused for being
            // too early and not for the lack of grenades.
            stage.Pass(key == Key.G ? 3f : 0f);
        }

        (object, object) logged = default;
        stage.Game.facebookEventManager.Analytics = new RecordedAnalytics(
            (_, end) => logged = (end["grenadeUsed"], end["aidkitUsed"])
        );
        TrackingManager.LogEndMission(true, "", LogDashboard.ALL);
        Assert.Equal((1, 1), logged);
        Assert.Equal((0, 2, 100), (stage.Player.grenadesCount, stage.Player.aidKitCount, stage.Player.curHP));
    }

    /// <summary>
    /// Rage starts empty, so Space is refused without any preparation, while grenades and kits have
    /// to be set to zero.
    /// </summary>
    [Theory]
    [InlineData(Key.G, "BtnGrenades")]
    [InlineData(Key.H, "BtnAidKit")]
    [InlineData(Key.Space, "BtnPow")]
    public void A_slot_with_nothing_in_it_shakes_and_sounds_refused(Key key, string slot)
    {
        using var stage = new HudFixture();
        List<bool> used = [];
        Clicks.Made += (_, isUsed) => used.Add(isUsed);
        stage.Player.grenadesCount = stage.Player.aidKitCount = 0;
        stage.Pass(0.1f);
        stage.PressKey(key);
        SceneObject button = stage.Hud.Object.Below(slot)!;
        Assert.NotEqual(0f, button.LocalAngles.Z);

        // The wait does two things: it lets the shake come to rest at angle 0 and lets the rage
        // fill, so the same key now counts as used.
        stage.Player.grenadesCount = stage.Player.aidKitCount = 1;
        stage.Hud.GiveBonusRage(1f);
        stage.Pass(1.5f);
        Assert.Equal(0f, button.LocalAngles.Z);
        stage.PressKey(key);
        Assert.Equal([false, true], used);
    }

    [Fact]
    public void The_pointer_is_captured_only_while_aiming()
    {
        using var stage = new HudFixture();
        Assert.True(Pointer.IsCaptured);

        stage.PressKey(Key.Escape);
        Assert.Equal(GameState.GAME_STATE_IGM, stage.Game.gameCurState);
        Assert.False(Pointer.IsCaptured);

        // The menu's own back key leads into the battle again.
        stage.Pass(0.4f);
        stage.PressKey(Key.Escape);
        stage.Pass(0.2f);
        Assert.Equal(GameState.GAME_STATE_ACTION_PHRASE, stage.Game.gameCurState);
        Assert.True(Pointer.IsCaptured);

        // An ended game frees the pointer even though nothing has been pressed and no menu is
        // open.
        stage.Game.isGameEnded = true;
        stage.Pass(0.1f);
        Assert.False(Pointer.IsCaptured);
    }

    /// <summary>
    /// Either flag, canHoldFire or isShoot3Steps, lets a trigger that is still down take effect
    /// once the hands are idle. With neither, the player has to pull again.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(false, false, false)]
    public void A_trigger_pulled_during_a_reload_fires_after_it_when_the_gun_may_be_held(bool hold, bool threeSteps, bool fires)
    {
        using var stage = new HudFixture();
        stage.Gun.canHoldFire = hold;
        stage.Gun.isShoot3Steps = threeSteps;
        // The hand status is set directly, so no reload animation runs and the test alone decides
        // when the reload is over.
        stage.Gun.handStatus = TwoHandStatus.Reloading;
        stage.Pointer.Press();
        stage.Pass(0.1f);
        Assert.False(stage.Hud.isFireBtnPressed);

        stage.Gun.handStatus = TwoHandStatus.Idle;
        stage.Step();
        Assert.Equal(fires, stage.Hud.isFireBtnPressed);

        stage.Pointer.Release();
        stage.Pass(0.1f);
        Assert.False(stage.Hud.isFireBtnPressed);
    }

    /// <summary>The frame that sees the button down shows the flash; the next one knows what was hit.</summary>
    [Fact]
    public void The_mouse_is_answered_at_once()
    {
        using var stage = new HudFixture();
        stage.Gun.curBullet = 5;
        stage.Pointer.Press();
        stage.Step();
        Assert.Contains(stage.Gun.effectFire, flash => flash.IsAlive);
        stage.Step();
        Assert.True(stage.Battle.IsShoted);
    }

    /// <summary>
    /// The fixture sets fireRate to 100, and the count has to end between 0.08 and 0.12 seconds.
    /// Two steps of 0.04 stay below that limit and the third passes it.
    /// </summary>
    [Fact]
    public void The_next_shot_waits_for_the_guns_interval()
    {
        using var stage = new HudFixture();
        stage.Hud.countFireRate = 0f;
        stage.Hud.countFireRateState = Game.Battle.Hud.MainUIEvent.eCountFireRate.Counting;
        stage.Step(0.04f);
        stage.Step(0.04f);
        Assert.Equal(Game.Battle.Hud.MainUIEvent.eCountFireRate.Counting, stage.Hud.countFireRateState);
        stage.Step(0.04f);
        Assert.Equal(Game.Battle.Hud.MainUIEvent.eCountFireRate.End, stage.Hud.countFireRateState);
    }

    [Fact]
    public void Developer_buttons_answer_developers_only()
    {
        using var stage = new HudFixture();
        // A bare object with the right name is enough, because OnClick is handed the object itself
        // and no Button has to raise it.
        var button = new SceneObject("BtnCheatWin", stage.Hud.Object);
        stage.Hud.OnClick(button);
        Assert.False(stage.Battle.IsDecided);

        stage.Game.isUseCheat = true;
        stage.Hud.OnClick(button);
        Assert.Equal(Gameplay.Outcome.Won, stage.Battle.Result);
    }

    [Fact]
    public void Tab_lets_developers_point_at_their_buttons()
    {
        // Cheats go on in the fixture's hook, before the battle is set up, so that the button
        // exists to be found.
        using var stage = new HudFixture(before: () => VSystem.instance.isUseCheat = true);
        SceneObject button = Find.Named("BtnCheatWin")!;
        stage.Pointer.Click(button);
        stage.Pass(0.3f);
        Assert.False(stage.Battle.IsDecided);

        // The pointer is free for another reason, and still fires.
        stage.Game.isGamePaused = true;
        stage.Pass(0.1f);
        stage.Pointer.Click(button);
        stage.Pass(0.3f);
        Assert.False(stage.Battle.IsDecided);

        stage.Game.isGamePaused = false;
        stage.Pass(0.5f); // Else it would be the second half of a double click.
        stage.PressKey(Key.Tab);
        stage.Pointer.Click(button);
        stage.Pass(0.3f);
        Assert.True(stage.Battle.IsDecided);
    }

    /// <summary>A click beside the buttons still fires then.</summary>
    [Fact]
    public void Keys_answer_while_the_pointer_is_free()
    {
        using var stage = new HudFixture(before: () => VSystem.instance.isUseCheat = true);
        stage.Gun.curBullet = 5;
        stage.PressKey(Key.Tab);
        Assert.False(Pointer.IsCaptured);
        // No button lies at this point, so the click goes to the gun and takes one round: 5
        // becomes 4.
        stage.Pointer.Click(Vector2.Zero);
        stage.Pass(0.5f);
        Assert.Equal(4, stage.Gun.curBullet);

        List<string> pressed = [];
        foreach (string button in (string[])["ReloadBtn", "BtnGrenades"])
        {
            Find.Named(button)!.Get<Button>()!.Clicked += () => pressed.Add(button);
        }

        stage.PressKey(Key.R);
        stage.PressKey(Key.G);
        Assert.Equal(["ReloadBtn", "BtnGrenades"], pressed);
    }

    /// <summary>
    /// The rows form a ring of four stops: 180, 106, 0, 235 and back to 180. The first row starts
    /// at 190 to show that a heading near a stop counts as that stop.
    /// </summary>
    [Theory]
    [InlineData(190f, 106f)]
    [InlineData(106f, 0f)]
    [InlineData(0f, 235f)]
    [InlineData(235f, 180f)]
    public void On_the_railway_the_turn_button_goes_round_to_the_left(float heading, float next)
    {
        using var stage = new HudFixture(scene: SceneID.RailRoad);
        stage.Player.Object.LocalAngles = new(0f, heading, 0f);
        stage.Hud.SwitchBtnOnClick();
        Assert.Equal(next, Angle(stage), 0.5f);
    }

    /// <summary>
    /// The middle heading decides: beyond it the turn goes left, before it right. In the last row
    /// the range crosses north, so a heading of 10 has to be read as 370, which lies beyond 360 and
    /// leads to 330.
    /// </summary>
    [Theory]
    [InlineData(20f, 90f, 160f, 100f, 20f)]
    [InlineData(20f, 90f, 160f, 60f, 160f)]
    [InlineData(330f, 360f, 390f, 10f, 330f)]
    public void Elsewhere_it_leads_to_the_other_side(float left, float middle, float right, float heading, float next)
    {
        using var stage = new HudFixture();
        stage.Player.Object.LocalAngles = new(0f, heading, 0f);
        stage.Hud.SwitchBtnFor2Dir(
            new Game.Config.ConfigPlayerPositionRecord
            {
                SwitchL = left,
                SwitchM = middle,
                SwitchR = right,
            }
        );
        Assert.Equal(next, Angle(stage), 0.5f);
    }

    /// <summary>
    /// Reads the heading the player is turning to, not the present one. The shift by 0.2 keeps a
    /// tiny error around north from reading as nearly 360: 359.9 + 360.2 is 720.1, which leaves 0.1
    /// and returns -0.1, close to the expected 0.
    /// </summary>
    private static float Angle(HudFixture stage)
    {
        var probe = new SceneObject("Probe") { LocalRotation = stage.Player.destinationRot };
        return (probe.LocalAngles.Y + 360.2f) % 360f - 0.2f;
    }
}
