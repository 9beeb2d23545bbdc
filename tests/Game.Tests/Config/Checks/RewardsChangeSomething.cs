/*
 * Walks the tables that sell or give something and reports rows whose reward would be unknown,
 * empty or without effect. Each table's own coding of rewards, by word, item id or enum, is led to
 * a few shared helpers that return null for a good reward or the fault as text, so they chain with
 * ??. Sold and given rewards part ways at two points: a boost marked as sold may be permanent, and
 * a given gun must also be worth something to a player who owns it.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Login;

namespace SableFen.Game.Tests.Config;

/// <summary>
/// Whatever is sold or paid changes something for who gets it: it is known, there is some of it, and it does something. What is
/// paid does so also for who has it already; what is sold says on its card that he has it.
/// </summary>
public sealed class RewardsChangeSomething : ContentCheck
{
    /// <summary>What item tables of packs sell. A chest, the end of the ads and the like are "NONE": their product is what counts.</summary>
    private static readonly HashSet<string> goods =
    [
        "GOLD",
        "CASH",
        "MEDAL",
        "GRENADE",
        "AIDKID",
        "EQUIPMENT",
        "EVENT",
        "X2TOKEN",
        "MONKEYEVENT",
        "GACHATICKET",
        "BULSEYETICKET",
    ];

    /// <summary>
    /// Names are lowered before the lookup, so entries here must be in small letters; "GOLD" in a
    /// table finds "gold".
    /// </summary>
    private static readonly HashSet<string> seasonGoods = ["gold", "cash", "medal", "grenade", "aid", "aidkit"];

    /// <summary>
    /// A zero idBoost or boostID means that the row gives no item, so it passes without a look at
    /// the number. The guns of a first purchase go to GunAgain, not to Gun as in the pack tables,
    /// and so are held to the stricter rule for given rewards.
    /// </summary>
    public override IEnumerable<string> Faults() =>
        [
            .. PackTables().SelectMany(table => Rows(table, item => Pack(item.type, item.item, item.amount))),
            .. Rows(Tables.configFirstPurchaseItem, item =>
                item.type == "GUN" ? GunAgain(item.item) : Pack(item.type, item.item, item.amount)
            ),
            .. Rows(Tables.configBasicGamePack, pack => Item(pack.typeA, pack._value, isSold: true)),
            .. Rows(Tables.configDailyBonus, Gift),
            .. Rows(Tables.configDailyBonusLoop, Gift),
            .. Rows(Tables.configQuest, quest => quest.idBoost == 0 ? null : Item(quest.idBoost, quest.numBoost)),
            .. Rows(Tables.configLevelUp, level => level.boostID == 0 ? null : Item(level.boostID, level.boostNum)),
            .. Rows(Tables.configEndlessRewardRandom, Prize),
            .. Rows(Tables.configEndlessRewardRandomOpt2, Prize),
            .. Rows(Tables.configLuckyMissionGift, gift =>
                gift.typeGift == eTypeLuckyGift.Boost && gift.value > 3 ? "its boost changes nothing" : Some(gift.number)
            ),
            .. Rows(Tables.configTGItem, prize => Boost(DepotPrizes.BoostOf(prize.giftType)) ?? Some(prize.amount)),
            .. Rows(Tables.configTGBonusRule, bonus => bonus.rewardtype is 0 or 1 ? Some(bonus.rewardvalue) : "nobody pays it"),
            .. Seasons(),
            .. GiftCodes(),
        ];

    /// <summary>
    /// Finds the tables by file name instead of by a list, so a new PacksItems file anywhere under
    /// the root is checked without a change here.
    /// </summary>
    private static IEnumerable<ConfigRecommendPackItem> PackTables()
    {
        // The folder that holds the Urls resource serves as the root; the loader is given paths
        // relative to it, with forward slashes and no extension.
        string root = Path.GetDirectoryName(Resources.FileOf("Urls"))!;
        return Directory
            .EnumerateFiles(root, "*PacksItems*.txt", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/'))
            .Select(path => ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigRecommendPackItem>(path));
    }

    /// <summary>
    /// "NONE" passes whatever its amount. For guns and skins only the name is looked up, and the
    /// amount is not read.
    /// </summary>
    private static string? Pack(string type, string item, int amount) =>
        type switch
        {
            "NONE" => null,
            "BOOST" => Boost(PromoBoost.KindOf(item), isSold: true) ?? Some(amount),
            "GUN" or "SKIN" or "SKIN_ONLY" => Gun(item),
            _ => goods.Contains(type) ? Some(amount) : $"nobody grants {type}",
        };

    /// <summary>By the ids of shops, quests and ranks.</summary>
    private static string? Item(int id, int amount, bool isSold = false) =>
        id is PackConfig.Gold or PackConfig.Cash or VSystem.GrenadeItemId or VSystem.AidKitItemId ? Some(amount)
        : id - VSystem.FirstBoostItemId is >= 0 and < (int)BoostItems.Count and var kind
            ? Boost((BoostItems)kind, isSold) ?? Some(amount)
        : $"nobody grants {id}";

    /// <summary>
    /// For a gun, num is the gun's id and not an amount. If no gun has that id, the id itself is
    /// passed on as a name, so that the fault can show it.
    /// </summary>
    private static string? Gift(DailyBonusConfig gift) =>
        gift.type != DailyGifts.Gun
            ? Item(gift.type, gift.num)
            : GunAgain(Tables.configItem.GetConfigByID(gift.num)?.picName ?? $"{gift.num}");

    /// <summary>
    /// Unlimited bullets are tested as a boost and their Number is not read; other kinds need only
    /// be in the enum and have a Number above 0.
    /// </summary>
    private static string? Prize(ConfigEndlessRewardRandomRecord option) =>
        (eTypeGiftReward)option.IdItem switch
        {
            eTypeGiftReward.InfinityBulletLimited => Boost(BoostItems.NoLimitBullet),
            var kind => Enum.IsDefined(kind) ? Some(option.Number) : $"nobody grants {kind}",
        };

    private static IEnumerable<string> Seasons() =>
        Tables
            .configWorldOps.SelectMany(season =>
                Season(Tables.configTierRankingReward(season.Id)!, Tables.configGlobalRankingReward(season.Id)!)
            )
            .Concat(
                Tables.configPvP.SelectMany(season =>
                    Season(Tables.configTierRankingReward_PvP(season.Id)!, Tables.configGlobalRankingReward_PvP(season.Id)!)
                )
            );

    /// <summary>
    /// A tier's reward reads like "gold:500|gun:12": 500 is an amount, but 12 is a gun's id. The
    /// first bad part speaks for the whole tier. A global rank has two goods and perhaps a gun,
    /// where "none" stands for no gun.
    /// </summary>
    private static IEnumerable<string> Season(ConfigTierRankingReward tiers, ConfigGlobalRankingReward ranks) =>
        [.. Rows(tiers, tier => tier.Reward.Split('|')
                    .Select(part =>
                        part.Split(':') is not [var name, var text] || !int.TryParse(text, out int number)
                            ? $"\"{part}\" is no reward"
                        : name == "gun" ? GunAgain(Tables.configItem.GetConfigByID(number)?.picName ?? text)
                        : SeasonGood(name, number)
                    )
                    .FirstOrDefault(fault =>
                        fault != null
                    )), .. Rows(ranks, rank => SeasonGood(rank.ItemType1, rank.ItemQty1) ?? SeasonGood(rank.ItemType2, rank.ItemQty2) ?? (rank.gunPicName == "none" ? null : GunAgain(rank.gunPicName)))];

    private static string? SeasonGood(string name, int amount) =>
        seasonGoods.Contains(name.ToLowerInvariant()) ? Some(amount) : $"nobody grants {name}";

    private static IEnumerable<string> GiftCodes() =>
        CalendarCanBeKept
            .Read("Server/giftcodes")
            .Where(code => Some((int)code.Value!["amount"]!) != null)
            .Select(code => $"Server/giftcodes.json: {code.Key} gives nothing");

    private static string? Some(int amount) => amount > 0 ? null : "it is nothing";

    /// <summary>
    /// A null kind passes and leaves the row to the caller's next test, while None is a fault. A
    /// permanent boost may be sold but not given, as its owner would gain nothing.
    /// </summary>
    private static string? Boost(BoostItems? kind, bool isSold = false) =>
        kind == BoostItems.None ? "there is no such boost"
        : kind is not { } boost ? null
        : VSystem.IsRetired(boost) ? $"{boost} changes nothing"
        : VSystem.IsPermanent(boost) && !isSold ? $"{boost} is nothing to its owner"
        : null;

    private static string? Gun(string name) => Tables.configItem.GetConfigByName(name) == null ? $"there is no gun {name}" : null;

    /// <summary>A look or a glove is always worth the same; a gun needs a row of its own.</summary>
    internal static string? GunAgain(string name) =>
        Tables.configItem.GetConfigByName(name) is not { } gun ? $"there is no gun {name}"
        : VSystem.ConvertGunToRewards(gun).Any() ? null
        : $"{name} is nothing to its owner: it needs a row in ConfigConvertGunToReward.txt";
}
