/*
 * Checks that a player's profile survives being saved and loaded, and that clearing a battle pass
 * changes only what belongs to it. Fields are found by reflection, so a new public field of the
 * profile is tested unless a list here names it. The first test fills the fields with generated
 * values in one run, saves, and compares them as JSON in a second run on the same folder. One
 * running seed passes through all generated values, so that a mix-up of two fields shows. The
 * second test compares the profile before and after the clearing in the same way.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Tests.PlayerData;

public sealed class SavingTests : IDisposable
{
    /// <summary>
    /// The serializer leaves out fields by default. Without this, records and tuples made of fields
    /// would become empty objects, and a lost value would go unnoticed.
    /// </summary>
    private static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    /// <summary>Lives for one run only, or comes back another way.</summary>
    private static readonly string[] notSaved =
    [
        "skippedQuest",
        "questCard",
        "listEventRewardNotClaim",
        "dataPreviewZombieTemp",
        "intersAmountOfDay",
        "forceBattlePassEventCode",
        "isFckingCheatUser",
        "isBoughtCurrentSpeicalOfferPack1",
        "isBoughtCurrentSpeicalOfferPack2",
        "isBoughtCurrentSpeicalOfferForm2Pack1",
        "isBoughtCurrentSpeicalOfferForm2Pack2",
    ];

    /// <summary>
    /// Left out wherever Filled goes through the fields of a record, however deep it is nested.
    /// They keep what the constructor gave them.
    /// </summary>
    private static readonly string[] notSavedOfRecords =
    [
        "rewardToken",
        "objectName",
        "countFreePerDay",
        "adsFirstTimeShowFreeGold",
        "offerRate",
        "offerPrice",
    ];

    /// <summary>Changed by the load itself; tested on their own.</summary>
    private static readonly string[] converted =
    [
        "AP",
        "sessionId",
        "EndlessGunUsed",
        "piggyBank_BuyingTime",
        "useBoardV2",
        "NamedPart",
    ];

    /// <summary>
    /// The key is the number of the event form under test. A name may stand under several forms:
    /// SilverBoxOpened is tested with forms 1 and 4, and left out with 2.
    /// </summary>
    private static readonly Dictionary<int, string[]> ofOneFormOnly = new()
    {
        [1] =
        [
            "SilverBoxOpened",
            "GoldenBoxOpened",
            "skinPackListPurchased",
            "eventQuestData",
            "eventQuestClaimedBigReward",
            "eventQuestNewFeature",
        ],
        [2] = ["claimRankRewardEvent2"],
        [4] =
        [
            "SilverBoxOpened",
            "GoldenBoxOpened",
            "battlePassTier",
            "claimFreePass",
            "claimBattlePass",
            "goldenSkinClaimInEvent",
            "claimAllRewardsCounter",
            "battlePassQuestClaimWeeklyReward",
            "battlePassQuestStatus",
            "redeemStatus",
            "HQBox",
            "eventBoxes",
            "multiTokenInBattle",
            "dailyBattlePassQuest",
            "DailyBattlePassQuestDay",
            "firstTimeEvent",
            "battlePassEventCodeNumberV2",
        ],
    };

    /// <summary>
    /// The test framework makes a new instance for each case, so no case finds another's profile
    /// here.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("profile").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void Every_field_of_the_profile_comes_back_as_it_was(int eventForm)
    {
        // What belongs to other forms only. For form 2 this leaves out every listed name but
        // claimRankRewardEvent2, and for form 4 a name that form 1 lists too stays in the test.
        HashSet<string> otherForms = [.. ofOneFormOnly.SelectMany(form => form.Value).Except(ofOneFormOnly[eventForm])];
        // Constants are fields to reflection as well, but cannot be set, so they are dropped here.
        FieldInfo[] fields =
        [
            .. typeof(UserData)
                .GetFields()
                .Where(f =>
                    !f.IsLiteral && !notSaved.Contains(f.Name) && !converted.Contains(f.Name) && !otherForms.Contains(f.Name)
                ),
        ];
        Dictionary<string, string> saved;
        // This run must be closed before the next one opens the same folder.
        using (var run = new ProfileFixture(folder))
        {
            // The event begins before the fields are filled, so that its start cannot overwrite
            // the values under test.
            BeginEvent(run.Game, eventForm);
            // Starting at 2 keeps the first numbers away from 0 and 1, which a field could also
            // hold by default.
            int seed = 2;
            foreach (FieldInfo field in fields)
            {
                field.SetValue(run.Game.userData, Filled(field.FieldType, ref seed));
            }

            // Generated values break rules that the game relies on, so these are restored after
            // the filling and before the save.
            KeepRules(run.Game.userData);
            run.Game.SaveGameLocal(true);
            // Read after the save, so that whatever saving changes in the profile belongs to the
            // expected values.
            saved = Texts(run.Game.userData, fields);
        }

        using (var run = new ProfileFixture(folder))
        {
            // Checked first, so that a failed load is reported as such and not as a long list of
            // changed fields.
            Assert.True(run.Game.isDataLoadOK);
            BeginEvent(run.Game, eventForm);
            // Collects the differing fields before failing, so one run names them all with both
            // values.
            Assert.Empty(
                Texts(run.Game.userData, fields)
                    .Where(field => saved[field.Key] != field.Value)
                    .Select(field => $"{field.Key} was {saved[field.Key]} and is {field.Value}")
            );
        }
    }

    [Fact]
    public void Clearing_a_battle_pass_leaves_all_else()
    {
        using var run = new ProfileFixture();
        FieldInfo[] fields = [.. typeof(UserData).GetFields().Where(f => !f.IsLiteral && f.Name != "AP")];
        // Each field needs a value that clearing would change. The flags set to true next make
        // sure of that for two fields whose clearing shows only as a change to false.
        ProfileFields.Scramble(run.Game.userData, 1000);
        (run.Game.userData.isLazyEventPaidUser, run.Game.userData.useBoardV2) = (true, true);
        Dictionary<string, string> before = Texts(run.Game.userData, fields);
        run.Game.userData.ClearBPData();
        Dictionary<string, string> after = Texts(run.Game.userData, fields);
        // The text lists the changed fields only, sorted without regard to case. A field that is
        // cleared by mistake appears as an extra entry, and one that is no longer cleared goes
        // missing.
        Assert.Equal(
            "battlePassQuestClaimWeeklyReward:[] battlePassQuestStatus:[] battlePassTier:0 claimAllRewardsCounter:0 claimBattlePass:[] "
                + "claimFreePass:[] GoldenBoxOpened:0 goldenSkinClaimInEvent:[] HQBox:0 isLazyEventPaidUser:false multiTokenInBattle:0 "
                + "redeemStatus:[] SilverBoxOpened:0 useBoardV2:false",
            string.Join(
                ' ',
                after
                    .Where(field => before[field.Key] != field.Value)
                    .OrderBy(field => field.Key, StringComparer.OrdinalIgnoreCase)
                    .Select(field => $"{field.Key}:{field.Value}")
            )
        );
    }

    /// <summary>
    /// Has to be called in each run, with the same form. The announced event is set before the
    /// static variables are initialised again, so that they are set up with this event in place.
    /// </summary>
    private static void BeginEvent(VSystem game, int form)
    {
        (game.EventStatics.Announced, game.EventStatics.IsRead) = (new LiveEvent("spring", 0, (EventForm)form), true);
        game.lazyEventController.ReInitAllStaticVariables();
    }

    /// <summary>What always holds in a profile: three chest slots, a mission under its position, an entry for every gun and boost.</summary>
    private static void KeepRules(UserData profile)
    {
        // The filling made two chests; the empty slot goes between them. [a, b] becomes [a, null,
        // b], which also tests that a gap keeps its place.
        profile.LootBoxSlots.Insert(1, null);
        // Generated numbers grow from field to field, so these settings get small fixed ones
        // instead.
        profile.level_pvp = 3;
        profile.XP_pvp = 4;
        profile.showDamageType = 2;
        profile.sensitivity = 2.5f;
        profile.regionStoreDatas[0].region = 1;
        profile.regionStoreDatas[1].region = 2;
        // The filling chose the keys without regard to the missions. Two missions with the same
        // position would make this throw.
        profile.dicMission = profile.dicMission.Values.ToDictionary(mission => (int)mission.idPosition);
        // Added in falling order, so that a load which sorted the steps would be noticed.
        profile.curStepStories.AddRange([3, 2, 1]);
        // The default brings an entry for each boost. One count is then changed, since a profile
        // of defaults alone would look the same if it were never loaded.
        profile.inventoryBoostItem = VSystem.InitDefaultBoost();
        profile.inventoryBoostItem[4] = 9;
        profile.gunSkinData = VSystem.InitDefaultGunSkin();
        profile.gunSkinData["AK47"] = new SkinData(3, 2, new() { [2] = 10, [1] = 4 });
    }

    /// <summary>
    /// Text compares by content, where loaded collections and records could otherwise differ merely
    /// as objects.
    /// </summary>
    private static Dictionary<string, string> Texts(UserData profile, FieldInfo[] fields) =>
        fields.ToDictionary(f => f.Name, f => JsonSerializer.Serialize(f.GetValue(profile), withFields));

    /// <summary>A value of the type that no other field holds, with two entries in every collection.</summary>
    private static object Filled(Type type, ref int seed)
    {
        if (type.IsEnum)
        {
            // Picks the second or third value, never the first, which a field might hold unset:
            // seed 7 gives index 2, seed 8 gives index 1. An enum with fewer than three values can
            // go out of range.
            return Enum.GetValues(type).GetValue(1 + seed++ % 2)!;
        }

        if (type.IsArray)
        {
            // Arrays return early because they are lists too, but of fixed length, and would throw
            // when the code below adds to them.
            var array = Array.CreateInstance(type.GetElementType()!, 4);
            for (int i = 0; i < array.Length; i++)
            {
                array.SetValue(Filled(type.GetElementType()!, ref seed), i);
            }

            return array;
        }

        // Most values use up one number of the seed. With seed 5 an int is 5, a float 5.1 and a
        // pair (5, 6), after which the seed is 6. Longs lie far beyond the range of an int, so a
        // value cut down to 32 bits would show. Other types need a constructor without parameters;
        // collections start empty and are filled below.
        object created =
            type == typeof(string) ? $"t{seed++}"
            : type == typeof(bool) ? seed++ % 3 != 0
            : type == typeof(byte) ? (byte)(seed++ % 250)
            : type == typeof(float) ? seed++ + 0.1f
            : type == typeof(ProtectedInt) ? (ProtectedInt)seed++
            : type == typeof(long) ? 638_000_000_000_000_000L + seed++
            : type == typeof(int) ? seed++
            : type == typeof((int, long)) ? (seed++, (long)seed)
            : type == typeof(SkinData) ? new SkinData(seed++, 1, new() { [1] = seed, [2] = 5 })
            : type == typeof(RegionStoreData) ? new RegionStoreData(seed++, true, seed, 3, 4)
            : Activator.CreateInstance(type)!;
        if (created is IList list)
        {
            list.Add(Filled(type.GetGenericArguments()[0], ref seed));
            list.Add(Filled(type.GetGenericArguments()[0], ref seed));
        }
        else if (created is IDictionary map)
        {
            // The key takes its number before the value does: with seed 10, a map from int to int
            // becomes 10 to 11 and 12 to 13.
            map[Filled(type.GetGenericArguments()[0], ref seed)] = Filled(type.GetGenericArguments()[1], ref seed);
            map[Filled(type.GetGenericArguments()[0], ref seed)] = Filled(type.GetGenericArguments()[1], ref seed);
        }
        else if (type.Namespace == typeof(UserData).Namespace && type != typeof(SkinData) && type != typeof(ProtectedInt))
        {
            // The profile's own records are filled field by field through the same method. A
            // record that contained its own type would never end. SkinData and ProtectedInt are
            // complete already and are kept as built.
            foreach (FieldInfo field in type.GetFields().Where(f => !f.IsLiteral && !notSavedOfRecords.Contains(f.Name)))
            {
                field.SetValue(created, Filled(field.FieldType, ref seed));
            }
        }

        return created;
    }
}
