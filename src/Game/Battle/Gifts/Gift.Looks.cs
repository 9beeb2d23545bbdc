/*
 * Maps each kind of gift to its look and to the reward it counts as, and draws the pick-up. A gift
 * taken from the waiting stack goes to ShowPickUp, which lights a pooled glow and sends the icon
 * off from the crosshair. When that flight ends it calls Collected, and after a further wait
 * GetGift reads the same table again and shows the amount through ShowText. The public Show
 * methods only draw and add nothing to the battle's totals.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Fx;
using SableFen.Game.Net;

namespace SableFen.Game.Battle.Gifts;

/// <summary>How each kind of gift looks, and what it pays.</summary>
internal sealed record GiftLook(string Effect, string Icon, Color Color, eTypeLuckyGift? Pays, byte Value = 0);

public sealed partial class Gift
{
    /// <summary>The event token's picture, once a battle has needed it.</summary>
    private Texture? tokentex;

    private static readonly Color green = new(0.45f, 0.95f, 0.5f),
        gold = Color.FromBytes(255, 222, 0),
        blue = new(0.4f, 0.9f, 1f),
        red = new(1f, 0.42f, 0.36f);

    /// <summary>
    /// A kind without a row is neither shown nor paid, since ShowPickUp and GetGift both look here
    /// first. An empty effect means no glow, and a null Pays means that the amount is shown but no
    /// reward is recorded.
    /// </summary>
    private static readonly Dictionary<eTypeGiftReward, GiftLook> looks = new()
    {
        [eTypeGiftReward.GameMoney] = new(GiftEffects.Cash, "cash", green, eTypeLuckyGift.GameMoney),
        [eTypeGiftReward.PayMoney] = new(GiftEffects.Gold, "gold", gold, eTypeLuckyGift.PayMoney),
        [eTypeGiftReward.Grenades] = new(GiftEffects.Grenade, "grenade", blue, eTypeLuckyGift.Consumable),
        [eTypeGiftReward.AidKit] = new(GiftEffects.AidKit, "aidKit", red, eTypeLuckyGift.Consumable, 1),
        [eTypeGiftReward.Event] = new(GiftEffects.Event, "EventToken", Color.White, eTypeLuckyGift.Event),
        [eTypeGiftReward.CrossbowPiece] = new("", "crossbowPiece", Color.White, eTypeLuckyGift.CrossbowPiece),
        [eTypeGiftReward.CrossbowArrow] = new("", "arrows", Color.White, null),
    };

    /// <summary>An item of the exchange event, which is collected already.</summary>
    public void ShowEventItem(Vector3 pos)
    {
        ShowGlow(looks[eTypeGiftReward.Event], pos);
        ShowScore(pos, 1, "chest", Color.White);
    }

    public void ShowTextFrankensteinScore(Vector3 pos, int score) => ShowScore(pos, score, "Boss_Challenge_Icon", Color.White);

    public void ShowTextCrossbowScore(Vector3 pos, int score) => ShowScore(pos, score, "crossbowScore", Color.White);

    public void ShowTextWorldOpsScore(Vector3 pos, int score) => ShowScore(pos, score, "star", green);

    public void ShowTextAidKitBonus(Vector3 pos, int score) => ShowScore(pos, score, "aidKit", green);

    public void ShowTextGrenadesBonus(Vector3 pos, int score) => ShowScore(pos, score, "grenade", green);

    public void ShowTextPvPMedalBonus(Vector3 pos, int score) => ShowScore(pos, score, "medal", green);

    [Template("Prefab/UI/Gift")]
    private static SceneObject Build() => Ui.UiScreen.New<Gift>("Gift");

    private void ShowScore(Vector3 pos, int score, string icon, Color color) =>
        FloatingText.Rise(Object, $"+{score}", pos, color, icon);

    private void ShowText(string text, Vector3 pos, GiftLook look)
    {
        EventStatics settings = EventStatics.instance;
        // Only the event's own gifts take the event's colour, and only under FULL_UI; others keep
        // the colour of their row.
        bool isOfEvent = look.Pays == eTypeLuckyGift.Event && settings.FULL_UI;
        FloatingText.Rise(Object, text, pos, isOfEvent ? settings.eventItemEffectColor1 : look.Color, look.Icon);
    }

    /// <summary>A glow where it lay, and its sign at the crosshair, which flies off and brings the reward.</summary>
    private void ShowPickUp(ConfigGiftRewardRecord row, Vector3 place)
    {
        if (!looks.TryGetValue(row.typeGiftReward, out GiftLook? look))
        {
            return;
        }

        // ShowGlow has to come first, because CustomEventEffect replaces the picture it has set.
        // Without a glow the tokens are not explained either.
        if (ShowGlow(look, place) is { } glow && row.typeGiftReward == eTypeGiftReward.Event)
        {
            CustomEventEffect(glow);
            MainUIEvent.Instance?.ExplainTokens();
        }

        // The grant hangs on this sign and not on the glow, so a gift whose glow is left out still
        // pays. The sign flies for 1 s and GrantLater waits 2 s, so the amount appears about 3 s
        // after the pick-up.
        FloatingText.FlyOff(Object, look.Icon, () => Collected(row, place));
    }

    private static SceneObject? ShowGlow(GiftLook look, Vector3 place)
    {
        // Only a HUD that exists and is hidden suppresses the glow; with no HUD at all the pattern
        // still holds and the glow is shown.
        bool isSeen = look.Effect.Length > 0 && MainUIEvent.Instance is not { IsVisible: false };
        SceneObject? glow = isSeen ? EffectPoolManager.instance.SpawnEff(look.Effect) : null;
        if (glow != null)
        {
            glow.Position = place;
            glow.Get<EventItemDropController>()?.Init(VSystem.instance.ItemExchange.iconEventTex);
        }

        return glow;
    }

    /// <summary>The live event's tokens fly up in its own colours.</summary>
    private void CustomEventEffect(SceneObject go)
    {
        EventStatics settings = EventStatics.instance;
        if (settings.FULL_UI)
        {
            GiftEffects.Dye(go, settings.eventItemEffectColor1, settings.eventItemEffectColor2, settings.eventItemEffectColor3);
            // Loaded once and then kept. While loading yields null, the picture from ShowGlow
            // stays, and the next event gift tries again.
            tokentex ??= BundleUtil.LoadTexture("DataEvents/EventToken");
            if (tokentex != null)
            {
                go.Get<EventItemDropController>()?.Init(tokentex);
            }
        }
    }
}
