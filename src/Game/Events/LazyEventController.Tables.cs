/*
 * Gives access to the config tables of the running event and draws the tokens that a zombie drops.
 * Each property asks Of, OfPass, OfBoss or When whether the current settings include its table,
 * and gets null if they do not; a few call Load directly and need no such condition. Load keeps
 * what it has read in one dictionary by path, so later calls get the same object. UnLoad and
 * ResetDataEventForm4Board remove entries, and the next access reads the file again.
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Events;

/// <summary>The event's tables. Each is read when it is first asked for, and only in an event that has it.</summary>
public sealed partial class LazyEventController
{
    /// <summary>
    /// Folders and file names are joined without a separator, so each folder has to end in a slash.
    /// </summary>
    private const string Folder = "DataEvents/Configs/";
    private const string BossFolder = "DataEvents/Frankenstein/";
    private const string FirstPassFolder = "Config/Events/BPNU/";

    /// <summary>Tables outside this class that an event's bundle may bring anew.</summary>
    public static readonly string[] configList =
    [
        "GlootBox_Event",
        "LootboxItemRate_Event",
        "LootboxModLevelRate_Event",
        "ConfigGeneralEvent",
        "ConfigEventBattleChest",
        "ConfigEventBattleChestPacks",
        "ConfigEventBattleChestPacksItems",
    ];

    /// <summary>
    /// Keyed by folder and file name. A path has to be asked for with one table type only, as Load
    /// casts what it finds here.
    /// </summary>
    private readonly Dictionary<string, IConfigDataTable> tables = [];

    /// <summary>
    /// Null outside a FORM1 event or when the settings name no file, as with the other properties
    /// that go through Of.
    /// </summary>
    public ConfigLazyEventCtrler? dataEventController =>
        Of<ConfigLazyEventCtrler>(EventForm.FORM1, Settings.currentFileNameDataEvent_Controller);

    public ConfigLazyEventRewardTypePct? dataEventNormalCrate_DropRewardPercent =>
        Of<ConfigLazyEventRewardTypePct>(EventForm.FORM1, Settings.currentFileNameDataEvent_PercentRewardsNormal);

    public ConfigLazyEventRewardValuePct? dataEventNormalCrate_DropValuePercent =>
        Of<ConfigLazyEventRewardValuePct>(EventForm.FORM1, Settings.currentFileNameDataEvent_PercentRewardsValueNormal);

    public ConfigLazyEventRewardTypePct? dataEventEpicCrate_DropRewardPercent =>
        Of<ConfigLazyEventRewardTypePct>(EventForm.FORM1, Settings.currentFileNameDataEvent_PercentRewardsEpic);

    public ConfigLazyEventRewardValuePct? dataEventEpicCrate_DropValuePercent =>
        Of<ConfigLazyEventRewardValuePct>(EventForm.FORM1, Settings.currentFileNameDataEvent_PercentRewardsValueEpic);

    /// <summary>Where battles may put the object that an event's quest wants shot.</summary>
    public ConfigEnvironmentPosition? configEventObjectPos =>
        Of<ConfigEnvironmentPosition>(EventForm.FORM1, Settings.currentFileNameDataEvent_EventObjectOnMap);

    /// <summary>
    /// Null outside FORM2. The rank methods turn that into an empty list, so other events simply
    /// have no ranks.
    /// </summary>
    public ConfigLazyEvent2ItemRequired? dataEvent2Rank =>
        Of<ConfigLazyEvent2ItemRequired>(EventForm.FORM2, Settings.currentFileNameDataEvent2_Rank);

    public ConfigLazyEvent2Reward? dataEvent2Reward =>
        Of<ConfigLazyEvent2Reward>(EventForm.FORM2, Settings.currentFileNameDataEvent2_Rewards);

    /// <summary>The tiers of the battle pass. New players have their own. A file without rows is read again at every use.</summary>
    public ConfigLazyEvent4BattlePass? dataEventForm4Board
    {
        get
        {
            ConfigLazyEvent4BattlePass? board = OfPass<ConfigLazyEvent4BattlePass>(
                "EventForm4_Board_NU1",
                Settings.currentFileNameDataEvent4_Board
            );
            // Only a table that has finished loading and has no rows is dropped. The caller still
            // receives this empty one; the next access is the one that reads the file again.
            if (board is { isLoaded: true, isEmpty: true })
            {
                ResetDataEventForm4Board();
            }

            return board;
        }
    }

    /// <summary>
    /// Has one fixed file and no condition on the form, so callers need no null check for a missing
    /// event.
    /// </summary>
    public ConfigLazyEvent4Compensation dataEventForm4Compensation =>
        Load<ConfigLazyEvent4Compensation>(Folder + "EventForm4_BoardNewUserCompensation");

    public ConfigLazyEvent4Packs? dataEventForm4Packs =>
        Of<ConfigLazyEvent4Packs>(EventForm.FORM4, Settings.currentFileNameDataEvent4_Packs);

    /// <summary>
    /// Not bound to FORM4, because mini events draw from these boxes too. GetForm4Gachas relies on
    /// it and uses the result without a null check.
    /// </summary>
    public ConfigLazyEvent4Gachas dataEventForm4Gachas =>
        Load<ConfigLazyEvent4Gachas>(Folder + Settings.currentFileNameDataEvent4_Gachas);

    /// <summary>
    /// Goes through Of and not OfPass: unlike the tiers and weekly quests, daily quests have no
    /// separate file for new players.
    /// </summary>
    public ConfigQuestNew? dataEventForm4DailyQuest =>
        Of<ConfigQuestNew>(EventForm.FORM4, Settings.currentFileNameDataEvent4_DailyQuest);

    /// <summary>Weekly quests. New players have their own.</summary>
    public ConfigBattlePassQuest? dataEventForm4Quest =>
        OfPass<ConfigBattlePassQuest>("EventForm4_Quest_NU1", Settings.currentFileNameDataEvent4_QuestV2);

    public ConfigLazyEvent4QuestWeeklyReward? dataEventForm4QuestWeeklyReward =>
        Of<ConfigLazyEvent4QuestWeeklyReward>(EventForm.FORM4, Settings.currentFileNameDataEvent4_QuestWeeklyReward);

    /// <summary>
    /// Version 3 reads the file without a suffix, 4 reads V4, and 5 or anything higher reads V5. A
    /// later version keeps using V5 until it gets a case of its own.
    /// </summary>
    public ConfigLazyEvent4Redeem? dataEventForm4Redeem =>
        Of<ConfigLazyEvent4Redeem>(
            EventForm.FORM4,
            Settings.battlePassVersion switch
            {
                < 4 => "EventForm4_Redeem",
                4 => "EventForm4_Redeem_V4",
                _ => "EventForm4_Redeem_V5",
            }
        );

    /// <summary>
    /// Splits the versions differently from the exchange above: there is no older banner file, so
    /// version 3 reads V4 as well.
    /// </summary>
    public ConfigLazyEvent4RedempBanner? dataEventForm4RedempBanner =>
        Of<ConfigLazyEvent4RedempBanner>(
            EventForm.FORM4,
            Settings.battlePassVersion < 5 ? "EventForm4_Redemp_Banner_V4" : "EventForm4_Redemp_Banner_V5"
        );

    /// <summary>
    /// The file name is fixed, so this table and the next do not change with battlePassVersion.
    /// </summary>
    public ConfigLazyEvent4RedempBigRewardGun? dataEventForm4RedempBigRewardGun =>
        Of<ConfigLazyEvent4RedempBigRewardGun>(EventForm.FORM4, "EventForm4_Redemp_BigReward_Gun_V4");

    public ConfigLazyEvent4RedempBigRewardCollectionNew? dataEventForm4RedempBigRewardCollectionNew =>
        Of<ConfigLazyEvent4RedempBigRewardCollectionNew>(EventForm.FORM4, "EventForm4_Redemp_BigReward_Collection_V4");

    public ConfigLazyEvent4RedempBigReward? dataEventForm4RedempBigReward =>
        Of<ConfigLazyEvent4RedempBigReward>(EventForm.FORM4, Settings.currentFileNameDataEvent4_RedeemBigReward);

    public ConfigLazyEvent4RedempBigRewardCollection? dataEventForm4RedempBigRewardCollection =>
        Of<ConfigLazyEvent4RedempBigRewardCollection>(
            EventForm.FORM4,
            Settings.currentFileNameDataEvent4_RedeemBigRewardCollection
        );

    /// <summary>
    /// DrawTokens asks this table first and turns to the settings' own rates only when it yields
    /// nothing for the tier.
    /// </summary>
    public ConfigF4ItemDropRate? dataEventForm4ItemDropRate =>
        Of<ConfigF4ItemDropRate>(EventForm.FORM4, Settings.currentFileNameDataItemDropRate);

    public ConfigF4ItemDropRate? dataEventForm4ItemDropBossChallengeRate =>
        Of<ConfigF4ItemDropRate>(EventForm.FORM4, Settings.currentFileNameDataItemDropBossChallengeRate);

    /// <summary>
    /// Read in any event and for every pass version, as neither the form nor the version is
    /// checked.
    /// </summary>
    public ConfigRedempBox configRedempBox => Load<ConfigRedempBox>(Folder + "EventForm4_Redemp_Box_V5");

    /// <summary>
    /// Depends on a switch of its own and not on the form, so an event of any form can have it. The
    /// detail table below hangs on the same switch, and the two appear together if both files are
    /// named.
    /// </summary>
    public ConfigLazyEventZombieEquip? zombieEquip =>
        When<ConfigLazyEventZombieEquip>(Settings.EVENT_EQUIP_FOR_ZOMBIE, Folder, Settings.currentFileNameDataEvent_ZombieEquip);

    public ConfigLazyEventZombieEquipDetail? zombieEquipDetail =>
        When<ConfigLazyEventZombieEquipDetail>(
            Settings.EVENT_EQUIP_FOR_ZOMBIE,
            Folder,
            Settings.currentFileNameDataEvent_ZombieEquipDetail
        );

    public ConfigLazyEventZombieSkin? zombieSkin =>
        When<ConfigLazyEventZombieSkin>(Settings.EVENT_SKIN_FOR_ZOMBIE, Folder, Settings.currentFileNameDataEvent_ZombieSkin);

    /// <summary>
    /// Null while the boss challenge is off. InitHalloweenFrankRewards skips that check but builds
    /// the same path, so both share one loaded table.
    /// </summary>
    public ConfigLazyEventBossChallengeReward? bossChallengeReward =>
        OfBoss<ConfigLazyEventBossChallengeReward>(Settings.currentFileNameDataEvent_BossChallengeReward);

    /// <summary>The battles of the boss challenge, while the event has one.</summary>
    public ConfigBattle? configBattleFrankenstein =>
        OfBoss<ConfigBattle>(Settings.currentFileNameDataEvent_BossChallengeConfigBattle);

    /// <summary>
    /// Missions, zombies, health and skins of the boss challenge hang on the same switch as its
    /// battles.
    /// </summary>
    public ConfigMission? configMissionFrankenstein =>
        OfBoss<ConfigMission>(Settings.currentFileNameDataEvent_BossChallengeConfigMission);

    public ConfigZombie? configZombieFrankenstein =>
        OfBoss<ConfigZombie>(Settings.currentFileNameDataEvent_BossChallengeConfigZombie);

    public ConfigLazyEventBossChallengeBiasHealth? configBattleFrankensteinBiasHealth =>
        OfBoss<ConfigLazyEventBossChallengeBiasHealth>(Settings.currentFileNameDataEvent_BossChallengeConfigBattleBiasHealth);

    public ConfigLazyEventFrankensteinSkin? configFrankensteinSkin =>
        OfBoss<ConfigLazyEventFrankensteinSkin>(Settings.currentFileNameDataEvent_BossChallengeConfigSkin);

    /// <summary>The boss challenge's rewards, also while the event has none.</summary>
    public ConfigLazyEventBossChallengeReward InitHalloweenFrankRewards() =>
        Load<ConfigLazyEventBossChallengeReward>(BossFolder + Settings.currentFileNameDataEvent_BossChallengeReward);

    /// <summary>Tokens that a zombie leaves, by the rates for the player's tier; nothing when there are none for it.</summary>
    public int? DrawTokens() =>
        dataEventForm4ItemDropRate?.GetRecordByTier(Game.userData.battlePassTier)?.GetTokenNumber()
        ?? (Settings.KILL_ZOMBIE_TOKEN_DROP_RATE is { } rates ? DrawTokens(rates) : null);

    /// <summary>
    /// The rates are pairs of a chance in percent and a number of tokens. With 30, 1, 10, 5 a roll
    /// of 0 to 29 gives 1 token, 30 to 39 gives 5, and the rest gives none.
    /// </summary>
    private static int DrawTokens(int[] rates)
    {
        int left = Rng.Range(0, 100);
        foreach (int[] rate in rates.Chunk(2))
        {
            if (left < rate[0])
            {
                return rate[^1];
            }

            // Moves the roll to the start of the next pair: 35 fails against 30, becomes 5, and
            // then wins against 10.
            left -= rate[0];
        }

        // What the chances leave of the hundred is a draw of zero tokens. That differs from null,
        // which tells the caller that there are no rates at all.
        return 0;
    }

    /// <summary>A bundle has brought newer tables.</summary>
    public void UnLoad() => tables.Clear();

    public void ResetDataEventForm4Board()
    {
        // Goes by type because the board may lie under the new players' path or under the event's.
        // Removing during the walk relies on modern .NET, where Dictionary.Remove leaves the
        // enumerator valid; adding an entry here would make it throw.
        foreach ((string path, IConfigDataTable table) in tables)
        {
            if (table is ConfigLazyEvent4BattlePass)
            {
                tables.Remove(path);
            }
        }
    }

    /// <summary>
    /// The new players' pass is read from its fixed file whatever the form and file name in the
    /// settings; only the ordinary pass is bound to FORM4.
    /// </summary>
    private T? OfPass<T>(string firstPass, string file)
        where T : class, IConfigDataTable, new() =>
        current.IsOwnPass ? Load<T>(FirstPassFolder + firstPass) : Of<T>(EventForm.FORM4, file);

    /// <summary>
    /// The form is compared at each call and not only at loading, so a table already read is hidden
    /// as soon as the settings change to another form.
    /// </summary>
    private T? Of<T>(EventForm form, string file)
        where T : class, IConfigDataTable, new() => When<T>(Settings.Form == form, Folder, file);

    private T? OfBoss<T>(string file)
        where T : class, IConfigDataTable, new() => When<T>(Settings.EVENT_BOSS_CHALLENGE, BossFolder, file);

    /// <summary>Settings that name no file leave the event without that table.</summary>
    private T? When<T>(bool isWanted, string folder, string file)
        where T : class, IConfigDataTable, new() => isWanted && file != "" ? Load<T>(folder + file) : null;

    private T Load<T>(string path)
        where T : class, IConfigDataTable, new()
    {
        // A table without rows is kept like any other, which is why the board needs its own reset
        // to be read again.
        if (!tables.TryGetValue(path, out IConfigDataTable? table))
        {
            tables[path] = table = ConfigLoader.LoadDataConfig<T>(path);
        }

        // Throws when the same path was first loaded as another table type.
        return (T)table;
    }
}
