/*
 * Pays event rewards into the profile and, on some roads, queues a congratulation box for each
 * skin or glove given. The entry methods for the pass, the seasons and the ranks send their
 * rewards through Give with a giver of their own, while the gun trial and the boss challenge pay
 * their single record directly. The givers handle the kinds that need special care and leave the
 * rest to GiveGoods. Pay and GiveRewardEvent keep a strict order: note the claim, give, save, then
 * show. The other entry methods neither save nor show boxes, so that is left to their callers.
 */
using System.Globalization;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Config.LazyEventRewardEnum;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events;

/// <summary>
/// Giving rewards. Each road pays the kinds that belong to it and passes over the others. Boxes show only when all is saved.
/// </summary>
public sealed partial class LazyEventController
{
    /// <summary>
    /// Id of the localised sentence that Congratulate fills with the name of the skin or glove.
    /// </summary>
    private const int TextIsYours = 5323;

    /// <summary>No mini event hands out pieces of this gun by its id: the piece belongs to the event's own skin.</summary>
    private const int CrossbowId = 18;

    /// <summary>The battle pass's tiers and quests.</summary>
    /// <param name="invi">Without floating amounts and boxes.</param>
    /// <param name="marking">Notes what is claimed, in the same write.</param>
    public void GiveEventReward(
        TradeFeature tradelocation,
        IReadOnlyCollection<EventReward> rewards,
        bool invi,
        bool isForceInviSkin = false,
        Action? marking = null
    ) => Pay(tradelocation, rewards, invi, marking, withSkins: !isForceInviSkin);

    /// <summary>The seasons' tiers and ranks, the login calendar and what comes with a purchase. A gun's number is its id.</summary>
    public void GiveEventReward(IEnumerable<EventReward> rewards, TradeFeature trade = TradeFeature.Event) =>
        Give(rewards, reward =>
        {
            // GiveGoods answers false for skins, gloves, tokens and lasting boosts. That answer is
            // ignored here, so these kinds give nothing on this road.
            switch (reward.type)
            {
                case GUN:
                    Game.UnlockGunByEvent(reward.number);
                    break;
                // The reward's own item is not looked at: pieces go to the gun and skin that the
                // settings name for the mini event.
                case GUN_PIECE:
                    GiveMiniEventPieces(reward.number, invi: false);
                    break;
                default:
                    GiveGoods(reward, trade, invi: false);
                    break;
            }
        });

    /// <summary>A rank of a milestone event.</summary>
    /// <param name="marking">Notes that it is claimed, in the same write.</param>
    public void GiveRewardEvent(IEnumerable<ConfigLazyEvent2RewardsRecord> reward, Action? marking = null)
    {
        // Runs before anything is given, so that the one save below writes the claim together with
        // its rewards.
        marking?.Invoke();
        // Named comes before Give because GiveOfRank reads the gun and skin from itemId and
        // itemValue, which are 0 in a plain skin reward.
        List<EventReward> given = Give(reward.Select(row => Named(new EventReward(row.RewardId, row.Number))), GiveOfRank);
        Game.SaveChange();
        // Shows what Give returned and not the rows of the table, so a reward that was substituted
        // gets no box for the thing it replaced.
        Present(given, withSkins: true);
    }

    /// <summary>A rank of a crossbow mini event, whose pieces have a code of their own.</summary>
    public static void GiveRewardGunTrial(ConfigEventGunTrialRewardsRecord record)
    {
        // A single record is paid as it stands, without Named or OrSubstitute, so nothing is
        // exchanged here for a player who owns it already.
        var reward = new EventReward(record.RewardId, record.Number);
        if (record.RewardId == (int)EventGunTrialRewardEnum.PIECE_SKIN)
        {
            // The code of PIECE_SKIN belongs to EventGunTrialRewardEnum, so it is compared before
            // the reward's type is used. The pieces go to skin 0 of the crossbow, whatever the
            // settings say.
            Game.AddSkinPart(CrossbowId, 0, record.Number);
        }
        else if (Enum.IsDefined((EventGunTrialRewardEnum)record.RewardId))
        {
            // Ids outside the enum are passed over. The lasting boosts are tried only when
            // GiveGoods answers false, so one reward cannot be paid twice.
            _ = GiveGoods(reward, TradeFeature.Unknown, invi: false) || GiveLastingBoost(reward);
        }
    }

    /// <summary>A rank of the boss challenge.</summary>
    public void GiveRewardFrankenstein(ConfigLazyEventBossChallengeRewardRecord record)
    {
        var reward = new EventReward(record.RewardId, record.Number);
        switch (reward.type)
        {
            case GLOVE:
                // The glove comes from the settings and not from the id. It is unlocked but,
                // unlike in GiveGlove, not put on.
                Game.UnlockGlove(Settings.eventGlove);
                break;
            // Without this empty case a medal would reach GiveGoods below and be paid.
            case MEDAL:
                break;
            default:
                _ = GiveGoods(reward, TradeFeature.Frankenstein, invi: false) || GiveLastingBoost(reward);
                break;
        }
    }

