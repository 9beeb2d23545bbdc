/*
 * Steps whole battles frame by frame and reads the sound sources below the SoundManager's object
 * to check what is heard, from when and for how long. A test enters a mission with Enter, lets
 * frames run so that the battle and its sounds get going, acts on the battle, runs more frames and
 * then compares. Playing answers what is heard at this moment, while a Listener gathers what
 * began, or fell silent, over a stretch of frames. Game and sound state live in shared instances,
 * so a source or a zombie can be looked up just after Enter has built the battle.
 */
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

public sealed class BattleSoundTests : CampaignBattle
{
    /// <summary>
    /// Handed to Arm as a gun's id. It has to be a constant, because InlineData takes nothing else.
    /// </summary>
    private const int ArcRifle = 14;

    [Fact]
    public void A_place_is_heard_while_its_battle_goes_on_and_the_player_wants_sounds()
    {
        Enter(1102, plays: false);
        Run.Current.StepFor(3f);
        // Single also fails when the place has two such loops. The source is found by its object's
        // name, since its clip has another one, which is compared below.
        SoundSource loop = SoundManager
            .instance.Object.GetAllBelow<SoundSource>()
            .Single(source => source.Object.Name == "Sound/spin_0");
        Assert.Equal((PlaceSounds.Wind, true, true, false), (loop.Clip!.Name, loop.Loop, loop.IsPlaying, loop.IsMuted));

        // The setting mutes the loop but does not stop it, and takes effect in the next frame,
        // hence the step before the check. A pause, below, does stop it.
        System.userData.isEnableSoundEffect = false;
        Run.Current.Step();
        Assert.True(loop.IsMuted);
        System.userData.isEnableSoundEffect = true;

        System.PauseGame();
        Run.Current.Step();
        Assert.False(loop.IsPlaying);
        System.ResumeGame();
        Run.Current.Step();
        Assert.True(loop.IsPlaying);

        System.LeaveBattle();
        Assert.True(Run.Current.StepUntil(() => System.gameCurState == GameState.GAME_STATE_MAP, 30f));
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void A_place_is_silent_behind_loading_screens()
    {
        int heard = 0;
        // Finds a place's loop by its traits and not by its name, so that a loop of another place
        // would count as well.
        bool IsHeard() =>
            SoundManager
                .instance.Object.GetAllBelow<SoundSource>()
                .Any(source => source.Loop && source.KeepsVolume && source.IsPlaying);
        // Looks once in each drawn frame, so that even a single audible frame behind a loading
        // screen is counted. The null check lets it run while there is no game; nothing is counted
        // then.
        Run.Current.Join(FramePhase.Drawing, () =>
        {
            bool isLoading = System?.gameCurState is GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_LOADING_MAP;
            heard += isLoading && IsHeard() ? 1 : 0;
        });
        Enter(1102, plays: false);
        Run.Current.StepFor(3f);
        // Proves that IsHeard can find the loop at all. Without this, a filter that matches
        // nothing would give the expected zero too.
        Assert.True(IsHeard());
        System.LeaveBattle();
        Assert.True(Run.Current.StepUntil(() => System.gameCurState == GameState.GAME_STATE_MAP, 30f));
        Assert.Equal(0, heard);
    }

    /// <summary>
    /// Each end is a delegate, because these rows are made before there is a battle:
    /// Gameplay.instance and the player are looked up when the test calls it.
    /// </summary>
    public static TheoryData<string, Action> Ends =>
        new()
        {
            { "the last one was shot", () => Gameplay.instance.Win("", showsLastShot: true) },
            { "a goal was reached", () => Gameplay.instance.Win("missionOverTime") },
            { "the player was killed", () => System.player!.BeHit(100_000, 0, null, null) },
        };

    /// <summary>Without music, which would cover a hole.</summary>
    [Theory]
    [MemberData(nameof(Ends))]
    public void No_silence_lies_between_a_battle_and_its_result(string how, Action end)
    {
        var listener = new Listener();
        Enter(1102, plays: false);
        System.userData.isEnableSoundBG = false;
        Run.Current.StepFor(5f);
        // What was heard while the battle loaded and started must not count, so the measuring
        // begins right before the end.
        listener.Forget();
        end();
        Assert.True(
            Run.Current.StepUntil(() => GuiManager.instance.uiResultControl.GetControlResult() is { isEndBattle: true }, 25f),
            how
        );
        // The silence may also come after the result has appeared, so these seconds are measured
        // as well.
        Run.Current.StepFor(6f);
        Assert.InRange(listener.LongestSilence(), 0, 0.1);
    }

    /// <summary>
    /// While a boss falls, in the cutscene after him and in the slow motion after others, however slowly they are drawn: before the
    /// fanfare there is neither a hole nor a rest of the battle.
    /// </summary>
    [Theory]
    [InlineData(1205, 1f / 60f)]
    [InlineData(1205, 0.3f)]
    [InlineData(1102, 1f / 60f)]
    [InlineData(1102, 0.3f)]
    public void The_battles_music_leaves_with_the_last_picture(int mission, float frame)
    {
        Enter(mission, plays: false);
        Run.Current.StepFor(5f);
        // The source itself is kept, because its volume is to be followed down to nothing, frame
        // by frame.
        SoundSource music = Playing("Sound/Music/Battle")!;
        Gameplay.instance.Secure();
        Run.Current.StepFor(3f);
        Assert.Equal(1f, music.Volume);
        Gameplay.instance.Win("", showsLastShot: true);
        List<float> heard = [];
        while (!Gameplay.instance.showwingame)
        {
            Run.Current.Step(frame);
            heard.Add(music.Volume);
        }

        // Three quarters of the way through the frames, for example at index 75 of 100, the music
        // must be fading but still audible. That rules out both a cut at the start and one at the
        // very end. The index counts frames, so the check holds for short and long ones alike.
        Assert.InRange(heard[heard.Count * 3 / 4], 0.3f, 0.8f);
        Assert.InRange(heard[^1], 0f, 0.1f);
    }

    /// <summary>Bodies are set up far outside of the place, and taken to it a moment later.</summary>
    [Fact]
    public void Who_appears_is_heard_from_where_he_stands()
    {
        Enter(1205);
        List<string> unheard = [];
        bool IsBossThere()
        {
            // The condition is asked again and again while the battle runs, and uses that to note
            // each appearance that plays almost without volume, as it would from a body still far
            // outside.
            unheard.AddRange(
                SoundManager
                    .instance.Object.GetAllBelow<SoundSource>()
                    .Where(source => source is { IsPlaying: true, Volume: < 0.05f })
                    .Select(source => source.Clip!.Name)
                    .Where(name => name.EndsWith("/Appear", StringComparison.Ordinal))
            );
            return Playing("Sound/Zombies/Foreman/Appear") != null;
        }

        Assert.True(Run.Current.StepUntil(IsBossThere, 200f));
        Assert.Empty(unheard);
        SoundSource roar = Playing("Sound/Zombies/Foreman/Appear")!;
        Assert.InRange(roar.Volume, 0.5f, 1f);
        Assert.True(roar.IsInFront);
    }

    [Fact]
    public void Rage_brings_its_own_music_for_as_long_as_it_lasts()
    {
        // The change to the battle's row is passed to Enter as a callback, since currBattle must
        // exist before it can be set.
        Enter(1102, plays: false, () => Gameplay.instance.currBattle!.powDamageReceived = 1);
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 20f));
        Assert.Null(Playing(BattleLayers.Rage.Path));
        MainUIEvent.Instance!.Object.Child("Corners/Supplies/BtnPow")!.Active = true; // The first district has no rage yet.
        MainUIEvent.Instance.GiveBonusRage(1f);
        // The click is made when the button reports itself ready, which may take some frames after
        // the rage was given.
        Assert.True(Run.Current.StepUntil(MainUIEvent.Instance.ReadyForRage, 5f));
        MainUIEvent.Instance.BtnPowOnClick();
        Run.Current.StepFor(2f);
        Assert.Equal(1f, Playing(BattleLayers.Rage.Path)?.Volume);
        Assert.True(Run.Current.StepUntil(() => Playing(BattleLayers.Rage.Path) == null, 30f));
        Assert.NotNull(Playing("Sound/Music/Battle"));
    }

    [Fact]
    public void Only_the_last_wave_has_its_bells()
    {
        Enter(1102);
        // Set inside the condition below, so that it holds the wave of the very frame in which the
        // bells were first heard.
        int wave = -1;
        Assert.True(
            Run.Current.StepUntil(
                () => (wave = Gameplay.instance.currWaveBattle) >= 0 && Playing(BattleLayers.LastWave.Path) != null,
                200f
            )
        );
        // Waves count from 0, so of three the last is 2. The first half of the pair makes sure
        // that there was an earlier wave which could have rung wrongly.
        Assert.Equal((true, Gameplay.instance.gamePlayWaves.Count - 1), (wave > 0, wave));
        Assert.True(Run.Current.StepUntil(() => System.isGameEnded, 200f));
    }

    [Fact]
    public void A_boss_goes_up_with_a_bang()
    {
        Enter(1205, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 20f));
        // The argument is the delay in seconds: nothing is heard after 0.9, and the bang is there
        // after 0.9 + 0.2 = 1.1.
        System.zombilePool.zombiesSpawned[0].PlayBoomEffect(1f);
        Run.Current.StepFor(0.9f);
        Assert.Null(Playing("Sound/World/Explosion"));
        Run.Current.StepFor(0.2f);
        Assert.NotNull(Playing("Sound/World/Explosion"));
    }

    /// <summary>Each frame there has fewer shots than its real time would allow.</summary>
    [Fact]
    public void A_held_flame_has_no_hole_on_a_slow_machine()
    {
        const float frame = 0.4f;
        const string Flame = "Sound/GunSounds/Guns_FlameThrower_Shoot_0001";
        Enter(1102, plays: false, () => Arm(GUNID.FlameThrower));
        Run.Current.StepFor(3f);
        MainUIEvent.Instance!.OnFireBtnPressEvent(true);
        Run.Current.StepFor(1f);
        // 40 frames of 0.4 seconds make 16 seconds of fire. A missing sound gives null, which
        // differs from 1 as well, so one check finds both a hole and a drop in volume.
        for (int i = 0; i < 40; i++)
        {
            Run.Current.Step(frame);
            Assert.Equal(1f, Playing(Flame)?.Volume);
        }

        MainUIEvent.Instance.OnFireBtnPressEvent(false);
        Run.Current.Step(frame);
        Assert.Null(Playing(Flame));
    }

    [Fact]
    public void The_heart_stops_with_the_player()
    {
        Enter(1102, plays: false);
        Run.Current.StepFor(3f);
        // Three quarters of the full health leave him alive with a quarter, which is low enough
        // for the heartbeat.
        System.player!.BeHit(System.player.maxHP * 3 / 4, 0, null, null);
        Run.Current.StepFor(2f);
        Assert.NotNull(Playing("Sound/Player/LowHealth"));
        System.player.BeHit(100_000, 0, null, null);
        // Both start at the moment of death, so a heart that is never heard again gives a
        // difference of 0. Otherwise the loop moves lastBeat on with each frame in which it still
        // beats.
        double death = Clock.RealTime,
            lastBeat = death;
        while (GuiManager.instance.uiResultControl.GetControlResult() is not { isEndBattle: true })
        {
            lastBeat = Playing("Sound/Player/LowHealth") == null ? lastBeat : Clock.RealTime;
            Run.Current.Step();
        }

        Assert.InRange(lastBeat - death, 0, 0.1);
    }

    [Fact]
    public void A_reload_stands_still_in_a_pause()
    {
        Enter(1102, plays: false);
        Run.Current.StepFor(3f);
        // An empty magazine gives the reload something to do.
        System.player!.gun.curBullet = 0;
        System.player.gun.DoReload();
        Run.Current.StepFor(0.3f);
        SoundSource reload = SoundManager
            .instance.Object.GetAllBelow<SoundSource>()
            .Single(source => source.IsPlaying && source.Clip!.Name.Contains("_Reload_", StringComparison.Ordinal));
        float played = reload.PlayedSeconds;
        // The upper limit leaves at least half of the clip, so that it cannot simply run out
        // during the 0.1 seconds after the pause.
        Assert.InRange(played, 0.2f, reload.Clip!.Length / 2f);
        System.PauseGame();
        Run.Current.StepFor(5f);
        System.ResumeGame();
        Run.Current.StepFor(0.1f);
        Assert.True(reload.IsPlaying);
        // The 5 seconds of pause must not count: from 0.3 the sound may come to about 0.4, not to
        // 5.4.
        Assert.Equal(played + 0.1f, reload.PlayedSeconds, 0.05f);

        System.PauseGame();
        Run.Current.StepFor(1f);
        System.LeaveBattle();
        Assert.True(Run.Current.StepUntil(() => System.gameCurState == GameState.GAME_STATE_MAP, 30f));
        // A sound that was paused when the battle was left must be gone for good, so even resuming
        // it may not bring it back.
        reload.Resume();
        Assert.False(reload.IsPlaying);
    }

    /// <summary>Their hits have no sound of their own on a body.</summary>
    [Theory]
    [InlineData(ArcRifle)]
    [InlineData(GUNID.FlameThrower)]
    [InlineData(GUNID.SoundBreaker)]
    public void Who_is_hurt_is_heard(int gun)
    {
        Enter(1205, loaded: () => Arm(gun)); // The dead of region 1 fall to one of them at once.
        // The end of the battle also stops the wait, so the next line has to ask again whether a
        // cry was the reason.
        Assert.True(Run.Current.StepUntil(() => IsCrying() || System.isGameEnded, 300f));
        Assert.True(IsCrying());

        static bool IsCrying() => Playing("Sound/Zombies/Cry") != null || Playing("Sound/Zombies/Foreman/Cry") != null;
    }

    /// <summary>A bullet strikes him in every fourth frame.</summary>
    [Fact]
    public void Nobody_cries_out_twice_at_once()
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 20f));
        ZombieBase struck = System.zombilePool.zombiesSpawned[0];
        var listener = new Listener();
        for (int bullet = 0; bullet < 30; bullet++)
        {
            SoundManager.instance.ZombieBeHit(ZombiePart.BodyUpper, struck.ZOMBIE_TYPE, struck);
            Run.Current.Step();
            Run.Current.Step();
            Run.Current.Step();
            Run.Current.Step();
        }

        // Of 30 hits, 5 bring a cry and 25 the sound of the impact. The trailing underscore stands
        // for a group of clips, such as Hurt_Leg and Hurt_01.
        Assert.Equal((5, 25), (listener.Began("Sound/Zombies/Hurt_"), listener.Began("Sound/Impacts/Flesh")));
    }

    /// <summary>A shot that kills is felt, but the throat has only the last cry.</summary>
    [Fact]
    public void Who_dies_of_a_shot_does_not_cry_for_it_as_well()
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 20f));
        ZombieBase struck = System.zombilePool.zombiesSpawned[0];
        var listener = new Listener();
        // The blow takes his full health, and only then is the hit reported to the SoundManager.
        // That report must find him dead and leave out the cry of pain.
        struck.BeHitSkill(ZombiePart.BodyUpper, AnimSkill.None, struck.totalHP, default, default, Skill_Type.None);
        SoundManager.instance.ZombieBeHit(ZombiePart.BodyUpper, struck.ZOMBIE_TYPE, struck);
        Run.Current.StepFor(0.2f);
        Assert.Equal(
            (0, 1, 1),
            (listener.Began("Sound/Zombies/Hurt_"), listener.Began("Sound/Zombies/Death_"), listener.Began("Sound/Impacts/Flesh"))
        );
    }

    [Fact]
    public void A_last_cry_ends_the_one_before_it_and_nobody_elses()
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 1, 30f));
        Run.Current.StepFor(3f);
        ZombieBase[] two = [.. System.zombilePool.zombiesSpawned.Take(2)];
        // Leg and arm are chosen because their cries are different clips. Playing searches by
        // name, and could not tell two zombies with the same cry apart.
        SoundManager.instance.ZombieBeHit(ZombiePart.LeftLegUpper, two[0].ZOMBIE_TYPE, two[0]);
        Run.Current.Step();
        SoundManager.instance.ZombieBeHit(ZombiePart.LeftArmUpper, two[1].ZOMBIE_TYPE, two[1]);
        Run.Current.Step();
        Assert.NotNull(Playing("Sound/Zombies/Hurt_Leg"));
        Assert.NotNull(Playing("Sound/Zombies/Hurt_01"));

        two[0].BeHitSkill(ZombiePart.BodyUpper, AnimSkill.None, two[0].totalHP, default, default, Skill_Type.None);
        // Short enough that the cry of the second zombie is still going on, so its absence would
        // mean that it was cut off.
        Run.Current.StepFor(0.05f);
        Assert.Null(Playing("Sound/Zombies/Hurt_Leg"));
        Assert.NotNull(Playing("Sound/Zombies/Hurt_01"));
    }

    [Fact]
    public void The_player_has_one_throat_when_several_strike_him()
    {
        Enter(1102, plays: false);
        Run.Current.StepFor(1f);
        var listener = new Listener();
        Strike(3);
        Run.Current.StepFor(0.2f);
        Strike(1);
        // Four blows in two frames, 0.2 seconds apart, give one cry but two impacts. Half a second
        // later the throat is free again, and the next blow adds a second cry.
        Assert.Equal((1, 2), (listener.Began("Sound/Player/Hurt_"), listener.Began("Sound/Impacts/Flesh")));
        Run.Current.StepFor(0.5f);
        Strike(1);
        Assert.Equal(2, listener.Began("Sound/Player/Hurt_"));

        // The blows of one call fall between two frames and so arrive together. The step
        // afterwards lets their sounds begin before anything is counted.
        void Strike(int times)
        {
            for (int i = 0; i < times; i++)
            {
                System.player!.BeHit(1, 0, null, null);
            }

            Run.Current.Step();
        }
    }

    [Fact]
    public void Bodies_and_empty_cases_are_heard_to_fall()
    {
        Enter(1102);
        Assert.True(Run.Current.StepUntil(() => System.isGameEnded, 300f));
        // These sounds are long over by the end, so the names of the sound objects are read,
        // whether they play or not.
        string[] heard = [.. SoundManager.instance.Object.Children.Select(sound => sound.Name)];
        Assert.Contains("Sound/World/BodyFall", heard);
        Assert.Contains("Sound/Impacts/Shell", heard);
    }

    /// <summary>
    /// Compares the clip's full name and gives null when nothing matches. A paused source does not
    /// count, but a muted or very quiet one does, so tests that care for loudness check the volume
    /// themselves.
    /// </summary>
    private static SoundSource? Playing(string sound) =>
        SoundManager
            .instance.Object.GetAllBelow<SoundSource>()
            .FirstOrDefault(source => source.IsPlaying && source.Clip!.Name == sound);
}
