/*
 * Draws one reward card and handles the click on it. Add builds the children once; SetData must
 * follow before the card is used, since the status and the click both read record, which is null
 * until then. SetData chooses between the glove picture and an icon with a number, then calls
 * UpdateStatus, which derives the look from the score and the claim state and can be run again at
 * any time. ClaimReward pays through the live event controller and redraws.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BossChallenge;

/// <summary>One reward of the boss challenge: dark below its score, pulsing when it can be claimed, ticked off afterwards.</summary>
public sealed class FrankensteinRewardItem : Component
{
    private const float LargestGlove = 350f;

    private Label lbScore = null!,
        lbNumber = null!;
    private Sprite itemIcon = null!,
        glovePic = null!;
    private SceneObject goCheck = null!,
        goWaiting = null!,
        itemBG1 = null!;
    private TweenScale tweenscale = null!;

    public ConfigLazyEventBossChallengeRewardRecord record { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    private bool IsGlove => (LazyEventRewardEnum)record.RewardId == LazyEventRewardEnum.GLOVE;

    /// <summary>
    /// A score equal to the reward's own is enough: 500 reaches a reward at 500.
    /// </summary>
    private bool IsReached => Game.userData.lazyEventFrankensteinScore >= record.Score;

    public static FrankensteinRewardItem Add(SceneObject parent, string name, Area place) =>
        parent.AddCard(name, place).Object.Add<FrankensteinRewardItem>(made => made.Build());

    public void SetData(ConfigLazyEventBossChallengeRewardRecord reward)
    {
        record = reward;
        lbScore.Text = VUtil.GetStringFormatNum(reward.Score);
        lbNumber.Text = IsGlove ? "" : VUtil.GetStringFormatNum(reward.Number);
        itemBG1.Active = IsGlove;
        itemIcon.Object.Active = !IsGlove;
        // Both start hidden, which is how they stay for an ordinary reward. For a glove they are
        // handed to the loader below.
        glovePic.Object.Active = goWaiting.Active = false;
        if (IsGlove)
        {
            // A glove name without a record gives id 0. The scale follows the card: a room 175
            // wide gives 175 / 350 = 0.5.
            int glove = ConfigManager.instance.configHandSkin.GetConfigByName(Game.EventStatics.eventGlove)?.handID ?? 0;
            VUtil.LoadHandSkinSprite(glovePic, glove, Object.Room().Width / LargestGlove, goWaiting);
        }
        else
        {
            itemIcon.SpriteName = Icons.SpriteName(LazyEventController.GetSpriteNameByRewardId(reward.RewardId));
        }

        UpdateStatus();
    }

    public void UpdateStatus()
    {
        bool isClaimed = LazyEventController.IsClaimFrankensteinAtRank(record.RankId);
        float light = IsReached ? 1f : 0.5f;
        itemIcon.Alpha = glovePic.Alpha = light;
        lbNumber.Color = IsReached ? Palette.Bone : Palette.Ash;
        goCheck.Active = isClaimed;
        Object.Get<Button>()!.Style = IsReached && !isClaimed ? Kit.CardChosen : Kit.Card;
        // The pulse runs under the same condition as the chosen style: reached and not yet
        // claimed.
        tweenscale.On = IsReached && !isClaimed;
        if (!tweenscale.On)
        {
            // A stopped tween would leave the card at whatever size it had between 1 and 1.05.
            Object.LocalScale = Vector3.One;
        }
    }

    /// <summary>A glove can be looked at before and after.</summary>
    public void ClaimReward()
    {
        // This guards only the payment; the glove view below opens either way.
        if (IsReached && !LazyEventController.IsClaimFrankensteinAtRank(record.RankId))
        {
            Game.lazyEventController.GetRewardFrankensteinEvent(record.RankId);
            UpdateStatus();
        }

        if (IsGlove)
        {
            GuiManager.instance.Get<GuiHandSkinInfo>().Show(Game.IsOwnGlove(Game.EventStatics.eventGlove));
        }
    }

    private void Build()
    {
        // Subscribed once per card. In SetData each new record would add another handler, and one
        // click would run ClaimReward several times.
        Object.Get<Button>()!.Clicked += ClaimReward;
        Area room = Object.Room().Inset(Metrics.Hair),
            picture = room.WithoutTop(22f).WithoutBottom(26f);
        itemBG1 = Object.AddLight("itemBG1", "rays", picture.Centre(118f, 118f), Palette.Signal, 0.3f).Object;
        lbScore = Object.AddLabel(nameof(lbScore), "", TypeScale.Strong, room.TopPart(24f), Palette.Signal, TextAlign.Centre);
        itemIcon = Object.AddIcon(nameof(itemIcon), "", picture.Centre(66f, 66f));
        glovePic = Object.AddSprite("Glove", "", picture.Centre(66f, 66f));
        goWaiting = Object.AddSymbol("Waiting", "download", picture.Centre(26f, 26f), Palette.Ash).Object;
        lbNumber = Object.AddLabel(nameof(lbNumber), "", TypeScale.Figure, room.BottomPart(28f), align: TextAlign.Centre);
        goCheck = Object.AddSymbol(nameof(goCheck), "check", picture.Centre(52f, 52f), Palette.Sea).Object;
        // Only width and height sway, by 5%; UpdateStatus switches the tween on and off.
        tweenscale = Tween.Of<TweenScale>(Object);
        (tweenscale.From, tweenscale.To) = (Vector3.One, new Vector3(1.05f, 1.05f, 1f));
        (tweenscale.Duration, tweenscale.Style) = (0.5f, TweenStyle.PingPong);
    }
}