    /// <summary>Claims and their rewards. Says what the player got.</summary>
    private static List<EventReward> Pay(
        TradeFeature trade,
        IReadOnlyCollection<EventReward> rewards,
        bool invi,
        Action? marking = null,
        bool withSkins = true
    )
    {
        marking?.Invoke();
        List<EventReward> given = Give(rewards, reward => GiveOfPass(reward, trade, invi));
        // One write holds both the claim and its rewards. The boxes come after it, so what they
        // announce is already part of the save.
        Game.SaveChange();
        if (!invi)
        {
            // With withSkins false only the boxes for skins are left out; gloves still get theirs.
            Present(given, withSkins);
        }

        // Stands outside the check of invi, so waiting chests are opened after a silent claim too.
        if (Player.WaitingChests.Count > 0)
        {
            GuiManager.instance.lootBoxOpeningUI.ShowNextWaiting();
        }

        return given;
    }

    /// <summary>One after another: what comes twice is owned the second time. Says what the player got.</summary>
    private static List<EventReward> Give(IEnumerable<EventReward> rewards, Action<EventReward> give)
    {
        List<EventReward> given = [];
        // SelectMany is lazy, and that matters: OrSubstitute for the second reward runs only after
        // the first was given. Turning the sequence into a list beforehand would judge two equal
        // skins by the same profile, and both would count as new.
        foreach (EventReward reward in rewards.SelectMany(reward => reward.OrSubstitute()))
        {
            give(reward);
            // Holds the rewards after substitution, including those of a kind that the giver
            // passed over.
            given.Add(reward);
        }

        return given;
    }

    /// <summary>
    /// The order of the cases and their guards decide the road. A skin, glove or box without an
    /// item matches none of them and falls to GiveGoods, which gives nothing for it.
    /// </summary>
    private static void GiveOfPass(EventReward reward, TradeFeature trade, bool invi)
    {
        switch (reward.type)
        {
            case TOKEN:
                Game.AddLazyEventTokens(reward.number, invi);
                break;
            // Must stand before the general case for pieces. Item 0 or 18 goes to the mini event's
            // gun with the skin from the settings, while item 12 goes on to the next case and adds
            // to skin 0 of gun 12.
            case GUN_PIECE when reward.itemId is 0 or CrossbowId:
                GiveMiniEventPieces(reward.number, invi);
                break;
            case GUN_PIECE:
                Game.AddSkinPart(reward.itemId, 0, reward.number, invi);
                break;
            // itemId is the gun and itemValue its skin. Unlike the skin of a rank, this one also
            // calls ReceiveGunBp, before the unlock.
            case FARM_SKIN or PAY_SKIN when reward.itemId != 0:
                Game.ReceiveGunBp(reward.itemId);
                Game.UnlockGunByEvent(reward.itemId, reward.itemValue);
                break;
            case GLOVE when reward.itemId != 0:
                GiveGlove(reward.itemId);
                break;
            case BATTLE_PASS_BOX_I or BATTLE_PASS_BOX_II when reward.itemId != 0:
                // Adds the box's id once for each box: item 2 with number 3 appends 2, 2, 2.
                // Nothing is opened here; Pay shows waiting chests after the save.
                LootBoxManager.data.WaitingChests.AddRange(Enumerable.Repeat(reward.itemId, reward.number));
                break;
            default:
                GiveGoods(reward, trade, invi);
                break;
        }
    }

    /// <summary>What every road pays. False for another kind.</summary>
    private static bool GiveGoods(EventReward reward, TradeFeature trade, bool invi)
    {
        int number = reward.number;
        // Currencies have a separate silent method, so each takes two cases with the guarded one
        // first. Boosts, grenades and aid kits take invi as an argument.
        switch (reward.type)
        {
            case CASH when invi:
                Game.AddGameMoneyInvi(number, trade);
                return true;
            case CASH:
                Game.AddGameMoney(number, trade);
                return true;
            case GOLD when invi:
                Game.AddPayMoneyInvi(number, trade);
                return true;
            case GOLD:
                Game.AddPayMoney(number, trade);
                return true;
            case MEDAL when invi:
                Game.AddPvPMedalInvi(number, trade);
                return true;
            case MEDAL:
                Game.AddPvPMedal(number, trade);
                return true;
            case BOOST_50DAMAGE:
                Game.AddBoostItems(BoostItems.IncreaseDamage50, number, invi);
                return true;
            case BOOST_30FIRERATE:
                Game.AddBoostItems(BoostItems.IncreaseFireSpeed30, number, invi);
                return true;
            case BOOST_X2CRITICAL:
                Game.AddBoostItems(BoostItems.DoubleFatalRate, number, invi);
                return true;
            case ITEM_GRENADE:
                Game.UpdateGrenades(trade, number, invi);
                return true;
            case ITEM_AIDKIT:
                Game.UpdateAidKit(trade, number, invi);
                return true;
            // Nothing has been changed at this point, so a caller may try another giver, as the
            // ranks do with GiveLastingBoost.
            default:
                return false;
        }
    }

