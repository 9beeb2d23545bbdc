using System.Text.Json;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Progression;

namespace SableFen.Game.Tests.Config;

public sealed class WeeklyQuestsCanBeDone : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Of("DataEvents/Configs/EventForm4_QuestV2").Concat(Of("Config/Events/BPNU/EventForm4_Quest_NU1"));

    private static IEnumerable<string> Of(string file)
    {
        ConfigLazyEvent4QuestWeeklyReward weeks = ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigLazyEvent4QuestWeeklyReward>(
            "DataEvents/Configs/EventForm4_Quest_Weekly_Reward"
        );
        return Rows(ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigBattlePassQuest>(file), quest => quest.week < 1
            || quest.week > weeks.count / 2
                ? $"the pass has no week {quest.week}"
            : !Enum.IsDefined((QuestType)quest.questType) ? $"nothing counts as {quest.questType}"
            : quest.counter < 1 ? "it is done before it begins"
            : Text(quest.descId));
    }
}

public sealed class EventsHaveQuestsOfTheDay : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        ConfigQuestNew table = ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigQuestNew>(
            "DataEvents/Configs/EventForm4_DailyQuest"
        );
        return Rows(table, quest => QuestsOfTheDayCanBeDone.Fault(quest.questType) ?? Text(quest.descId))
            .Concat(Rows(Tables.configEventQuest, quest => Text(quest.descId)))
            .Concat(
                table.GetRandomQuestV2(1).Count == 8
                    ? []
                    : ["A day of the battle pass has eight quests, and there are not enough."]
            );
    }
}

/// <summary>Whatever a battle pass, a rank or a crate pays is something that the game can give.</summary>
public sealed class EventRewardsCanBeGiven : ContentCheck
{
    private const string Folder = "DataEvents/Configs/";

    public override IEnumerable<string> Faults() =>
        new[] { Folder + "EventForm4_BoardV2", Folder + "EventForm4_BoardFrost", "Config/Events/BPNU/EventForm4_Board_NU1" }
            .SelectMany(Board)
            .Concat(Rows(Load<ConfigLazyEvent2Reward>("EventForm2_Rewards"), row => Reward(row.RewardId, row.Number)))
            .Concat(Rows(Load<ConfigLazyEvent4Gachas>("EventForm4_Gachas"), row => Reward(row.RewardId, row.Amount)))
            .Concat(
                new[] { "", "_V4", "_V5" }.SelectMany(version =>
                    Rows(Load<ConfigLazyEvent4Redeem>("EventForm4_Redeem" + version), row =>
                        Reward(row.RewardId, row.RewardAmount)
                    )
                )
            )
            .Concat(
                new[] { "Normal", "Epic" }.SelectMany(crate =>
                    Rows(Load<ConfigLazyEventRewardValuePct>("EventForm1_PercentRewardsValue" + crate), row =>
                        Reward(row.rewardId, Math.Min(row.Value(isBigWin: true), row.Value(isBigWin: false)))
                    )
                )
            )
            .Concat(
                Rows(
                    ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigLazyEventBossChallengeReward>(
                        "DataEvents/Frankenstein/SubEvent_Reward"
                    ),
                    row => Reward(row.RewardId, row.Number)
                )
            )
            .Concat(Rows(Tables.configEventGunTrialReward, row => Reward(row.RewardId, row.Number)))
            .Concat(Rows(Tables.configForm3GachaReward, row => Reward(row.rewardid, row.min)));

    private static IEnumerable<string> Board(string file)
    {
        int tier = 0;
        return Rows(ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigLazyEvent4BattlePass>(file), row => row.RandId != ++tier
                ? $"tier {tier} is missing"
            : row.ItemRequired < 1 ? "it costs nothing, so nobody gets past it"
            : Reward(row.RewardFreeId, row.RewardFreeNum) ?? Reward(row.RewardPass1Id, row.RewardPass1Num));
    }

    private static T Load<T>(string name)
        where T : class, IConfigDataTable, new() => ConfigLoader.LoadDataConfigWithoutTryCatch<T>(Folder + name);

    private static string? Reward(int id, int number)
    {
        var reward = new EventReward(id, number);
        bool isKnown = reward.type switch
        {
            LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN when id > 999 => Tables.configItem.GetConfigByID(
                reward.itemId
            )
                is { } gun
                && (
                    reward.itemValue == 0
                        ? RewardsChangeSomething.GunAgain(gun.picName) == null
                        : Tables.configItemSkin.GetSkinRecord(gun.picName, reward.itemValue) != null
                ),
            LazyEventRewardEnum.GUN_PIECE => true,
            LazyEventRewardEnum.GLOVE => Tables.configHandSkin.GetIDSkinRecords(reward.itemId) != null,
            LazyEventRewardEnum.BATTLE_PASS_BOX_I or LazyEventRewardEnum.BATTLE_PASS_BOX_II =>
                Tables.configGLootBox_BattlePass.records.Exists(box => box.id == reward.itemId),
            LazyEventRewardEnum.CASH => id == 0,
            LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.MEDAL => true,
            _ => id is >= 1 and <= 6,
        };
        return isKnown && number > 0 ? null : $"{id} × {number} is no reward";
    }
}

