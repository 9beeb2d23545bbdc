/*
 * Plays sounds through the one SoundManager and looks at what that leaves behind: which sources
 * exist beneath its object, their clips, volumes and played seconds. Time stands still until a
 * test steps its run, so sources can be read at an exact moment between two calls. The scene and
 * the player's choices are set on the VSystem, from which the manager's answers must follow, and
 * Enter does this for music. Hear goes deeper and notes each voice that a mixer of its own begins,
 * with the take and speed it got.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Art.Sound;
using SableFen.Art.Sound.Music;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Fx;

/// <summary>
/// xUnit makes a new instance for every test and every row of a theory, so each begins with a new
/// run, and Dispose ends it before the next one of this class starts.
/// </summary>
public sealed class SoundManagerTests : IDisposable
{
    /// <summary>
    /// A path is both the name of a clip and the name of the manager's child that holds its
    /// sources, which is how SourcesOf finds them.
    /// </summary>
    private const string Rifle = "Sound/GunSounds/Guns_AK47_Shoot_0001";
    private const string Flame = "Sound/GunSounds/Guns_FlameThrower_Shoot_0001";

    /// <summary>
    /// Field initializers run from top to bottom: the run must come first, since the scene object
    /// below and the manager's instance are made within it.
    /// </summary>
    private readonly Run run = new();
    private readonly VSystem system = new SceneObject("System").Add<VSystem>();
    private readonly SoundManager sounds = SoundManager.instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_sound_of_the_tables_exists()
    {
        // Assert.All passes on an empty list, so the line after this one makes sure that the table
        // has sound rows at all.
        var rows = ConfigManager.instance.configEff.GetAllConfig().Where(row => row.type == "sound").ToArray();
        Assert.NotEmpty(rows);
        Assert.All(rows, row => Assert.NotNull(SoundLibrary.Find(row.path)));

        var guns = ConfigManager.instance.configWeaponAnim.GetListRecord();
        // Each gun names up to five sounds by id. An id of -1 is left out below, and every other
        // one must lead to a path.
        var ids = guns.SelectMany(gun =>
            new[] { gun.soundShoot, gun.soundReload, gun.soundShootStart, gun.soundShootEnd, gun.soundLoad }
        );
        Assert.All(ids.Where(id => id != -1), id => Assert.NotEqual("", VUtil.GetPathEffByID(id)));
    }

    [Fact]
    public void A_sixth_play_of_a_clip_restarts_the_oldest()
    {
        float length = 0;
        for (int i = 0; i < 5; i++)
        {
            // The plays are a frame apart, so the five sources differ in age and the first is
            // clearly the oldest.
            length = sounds.PlayAudio2D(Rifle);
            run.Step();
        }

        SoundSource[] sources = SourcesOf(Rifle);
        float before = sources[0].PlayedSeconds;
        sounds.PlayAudio2D(Rifle);
        // The clip must be longer than the five frames (about 0.08 s at 60 a second), or the
        // oldest source could have ended by itself and the zero below would not prove a restart.
        Assert.True(length > 0.2f && before > 0.05f);
        Assert.Equal(0, sources[0].PlayedSeconds);
        Assert.Equal(5, SourcesOf(Rifle).Length);
    }

    [Fact]
    public void A_flame_is_one_sound_for_as_long_as_shots_feed_it()
    {
        // A play returns the length of what it starts, and 0 if it starts nothing: the first shot
        // gives more than 0, and those that only feed the flame give 0.
        Assert.True(sounds.PlayAudio2D(Flame) > 0);
        float played = 0;
        for (int shot = 0; shot < 100; shot++)
        {
            // A hundred shots 0.11 s apart keep the flame alive for 11 s. Its played seconds must
            // grow with each shot, so it neither starts anew nor gets a second source.
            run.StepFor(0.11f);
            Assert.Equal(0, sounds.PlayAudio2D(Flame));
            SoundSource flame = Assert.Single(SourcesOf(Flame));
            Assert.True(flame.PlayedSeconds > played && flame.Volume == 1f);
            played = flame.PlayedSeconds;
        }

        // Half a second without a shot is enough to end the flame. The source stays beneath the
        // manager but is silent, and the next shot counts as a start again.
        run.StepFor(0.5f);
        Assert.False(Assert.Single(SourcesOf(Flame)).IsPlaying);
        Assert.True(sounds.PlayAudio2D(Flame) > 0);

        // The trigger is released.
        sounds.GunShootEnd(null);
        // After a release the flame has only 0.2 s to end, less than the half second it was given
        // above.
        run.StepFor(0.2f);
        Assert.False(Assert.Single(SourcesOf(Flame)).IsPlaying);

        // A menu opens over the fire.
        Assert.True(sounds.PlayAudio2D(Flame) > 0);
        // Frames go on while the clock is paused, and the flame must end in them although game
        // time stands still.
        Clock.IsPaused = true;
        run.StepFor(0.2f);
        Assert.False(Assert.Single(SourcesOf(Flame)).IsPlaying);
    }

    [Fact]
    public void A_source_handed_out_is_the_callers_own()
    {
        SoundSource own = sounds.PlayAudio2DHaveControl(Rifle, true)!;
        // Twelve plays go more than twice round the five sources that the plays of a clip share.
        for (int i = 0; i < 12; i++)
        {
            sounds.PlayAudio2D(Rifle);
        }

        run.StepFor(0.1f);
        // The tolerance of 0.02 s is a little more than one frame of 1/60 s.
        Assert.Equal(0.1f, own.PlayedSeconds, 0.02f);
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_stopped()
    {
        sounds.PlayLoopSound(1, Rifle);
        run.StepFor(10f);
        // Single also shows that ten seconds of looping need no second source. The stop below
        // works at once, without a step.
        SoundSource loop = Assert.Single(AllSources());
        Assert.True(loop.IsPlaying);
        sounds.StopLoopSound(1);
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void A_place_that_is_left_is_heard_until_music_begins()
    {
        sounds.PlayLoopSound(1, Rifle);
        sounds.SetEnableSoundBG(); // The start menu's settings were closed.
        // Leaving differs from stopping: the loop plays on, here for five more seconds, and ends
        // only when a scene brings its music.
        sounds.LeaveLoopSound(1);
        run.StepFor(5f);
        // Single shows too that the closed settings have started no music, which would be a second
        // source.
        SoundSource loop = Assert.Single(AllSources());
        Assert.True(loop.IsPlaying);
        Enter(SceneID.Map);
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void A_second_headshot_within_the_first_one_is_not_heard()
    {
        string path = VUtil.GetPathEffByID(EffectID.Headshot);
        sounds.PlayHeadShotSound();
        SoundSource source = Assert.Single(SourcesOf(path));
        Assert.Equal(0.75f, source.Volume);
        run.StepFor(0.5f);
        float played = source.PlayedSeconds;
        sounds.PlayHeadShotSound();
        // Half a second after the call, a quarter of a second has been played. The value was read
        // before the second call, and as no frame lies between, a restart would show as 0 in the
        // line below.
        Assert.Equal(0.25f, played, 0.02f);
        Assert.Equal(played, source.PlayedSeconds);
    }

    /// <summary>Whatever a rival fires with the same gun.</summary>
    [Theory]
    [InlineData(0.2f, 1f)]
    [InlineData(0.07f, 0.5f)]
    public void Only_automatic_fire_makes_room_for_the_bell_of_a_headshot(float pause, float volume)
    {
        GunConfigRecord gun = ConfigManager.instance.configWeaponAnim.GetConfigByAnimName("AK47")!;
        sounds.PlayHeadShotSound();
        // In both rows the last shot falls 0.3 s after the headshot, and only the gap between the
        // player's own two shots differs: 0.2 s leaves the rifle at full volume, 0.07 s halves it.
        run.StepFor(0.3f - pause);
        sounds.GunShoot(gun);
        run.StepFor(pause);
        // The rival's shot has the same sound and falls right before the player's. If it counted,
        // the gap would be 0 and the row with 0.2 s would be halved as well.
        sounds.GunShoot(gun.soundShoot, 1f, from: Vector3.One);
        sounds.GunShoot(gun);
        Assert.Equal(volume, SourcesOf(Rifle)[^1].Volume);
    }

    /// <param name="isReady">Or its samples, and with them its length, come just after it was asked for.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Low_health_repeats_without_overlapping(bool isReady)
    {
        SoundClip heart = SoundLibrary.Find(VUtil.GetPathEffByID(EffectID.s_player_low_health01))!;
        // The length is read while the samples are there, before the release below takes them
        // away.
        float length = heart.Length;
        if (!isReady)
        {
            SoundOutput.Mixer = new SoundMixer();
            heart.Release();
        }

        int started = 0;
        // Starting from the greatest float makes the first frame count as a start, whatever has
        // been played by then.
        float last = float.MaxValue;
        for (float time = 0; time < length * 3.5f; time += 1 / 60f)
        {
            sounds.UpdateSoundHPPlayer(0.2f);
            SoundSource[] playing =
            [
                .. SourcesOf(VUtil.GetPathEffByID(EffectID.s_player_low_health01)).Where(source => source.IsPlaying),
            ];
            Assert.True(playing.Length <= 1);
            float played = playing.Sum(source => source.PlayedSeconds);
            // A start is seen as a fall in the played seconds. A pause between two beats gives a
            // sum of 0 and counts as that fall, and the beat after it, beginning at 0, is then not
            // counted twice.
            started += played < last ? 1 : 0;
            last = played;
            run.Step();
            // Loading comes after the step, so in the second row the first request finds no
            // samples and the later ones do.
            heart.Load();
        }

        // In three and a half lengths the beat begins at 0, 1, 2 and 3 lengths, which makes four.
        Assert.Equal(4, started);
    }

    /// <summary>An hour has more than a thousand of them.</summary>
    [Fact]
    public void The_dead_groan_in_many_ways()
    {
        List<TakeForm> heard = Hear("Sound/Zombies/Appear", 100, () => sounds.ZombieAppear(ZombieModel.Homeless));
        Assert.Equal(5, heard.DistinctBy(form => form.Take).Count());
        // Within any 55 groans in a row of a chunk, no take may come back at the same speed.
        Assert.All(heard.Chunk(55), minute => Assert.Distinct(minute.Select(form => (form.Take, form.Speed))));
        // Up to ten of the hundred calls may go unheard, but not more.
        Assert.InRange(heard.Count, 90, 100);
    }

    [Fact]
    public void No_shot_sounds_like_the_one_before()
    {
        GunConfigRecord gun = ConfigManager.instance.configWeaponAnim.GetConfigByAnimName("M1911")!,
            motor = ConfigManager.instance.configWeaponAnim.GetConfigByAnimName("Minigun")!;
        List<TakeForm> shots = Hear("Sound/GunSounds/Guns_M1911_Shoot_0001", 24, () => sounds.GunShoot(gun)),
            starts = Hear("Sound/GunSounds/Guns_Minigun_ShootStart_0001", 24, () => sounds.GunShootStart(motor)),
            bells = Hear("Sound/Interface/Headshot", 48, sounds.PlayHeadShotSound),
            impacts = Hear("Sound/Impacts/Wall", 24, () => sounds.BulletFreeHit(EffectType.Wall, default));
        Assert.Equal((24, 24, 24, 24), (shots.Count, starts.Count, bells.Count, impacts.Count));
        // The number of different forms is what is checked: at least half of the 24 here, and at
        // least 20 for the impacts.
        Assert.InRange(shots.Distinct().Count(), 12, 24);
        Assert.InRange(starts.Distinct().Count(), 12, 24);
        Assert.InRange(bells.Distinct().Count(), 12, 24);
        Assert.InRange(impacts.Distinct().Count(), 20, 24);
    }

    /// <summary>Twice a second.</summary>
    private List<TakeForm> Hear(string path, int times, Action play)
    {
        var mixer = new SoundMixer(isOffline: true);
        List<TakeForm> heard = [];
        mixer.VoiceMixed += (_, _) => { };
        // Other clips may begin in the same mixer, so only voices with the wanted name are kept.
        mixer.VoiceBegan += (clip, form) =>
        {
            if (clip.Name == path)
            {
                heard.Add(form);
            }
        };
        // The mixer has to be in place before the first play, or its voices would begin elsewhere
        // and the list would stay empty.
        SoundOutput.Mixer = mixer;
        float[] block = new float[SoundClip.Rate];
        for (int i = 0; i < times; i++)
        {
            play();
            run.StepFor(0.5f);
            // The block is rendered after the step in each round, and its content is not looked
            // at: only the voices begun matter.
            mixer.Render(block);
        }

        return heard;
    }

    [Fact]
    public void Music_follows_the_scene_and_the_players_choice()
    {
        Enter(SceneID.Map);
        SoundSource music = Assert.Single(AllSources());
        Assert.Equal(("Sound/Music/NightMap", 1f, true), (music.Clip!.Name, music.Volume, music.IsPlaying));

        Enter(SceneID.Slum);
        // The same source goes on to another clip, so the variable taken on the map stays valid
        // for the whole test.
        Assert.Equal(("Sound/Music/Battle", 1f), (music.Clip!.Name, music.Volume));

        system.userData.isEnableSoundBG = false;
        sounds.SetEnableSoundBG();
        run.StepFor(1);
        // The fade takes about two seconds: half the volume is left after one, and none after 2.1.
        Assert.InRange(music.Volume, 0.4f, 0.6f);
        run.StepFor(1.1f);
        // Asking for full volume must not overrule the player's choice. The source plays on at
        // volume 0.
        sounds.SetBackSoundVolume(1);
        run.StepFor(1);
        Assert.Equal((0f, true), (music.Volume, music.IsPlaying));

        system.userData.isEnableSoundBG = true;
        Enter(SceneID.End);
        Assert.Equal(0, music.Volume);
        Enter(SceneID.Map);
        Assert.Equal(1, music.Volume);

        // The first battle's music has run for seven seconds.
        system.curSceneID = SceneID.Slum;
        // Called directly and not through Enter, which would step past the fade before the volume
        // could be read.
        sounds.SetEnableSoundBG();
        Assert.Equal(0, music.Volume); // It begins in its middle, where a sudden start would click.
        run.StepFor(2.1f);
        Assert.Equal(1, music.Volume);
        // The battle ran 2.1 s on entering, 3.1 s while the choice was off and 2.1 s more on
        // entering the end, 7.3 s in all. The 2.1 s since then make 9.4.
        Assert.InRange(music.PlayedSeconds, 9f, 10f);
    }

    [Fact]
    public void The_map_goes_on_where_it_left_off()
    {
        Enter(SceneID.Map);
        run.StepFor(20f);
        Enter(SceneID.Slum);
        run.StepFor(5f);
        Enter(SceneID.Map);
        // The map had played for 22.1 s before the battle and plays 2.1 s after it, about 24 in
        // all. Music that began anew would stand near 2.
        Assert.InRange(Assert.Single(AllSources()).PlayedSeconds, 23f, 26f);
    }

    [Fact]
    public void A_place_has_its_own_key_and_a_boss_his_own_music()
    {
        // Only sources above 0.9 count, so layers that are silent or still fading are left out.
        // The names come in the order of the sources.
        string Heard() =>
            string.Join(
                ' ',
                AllSources().Where(source => source.IsPlaying && source.Volume > 0.9f).Select(source => source.Clip!.Name)
            );
        Enter(SceneID.Map);
        Assert.Equal("Sound/Music/NightMap", Heard());
        // The theme is set before the scene is entered. The battle then plays its common music and
        // the layer of the place together, at the theme's speed.
        sounds.SetTheme(BattleTheme.Fen);
        Enter(SceneID.Slum);
        run.StepFor(2f);
        Assert.Equal("Sound/Music/Battle Sound/Music/Battle/Fen", Heard());
        Assert.Equal(BattleTheme.Fen.Speed, AllSources()[0].Pitch);

        sounds.ZombieAppear(ZombieModel.Butcher);
        run.StepFor(5f);
        Assert.Equal("Sound/Music/Battle Sound/Music/Battle/Fen Sound/Music/Battle/Boss", Heard());
        // The boss's layer lies on top of the other two, and his death takes away that one alone.
        sounds.ZombieDead(true, default, ZombieModel.Butcher);
        run.StepFor(5f);
        Assert.Equal("Sound/Music/Battle Sound/Music/Battle/Fen", Heard());

        Enter(SceneID.Map);
        // The map drops the theme's layer and also brings the pitch back to 1, since the first
        // source serves both scenes.
        Assert.Equal(("Sound/Music/NightMap", 1f), (Heard(), AllSources()[0].Pitch));
    }

    [Fact]
    public void A_battles_music_leaves_memory_on_the_map()
    {
        SoundClip sting = SoundLibrary.Find("Sound/Music/Defeat")!; // The shortest.
        // Load gives the same object for as long as the samples are kept, so comparing references
        // tells whether they were released in between.
        SoundTracks samples = sting.Load();
        Enter(SceneID.Slum);

        // Tests beside this one load battles too, and these release the same music.
        for (int tries = 0; tries < 5 && samples != sting.Load(); tries++)
        {
            samples = sting.Load();
            run.StepFor(1f);
        }

        Assert.Same(samples, sting.Load());
        Enter(SceneID.Map);
        run.StepFor(2f);
        // A different object means that the samples had been let go and were made anew by this
        // call.
        Assert.NotSame(samples, sting.Load());
    }

    [Fact]
    public void The_battles_music_ends_with_its_last_shot_and_the_result_has_the_maps()
    {
        Enter(SceneID.Slum);
        SoundSource music = Assert.Single(AllSources());
        sounds.EndBattleMusic();
        run.StepFor(2.1f);
        sounds.SetEnableSoundBG(); // A menu was still open.
        run.StepFor(2.1f);
        // The battle's clip stays in the source at volume 0: opening the settings again must not
        // bring it back, although the scene is still the battle.
        Assert.Equal(("Sound/Music/Battle", 0f), (music.Clip!.Name, music.Volume));

        sounds.PlayResultMusic(fanfare: 5f);
        run.StepFor(2.3f);
        Assert.Equal(0f, music.Volume);
        // The scene has not changed, so the map's clip comes from the call for the result. It is
        // silent 2.3 s into a fanfare of 5 s and at full volume by 4.5 s.
        run.StepFor(2.2f);
        Assert.Equal(("Sound/Music/NightMap", 1f, true), (music.Clip!.Name, music.Volume, music.IsPlaying));
    }

    [Fact]
    public void The_battles_music_grows_with_danger_and_calms_down()
    {
        Enter(SceneID.Slum);
        SoundSource music = Assert.Single(AllSources());
        run.StepFor(10);
        Assert.Equal(0, music.Intensity, 0.01f);
        for (int i = 0; i < 10; i++)
        {
            // One of the dead each second for ten seconds must lift the intensity above one half.
            // A minute without any brings it back below a tenth.
            sounds.ZombieAppear(ZombieModel.Homeless);
            run.StepFor(1);
        }

        Assert.True(music.Intensity > 0.5f);
        run.StepFor(60);
        Assert.True(music.Intensity < 0.1f);
    }

    [Theory]
    [InlineData(ZombiePart.Head, ZombieModel.Homeless, "")]
    [InlineData(ZombiePart.Shield, ZombieModel.Homeless, "")]
    [InlineData(ZombiePart.RightLegBelow, ZombieModel.Homeless, "Sound/Zombies/Hurt_Leg")]
    [InlineData(ZombiePart.LeftArmUpper, ZombieModel.Homeless, "Sound/Zombies/Hurt_01")]
    [InlineData(ZombiePart.BodyUpper, ZombieModel.Dog, "Sound/Zombies/Hound/Hurt")]
    [InlineData(ZombiePart.Head, ZombieModel.Desmodus, "Sound/Zombies/Bat/Hurt")]
    public void A_hit_sounds_like_the_part_and_the_kind(ZombiePart part, ZombieModel model, string path)
    {
        sounds.ZombieBeHit(part, model);
        // All names are joined, so a second sound that nobody expects fails the test too.
        Assert.Equal(path, string.Join(",", AllSources().Select(source => source.Clip!.Name)));
    }

    [Fact]
    public void The_pellets_of_a_shot_are_heard_as_one()
    {
        void Strike()
        {
            // Nine pellets make 45 calls, of which three sounds remain: one on flesh, one on the
            // wall and one cry. The arm's cry is left out because the leg's came first.
            for (int pellet = 0; pellet < 9; pellet++)
            {
                sounds.BulletFreeHit(EffectType.Wall, default);
                sounds.BulletStopped(ZombiePart.Head, 0, default);
                sounds.ZombieBeHit(ZombiePart.Head, ZombieModel.Homeless);
                sounds.ZombieBeHit(ZombiePart.RightLegBelow, ZombieModel.Homeless);
                sounds.ZombieBeHit(ZombiePart.LeftArmUpper, ZombieModel.Homeless);
            }
        }

        Strike();
        Assert.Equal(
            ["Sound/Impacts/Flesh", "Sound/Impacts/Wall", "Sound/Zombies/Hurt_Leg"],
            AllSources().Select(source => source.Clip!.Name).Order()
        );
        run.StepFor(0.05f);
        Strike();
        // After 0.05 s a shot counts as a new one and adds its own three sounds to those of the
        // first.
        Assert.Equal(6, AllSources().Length);
    }

    [Fact]
    public void Casings_of_a_fast_gun_reach_the_ground()
    {
        int heard = 0;
        for (int frame = 0; frame < 300; frame++)
        {
            // A casing falls every fourth frame, about 0.07 s apart. If each cut off the one
            // before, none would get past the 0.2 s that are asked for below.
            if (frame % 4 == 0)
            {
                sounds.ShellFalls();
            }

            run.Step();
            heard += SourcesOf("Sound/Impacts/Shell").Any(source => source.PlayedSeconds > 0.2f) ? 1 : 0;
        }

        Assert.True(heard > 100, $"Only in {heard} frames");
    }

    public static TheoryData<string, Action<SoundManager, Vector3>> Impacts =>
        new()
        {
            { "a bullet in a wall", (sounds, place) => sounds.BulletFreeHit(EffectType.Wall, place) },
            { "a limb that bursts", (sounds, place) => sounds.ZombieExplosivePart(ZombiePart.Head, place) },
        };

    [Theory]
    [MemberData(nameof(Impacts))]
    public void An_impact_is_softer_further_away(string what, Action<SoundManager, Vector3> strike)
    {
        // The distances below run along the z axis from this camera, which stays where it was
        // made.
        new SceneObject("Eye").Add<Camera>();
        float[] volumes =
        [
            .. new[] { 2f, 20f, 60f }.Select(distance =>
            {
                strike(sounds, new Vector3(0f, 0f, distance));
                // The pause sets the strikes apart, as those of one moment are heard as one.
                run.StepFor(0.2f);
                return AllSources()[^1].Volume;
            }),
        ];
        Assert.True(volumes[0] == 1f, what);
        Assert.InRange(volumes[1], 0.3f, 0.7f);
        // At 60 the impact has less than half the volume it has at 20, yet it must not vanish.
        Assert.InRange(volumes[2], 0.05f, volumes[1] / 2f);
    }

    [Theory]
    [InlineData(ButtonKind.Primary, true, "Sound/Interface/Confirm")]
    [InlineData(ButtonKind.Second, true, "Sound/Interface/Click")]
    [InlineData(ButtonKind.Second, false, "Sound/Interface/Refuse")]
    public void A_button_is_heard(ButtonKind kind, bool canBeUsed, string path)
    {
        Button button = new SceneObject("Screen").AddButton("Button", "Go", Area.Whole(100f, 40f), kind: kind);
        button.IsInteractable = canBeUsed;
        button.Object.Send("OnClick");
        Assert.Equal(path, Assert.Single(AllSources()).Clip!.Name);
    }

    [Theory]
    [InlineData(true, "Sound/Interface/Click")]
    [InlineData(false, "Sound/Interface/Refuse")]
    public void A_switch_is_heard(bool canBeUsed, string path)
    {
        Toggle toggle = new SceneObject("Screen").AddToggle("Switch", Area.Whole(100f, 40f), isChecked: false);
        toggle.IsInteractable = canBeUsed;
        toggle.Object.Send("OnClick");
        // The switch begins unchecked, so after one click it is checked exactly if it could be
        // used. A refused click changes nothing but is heard.
        Assert.Equal((canBeUsed, path), (toggle.IsChecked, Assert.Single(AllSources()).Clip!.Name));
    }

    [Fact]
    public void Without_effects_nothing_is_started()
    {
        system.userData.isEnableSoundEffect = false;
        sounds.PlayerBehit();
        sounds.PlayHeadShotSound();
        Assert.Equal(0, sounds.PlayAudio2D(Rifle));
        Assert.Null(sounds.PlayAudio2DHaveControl(Rifle, false));
        // The calls must not even leave a silent source behind.
        Assert.Empty(AllSources());
    }

    /// <summary>
    /// The scene must be set before the manager is asked to follow it. The 2.1 s outlast the fade
    /// of about two seconds, so callers find the volume at its end.
    /// </summary>
    private void Enter(SceneID scene)
    {
        system.curSceneID = scene;
        sounds.SetEnableSoundBG();
        run.StepFor(2.1f);
    }

    /// <summary>But for the harbour's: the start menu opens meanwhile.</summary>
    private SoundSource[] AllSources() =>
        [
            .. sounds
                .Object.GetAllBelow<SoundSource>()
                .Where(source => source.Object.Name is not ("Sound/spin_0" or "Sound/World/Mooring" or "Sound/World/Buoy")),
        ];

    /// <summary>
    /// Sources that have ended are included, so callers who want only those that sound must ask for
    /// IsPlaying.
    /// </summary>
    private SoundSource[] SourcesOf(string path) =>
        [.. sounds.Object.Children.Where(child => child.Name == path).SelectMany(child => child.GetAllBelow<SoundSource>())];
}
