/*
 * Turns the key of a live event's product into a grant, or into null when the event cannot give it
 * now. Resolve asks the event's own product list first, where RewardOf picks the action by reward
 * type, and then the dynamic list, whose packs are filled from the offer tables. Conditions are
 * tested while resolving; the player's data changes only when the returned action is invoked.
 */
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Store;

/// <summary>The products that the live event's settings list.</summary>
public static class EventGrant
{
    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static EventStatics Live => EventStatics.instance;

    public static ProductGrant? Resolve(string key)
    {
        // A listed product whose reward is null does not end the search: the dynamic list is still
        // asked for the same key.
        if (Live.GetIAPProduct(key) is { } product && RewardOf(product) is { } give)
        {
            // A price of 4.99 counts as 5.00 of spend, while a battle pass counts as 0.
            return new ProductGrant(product.rewardType == "BATTLEPASS" ? 0f : product.price + 0.01f, give);
        }

        return
            Live.GetIAPDynamicProduct(key) is { } listed
            && OfferPackGrant.Resolve(listed.index, RecommendPackMng.TYPE.PERMANENT, key) is { } pack
            ? new ProductGrant(0f, pack)
            : null;
    }

    /// <summary>Passes of consecutive events raise the multiplier, by which further ones are offered.</summary>
    public static void BuyBattlePass(int tier)
    {
        // With codes 6 and 7 in the list, buying in event 8 sets the multiplier to 6; with 7 alone
        // it sets 3; without 7 it stays as it was, even if 6 is there. A second pass in the same
        // event skips this step and can only raise the tier.
        int code = Live.currentLiveEventCodeNumer_orginal;
        List<int> bought = Player.listBPBoughtEventCode;
        if (!bought.Contains(code))
        {
            bought.Add(code);
            if (bought.Contains(code - 1))
            {
                Player.multiTokenInBattle = bought.Contains(code - 2) ? 6 : 3;
            }
        }

        Player.isLazyEventPaidUser = true;
        // The maximum keeps a higher tier when a lower one is bought after it.
        Player.battlePassTier = Math.Max(Player.battlePassTier, tier);
        Game.CallLazyEventTokensChange();
    }

    private static Action? RewardOf(EventBundleIAPInfo product)
    {
        int amount = product.rewardValue;
        // Arms are tried from the top, so the plain TOKEN, X2TOKEN and BATTLEPASS arms rely on the
        // null arms above them. An arm whose condition fails drops to the last one: GACHA_TICKETS
        // without an active Form3 event gives null.
        return product.rewardType switch
        {
            // Kept under the event's name, so they would be lost before the server has said which it is, and worth nothing after it.
            "TOKEN" or "X2TOKEN" or "BATTLEPASS" when !Game.lazyEventController.current.IsOn => null,
            "BATTLEPASS" when !Game.lazyEventController.IsValidBattlePassPopupBanner => null, // Each event's settings list the passes.
            "TOKEN" => Paying(() => Game.AddLazyEventTokens(amount, true)),
            "EVT_POINT" when Game.HasActiveMiniEvent(MiniEventForm.Form1) => () => Game.AddMonkeyEventTokensFromIAP(amount, true),
            "EVT_TOKEN" when Game.HasActiveMiniEvent(null) => () => Game.AddMonkeyEventTiketsFromIAP(amount, true),
            "GACHA_TICKETS" when Game.HasActiveMiniEvent(MiniEventForm.Form3) => () =>
                Game.AddMonkeyEventGachaTicketFromIAP(amount, (int)MiniEventForm.Form3),
            "BULLSEYE_TICKETS" when Game.HasActiveMiniEvent(MiniEventForm.Form4) => () =>
                Game.AddMonkeyEventGachaTicketFromIAP(amount, (int)MiniEventForm.Form4),
            "GUN_PIECES" when Player.gunSkinData.TryGetValue(Live.monkeyEventGunName, out SkinData? skins) => () =>
                Game.AddSkinPart(skins.GunID, Live.monkeyEventSkinId, amount, invi: true),
            "SKIN1" => Skin(0, Live.eventFarmGun, Live.eventFarmSkinId, product.iap),
            "SKIN2" => Skin(1, Live.eventPayGun, Live.eventPaySkinId, product.iap),
            "X2TOKEN" => Paying(() => Player.havex2Token = true),
            "BATTLEPASS" => () => BuyBattlePass(amount),
            _ => null,
        };
    }

    /// <summary>
    /// A negative gun id means that the gun is unknown, so the product resolves to null before
    /// anything is given. The pack number, 0 or 1, records which of the two skin products was
    /// bought.
    /// </summary>
    private static Action? Skin(int pack, string gun, int skin, string productId) =>
        Game.GetGunID(gun) < 0
            ? null
            : Paying(() =>
            {
                OfferPackGrant.GiveSkin(gun, skin, productId);
                Player.skinPackListPurchased.Add(pack);
            });

    /// <summary>These make the player a paying participant of the event.</summary>
    private static Action Paying(Action give) => (Action)(() => Player.isLazyEventPaidUser = true) + give;
}