    /// <summary>
    /// Expects rewards that went through Named: a skin is unlocked by its itemId without a check
    /// for 0.
    /// </summary>
    private static void GiveOfRank(EventReward reward)
    {
        switch (reward.type)
        {
            case FARM_SKIN or PAY_SKIN:
                Game.UnlockGunByEvent(reward.itemId, reward.itemValue);
                break;
            case GLOVE:
                GiveGlove(reward.itemId);
                break;
            case GUN_PIECE when reward.itemId != 0:
                Game.AddSkinPart(reward.itemId, 0, reward.number);
                break;
            default:
                _ = GiveGoods(reward, TradeFeature.Event, invi: false) || GiveLastingBoost(reward);
                break;
        }
    }

    /// <summary>
    /// The boosts that only ranks, the gun trial and the boss challenge pay. The answer tells
    /// whether the kind was one of the four.
    /// </summary>
    private static bool GiveLastingBoost(EventReward reward)
    {
        BoostItems boost = reward.type switch
        {
            NORELOAD => BoostItems.NeverReload,
            INFINITYBULLET => BoostItems.NoLimitBullet,
            DOUBLECASH => BoostItems.DoubleGold,
            UNBREAKABLE => BoostItems.NeverRepair,
            _ => BoostItems.None,
        };
        // None marks a kind that is no lasting boost, and must not reach AddBoostItems.
        if (boost != BoostItems.None)
        {
            Game.AddBoostItems(boost, reward.number);
        }

        return boost != BoostItems.None;
    }

    private static void GiveMiniEventPieces(int number, bool invi)
    {
        // The settings hold the gun's name, while pieces are booked by item id. When no item has
        // that name, nothing is given.
        if (ConfigManager.instance.configItem.GetConfigByName(Settings.monkeyEventGunName) is { } gun)
        {
            Game.AddSkinPart(gun.idItem, Settings.monkeyEventSkinId, number, invi);
        }
    }

    private static void GiveGlove(int id)
    {
        // Gloves are unlocked and worn by picture name, so the id is looked up first. An id
        // without a record gives nothing. The glove is put on at once, after the unlock.
        if (ConfigManager.instance.configHandSkin.GetIDSkinRecords(id) is { } glove)
        {
            Game.UnlockGlove(glove.picName);
            Game.EquipGlove(glove.picName);
        }
    }

    /// <summary>A plain skin or glove is the event's own.</summary>
    public static EventReward Named(EventReward reward) =>
        (reward.type, reward.itemId) switch
        {
            (FARM_SKIN, 0) => new(0, reward.number, FARM_SKIN, Game.GetGunID(Settings.eventFarmGun), Settings.eventFarmSkinId),
            (PAY_SKIN, 0) => new(0, reward.number, PAY_SKIN, Game.GetGunID(Settings.eventPayGun), Settings.eventPaySkinId),
            _ => reward,
        };

    /// <summary>A box for each new skin and glove, one after another.</summary>
    private static void Present(IEnumerable<EventReward> rewards, bool withSkins)
    {
        ConfigManager tables = ConfigManager.instance;
        foreach (EventReward reward in rewards)
        {
            // The word "or" belongs to the pattern, so withSkins guards both kinds of skin. A gun
            // id that the item table does not know gets no box.
            if (withSkins && reward.type is FARM_SKIN or PAY_SKIN && tables.configItem.GetConfigByID(reward.itemId) is { } gun)
            {
                // Confirming leads to the shop, opened at the gun whose skin was won.
                Congratulate(
                    GunSkinManager.GetNameID(gun.idItem, reward.itemValue),
                    gun.picName,
                    $"{reward.type}",
                    "Weapon locker",
                    () => GuiManager.instance.controlShop.ShowShop(gun.idItem)
                );
            }
            else if (reward.type == GLOVE && tables.configHandSkin.GetIDSkinRecords(reward.itemId) is { } glove)
            {
                // With no next step, confirming only closes the box.
                Congratulate(glove.nameID, glove.picName, "glove", "OK", null);
            }
        }
    }

    /// <summary>
    /// Without a popup controller the box is dropped; the reward is not affected, as it was given
    /// and saved before. The texts are looked up when the popup is shown, not when it is queued.
    /// </summary>
    private static void Congratulate(int name, string picture, string kind, string ok, Action? next) =>
        PopupController.Instance?.Push(
            _ =>
                VMessageBox.instance.Show(
                    VMessageType.GetReward,
                    Say("CONGRATULATION!"),
                    string.Format(CultureInfo.InvariantCulture, VUtil.GetString(TextIsYours), VUtil.GetString(name)),
                    () =>
                    {
                        // The box is hidden first, so that it is gone before the next step opens
                        // the shop.
                        VMessageBox.instance.Hide();
                        next?.Invoke();
                    },
                    VMessageBox.instance.Hide,
                    txtOk: ok,
                    spriteNameItem: picture,
                    itemtype: kind
                ),
            POPUP_NAME.PROMOTIONPACK,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.ANYWHERE
        );
}