/// <summary>What events put on zombies and into places exists, and is in their download.</summary>
public sealed class EventsBringWhatTheyShow : ContentCheck
{
    private const string Bundle = "EventBundles";

    public override IEnumerable<string> Faults() =>
        new[] { "EventEquip", "EventEquipFrost" }
            .SelectMany(table =>
                Rows(Load<ConfigLazyEventZombieEquip>($"Configs/{table}"), item =>
                    Missing<Mesh>(item.MeshName) ?? (item.MaterialName == "" ? null : Missing<Material>(item.MaterialName))
                )
            )
            .Concat(
                new[] { "EventSkin", "EventSkinFrost" }.SelectMany(table =>
                    Rows(Load<ConfigLazyEventZombieSkin>($"Configs/{table}"), skin => Missing<Material>(skin.SkinName))
                )
            )
            .Concat(
                Rows(Load<ConfigDecor>("MapDecor/ConfigDecor"), decor =>
                    Templates.Has($"DataEvents/{decor.decorName}") && IsSent("templates", decor.decorName)
                        ? null
                        : $"there is no {decor.decorName}"
                )
            );

    private static T Load<T>(string name)
        where T : class, IConfigDataTable, new() => ConfigLoader.LoadDataConfigWithoutTryCatch<T>($"DataEvents/{name}");

    private static string? Missing<T>(string name)
        where T : class =>
        Assets.Load<T>($"DataEvents/{name}") != null && IsSent("art", name) ? null : $"there is no {typeof(T).Name} {name}";

    private static bool IsSent(string kind, string name) =>
        RegionsDownloadAllTheyNeed.Entries(Bundle, kind).Contains($"DataEvents/{name}");
}

/// <summary>Who buys a battle pass gets the gun and the glove on its card.</summary>
public sealed class PassesAreSoldAsTheyPay : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Directory
            .EnumerateFiles(Resources.FileOf("Server/Events", ""), "*.json")
            .Select(file => CalendarCanBeKept.Read($"Server/Events/{Path.GetFileNameWithoutExtension(file)}"))
            .Where(settings => (int)settings["FORM"]! == (int)EventForm.FORM4)
            .SelectMany(settings =>
            {
                var board = ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigLazyEvent4BattlePass>(
                    $"DataEvents/Configs/{settings["DATAEVT_EVENT4_BOARD"]}"
                );
                List<EventReward> paid = board.records.ConvertAll(row => new EventReward(row.RewardPass1Id, row.RewardPass1Num));
                string cards = (string?)settings["BATTLE_PASS_CARDS"] ?? ConfigManager.UsualPassCards;
                return Rows(ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigRecommendPackItem>($"DataEvents/{cards}"), item =>
                    item.type switch
                    {
                        "GUN" => paid.Exists(reward => reward.itemId == Tables.configItem.GetConfigByName(item.item)?.idItem),
                        "EQUIPMENT" => item.icon == (string?)settings["EVENT_GLOVE"],
                        _ => true,
                    }
                        ? null
                        : $"{settings["DATAEVT_EVENT4_BOARD"]} does not pay {item.icon}"
                );
            });
}

/// <summary>Each event and offer of the calendars has its settings, and they name tables that exist.</summary>
public sealed class CalendarCanBeKept : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        foreach (string file in Directory.EnumerateFiles(Resources.FileOf("Server/Events", ""), "*.json"))
        {
            string name = $"Server/Events/{Path.GetFileNameWithoutExtension(file)}";
            foreach (
                (string key, JsonNode? value) in Read(name)
                    .Where(member => member.Key.StartsWith("DATAEVT", StringComparison.Ordinal))
            )
            {
                if (
                    value!.GetValueKind() == JsonValueKind.String
                    && (string?)value is { } table
                    && !Resources.Has($"DataEvents/Configs/{table}")
                )
                {
                    yield return $"{name}.json: {key}: there is no table {table}";
                }
            }
        }

        foreach (JsonNode? turn in Read("Server/offers")["first"]!.AsArray())
        {
            if ((int?)turn!["packs"] is { } packs && !Resources.Has($"Config/Recommend/EventPack/Loop{packs}_ConfigSpecialOffer"))
            {
                yield return $"Server/offers.json: there are no packs {packs}";
            }
        }

        foreach (JsonNode? turn in Read("Server/events")["turns"]!.AsArray())
        {
            if (!Resources.Has($"Server/Events/{turn!["settings"]}", ".json"))
            {
                yield return $"Server/events.json: there are no settings {turn["settings"]}";
            }
        }
    }

    internal static JsonObject Read(string path) =>
        JsonNode
            .Parse(
                File.ReadAllText(Resources.FileOf(path, ".json")),
                documentOptions: new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip }
            )!
            .AsObject();
}
