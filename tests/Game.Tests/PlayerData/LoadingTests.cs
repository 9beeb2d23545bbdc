/*
 * Starts the game on stores and files that have been altered beforehand, then checks what it
 * loads, what it tells the player and what it leaves on disk. The tests of single values put them
 * into the store before the system object exists and look at the profile at once. The tests of
 * whole files let one run write a real profile into a temporary folder, spoil it there, and let a
 * second run open the same folder. Where the message box matters, the second run goes through the
 * game's own start by way of `Start`, as the fixture makes only the system object.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>What the store may hold besides what this version saves: older values, odd ones, and damaged ones.</summary>
public sealed class LoadingTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees another's files, while all the
    /// runs within one case share them.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("profile").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Each row holds a key, what is stored under it, how to read the result and what must come
    /// out. Both sides are compared as objects and a boxed int does not equal a boxed long, hence
    /// `0L` and the casts to int. Examples: the pairs 0|12, 1|0 and 2|-1 leave only "0:12", because
    /// counts of zero or less are dropped; the older "3|5|7|2|" becomes gun 3 with 5,0 and gun 7
    /// with 2,0, the second number being new.
    /// </summary>
    public static TheoryData<string, object, Func<VSystem, object>, object> Stored =>
        new()
        {
            { "SessionId", 4, game => game.userData.sessionId, 5 },
            { "CurMissionSniper", 0, game => game.userData.CurMissionSniper, 1 },
            { "langUse2", -1, game => Languages.Of(game.userData.langUse).Name, "English" },
            { "langUse2", 2, _ => SableFen.Engine.Fonts.Language, "de" },
            { "langUse2", 99, game => Languages.Of(game.userData.langUse).Name, "English" },
            { "showDamageType", 3, game => game.userData.showDamageType, 0 },
            { "battlePassNewUserEndTime", "9000000000000000000", game => game.userData.battlePassNewUserEndTime, 0L },
            {
                "gunSkinData",
                "MP5|1;0|AK47|3;2;2:10:|",
                game => (game.userData.gunSkinData["MP5"].CurrentIndex, game.userData.gunSkinData["AK47"].GetPart(2)),
                (0, 10)
            },
            { "LasttimePlayEndless", "638000000000000000", game => game.battleEndlessLasttime.Year, 2022 },
            { "PlayEndlessPerDayCounter", 2, game => game.battleEndlessPlayedPerDay, 2 },
            { "curHandSkin", -3, game => game.userData.curHandSkin, 0 },
            { "payMoney", "-20", game => (int)game.userData.payMoney, 0 },
            { "equipedPVPItems", "0|12|1|0|2|-1|", game => Pairs(game.userData.equipedPVPItems), "0:12" },
            {
                "inventoryBoostItem",
                "4|2|",
                game => (game.userData.inventoryBoostItem.Count, game.userData.inventoryBoostItem[4]),
                (8, 2)
            },
            {
                "EndlessGunUsed",
                "3|5|7|2|",
                game =>
                    string.Join(' ', game.userData.EndlessGunUsed_v2.Select(gun => $"{gun.Key}:{gun.Value[0]},{gun.Value[1]}")),
                "3:5,0 7:2,0"
            },
            { "curStepStories", "4|", game => string.Join(' ', game.userData.curStepStories), "4 0 0 0 0" },
        };

    [Theory]
    [MemberData(nameof(Stored))]
    public void Odd_and_older_values_are_normalised(string key, object stored, Func<VSystem, object> read, object loaded)
    {
        // The callback runs when the store is there but the system object is not, so the value is
        // in place before the profile is loaded.
        using var run = new ProfileFixture(before: () => Put(Preferences.Store, key, stored));
        Assert.True(run.Game.isDataLoadOK);
        Assert.Equal(loaded, read(run.Game));
    }

    /// <summary>The forms of stored texts are fixed: saves of other versions hold them too.</summary>
    [Theory]
    [InlineData("listAchievementId", "4|-1|0|")]
    [InlineData("dicMissionV2", "9|120|3|9|")]
    [InlineData("armor", "2|5|40|")]
    [InlineData("gunstore", "2|1|0|3|0|0|5|")]
    [InlineData("EndlessGunUsed_v2", "5:1:2:|")]
    [InlineData("upgradeDeliveryTime", "12:2:638000000000000000:5:638000000000000009:|")]
    [InlineData("questMissionData", "3:101;2;10;4;4;7;50;False;0|")]
    [InlineData("dailyQuestData", "1:0:3;201;5;20;8;8;100;0;1;1|")]
    [InlineData("currAchievementActive", "3:True|5:False|")]
    [InlineData("lootBoxData", "2;638000000000000000;1;True|null|null|")]
    [InlineData("boughtRecommendPack", "1:5,0,2,;7,;|")]
    public void A_stored_text_is_read_and_written_the_same(string key, string stored)
    {
        using var run = new ProfileFixture(before: () => Preferences.SetText(key, stored));
        Assert.True(run.Game.isDataLoadOK);
        // Without this the text put in above would still be there, and the last check would pass
        // even if the save wrote nothing under the key.
        Preferences.Delete(key);
        run.Game.SaveGameLocal(true);
        Assert.Equal(stored, Preferences.GetText(key));
    }

    [Theory]
    [InlineData("questMissionData", "1|two|")]
    [InlineData("gameMoney", "a lot")]
    [InlineData("level", "7")]
    [InlineData("regionStoreDatas", "99:0:4:1:1|")]
    [InlineData("playingTimeInMin", "")]
    public void A_damaged_value_is_reported_and_nothing_is_overwritten(string key, string damaged)
    {
        // The log must name the key, so that a damaged value can be found.
        TestLog.ExpectError($"The saved value \"{key}\" is damaged");
        using (var run = new ProfileFixture(folder))
        {
            // 77 marks this profile: the second run must not show it, which proves that a damaged
            // profile is not taken over in part.
            run.Game.userData.payMoney = 77;
            run.Game.SaveGameLocal(true);
            Preferences.SaveNow();
            // The damage comes after the game's own save, which would otherwise write a good value
            // over it. The second `SaveNow` brings it to the disk.
            Preferences.SetText(key, damaged);
            Preferences.SaveNow();
        }

        // Taken between the runs, so that any write by the second one shows as a difference.
        byte[] before = File.ReadAllBytes(Path.Combine(folder, "preferences.dat"));
        using (var run = new Run(new RunSettings { DataFolder = folder }))
        {
            VSystem game = Start(run);
            Assert.False(game.isDataLoadOK);
            Assert.NotEqual(77, (int)game.userData.payMoney);
            Assert.Equal(
                (true, VMessageType.OKBtnOnly),
                (VMessageBox.instance.isMessageBoxShowing, VMessageBox.instance.crtType)
            );
            // The box offers only OK, and that ends the game: playing on would need a profile that
            // was not loaded.
            VMessageBox.instance.OnBtnOK();
            Assert.True(run.QuitRequested);
        }

        Assert.Equal(before, File.ReadAllBytes(Path.Combine(folder, "preferences.dat")));
    }

    /// <summary>
    /// The rows cover a list without type 0, a list in reverse with 0 twice, a maximum of zero, and
    /// a counter that claims another type. All must come back to the same list and maximum.
    /// </summary>
    [Theory]
    [InlineData("listAPTypes", "6;1;100;101;")]
    [InlineData("listAPTypes", "101;100;1;0;0;")]
    [InlineData("maxAP_0", 0)]
    [InlineData("typeAP_0", 6)]
    public void The_main_energy_outlasts_a_wrong_list_or_maximum(string key, object stored)
    {
        using (var run = new ProfileFixture(folder))
        {
            // Spending 5 of 18 leaves 13. The expected 13 thus tells energy that was kept from
            // energy that was merely filled up again.
            run.Game.DecreaseAP(5);
            Put(Preferences.Store, key, stored);
            Preferences.SaveNow();
        }

        using var next = new ProfileFixture(folder);
        Assert.Equal((13, 18, "0;1;100;101;"), (next.Game.GetCurAP(), next.Game.GetMaxAP(), Preferences.GetText("listAPTypes")));
    }

    /// <summary>The saves hold 76 gold, then 77. Who goes on has so much; none where the only way is out.</summary>
    [Theory]
    [InlineData("last damaged", "is damaged", 76)]
    [InlineData("both damaged", "is damaged", 15)]
    [InlineData("in use", "cannot be read now", null)]
    public void A_file_that_cannot_be_read_is_told_before_play_and_untouched_until_the_player_agrees(
        string fault,
        string logged,
        int? gold
    )
    {
        TestLog.ExpectError(logged);
        using (var first = new ProfileFixture(folder))
        {
            // Two saves, so that an earlier one is there to fall back on: with only the last
            // damaged, the 76 of the first save must come back.
            foreach (int saved in (int[])[76, 77])
            {
                first.Game.payMoney = saved;
                first.Game.SaveGameLocal(true);
                Preferences.SaveNow();
            }
        }

        string file = Path.Combine(folder, "preferences.dat");
        byte[] bytes = File.ReadAllBytes(file);
        // One changed byte is enough to make the file unreadable. For "in use" nothing is added,
        // as there the lock alone is the fault.
        bytes[100] += (byte)(fault == "in use" ? 0 : 1);
        File.WriteAllBytes(file, bytes);
        if (fault == "both damaged")
        {
            // The earlier save is replaced by a copy that is nine bytes short, so neither can be
            // read and the game begins anew with 15 gold.
            File.WriteAllBytes(file + ".previous", bytes[..^9]);
        }

        string before = Files();
        using var run = new Run(new RunSettings { DataFolder = folder });
        VSystem game;
        // The lock is held only while the game starts and is gone before the files are compared. A
        // `using` on null does nothing, which serves the other two cases.
        using (fault == "in use" ? File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null)
        {
            game = Start(run);
        }

        // Another box may take the place of this one: Play asks again.
        Assert.True(VMessageBox.instance.isMessageBoxShowing);
        // Closing the box without an answer must not open a way into play: the next state stays at
        // the check of the save.
        VMessageBox.instance.Hide();
        game.SuperMenuPlay();
        Assert.Equal((true, GameState.GAME_STATE_CHECK_SAVEGAME), (VMessageBox.instance.isMessageBoxShowing, game.gameNextState));
        // Neither closing the window nor a direct save may write before the player has answered.
        run.RaiseClosing();
        Assert.False(Preferences.SaveNow());
        Assert.Equal(before, Files());

        VMessageBox.instance.OnBtnYes();
        // Yes means two things: with the file in use it quits and saving stays barred, otherwise
        // play goes on and saving works from here.
        Assert.Equal((gold == null, gold != null), (run.QuitRequested, Preferences.SaveNow()));
        if (gold == null)
        {
            Assert.Equal(before, Files());
            return;
        }

        // A new store reads the folder afresh, so the gold comes from the disk and not from the
        // memory of the run.
        Assert.Equal($"{gold}", new PreferenceStore(folder).GetText("payMoney"));
        // The unreadable file is kept beside the new one, byte for byte.
        Assert.Equal(bytes, File.ReadAllBytes(file + ".damaged"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_cannot_save_is_told_before_playing(bool canSave)
    {
        if (!canSave)
        {
            TestLog.ExpectError("could not be written");
        }

        // The path leads through "a file", which the next line creates as a file, so no folder can
        // be made beneath it.
        string home = canSave ? folder : Path.Combine(folder, "a file", "within");
        File.WriteAllText(Path.Combine(folder, "a file"), "");
        using var run = new Run(new RunSettings { DataFolder = home });
        Start(run);
        Assert.Equal(!canSave, VMessageBox.instance.isMessageBoxShowing);
        // Pressed in both cases: with a box it must close it, without one it must do nothing, and
        // in neither case may the game quit.
        VMessageBox.instance.OnBtnOK();
        Assert.False(VMessageBox.instance.isMessageBoxShowing || run.QuitRequested);
    }

    /// <summary>
    /// Names and contents of all files in the folder as one text, so a file added or removed counts
    /// as a change too. They are sorted because the system promises no order.
    /// </summary>
    private string Files() =>
        string.Join(
            '\n',
            Directory.GetFiles(folder).Order().Select(file => $"{file} {Convert.ToBase64String(File.ReadAllBytes(file))}")
        );

    /// <summary>
    /// Stops at the check of the save, where the questions about it are asked. The pattern is also
    /// false while there is no instance yet, and the test fails if the state is not reached within
    /// the limit.
    /// </summary>
    private static VSystem Start(Run run)
    {
        InitGame.Begin();
        Assert.True(
            run.StepUntil(
                () => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME },
                10f
            )
        );
        return VSystem.instance;
    }

    private static string Pairs(Dictionary<int, int> map) => string.Join(' ', map.Select(entry => $"{entry.Key}:{entry.Value}"));

    /// <summary>
    /// Numbers and texts go in by different methods, so the type in the test's row decides.
    /// Anything but an int must be a string, or the cast throws.
    /// </summary>
    private static void Put(PreferenceStore store, string key, object value)
    {
        if (value is int number)
        {
            store.SetInt(key, number);
        }
        else
        {
            store.SetText(key, (string)value);
        }
    }
}
