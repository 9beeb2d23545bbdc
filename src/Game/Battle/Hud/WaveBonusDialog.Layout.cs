/*
 * Builds the dialog's widgets once, in Created, and fills single prizes for both the fixed reward
 * and the reel. The two lie in the same window, and ShowWaveBonus activates one of them. AddPrize
 * makes a cell and ShowPrize later finds its children by name, so the names in both must agree.
 * Created ends with Shrink, which keeps the dialog out of sight until ShowWaveBonus restores its
 * scale.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Hud;

/// <summary>A title over one window, in which either the fixed reward stands or the reel runs.</summary>
public sealed partial class WaveBonusDialog
{
    private Label lbWave = null!;
    private Grid goRewardFirst = null!;
    private SceneObject goRewardRandom = null!;
    private SceneObject[] RewardFirstItems = [];
    private WidgetList<Widget> RewardRandomItems = null!;
    private TweenAlpha tweenalpha = null!;

    protected override void Created()
    {
        Object.AddPlate("Sheet", "panel", Object.Room());
        Area room = Object.Room().Inset(Metrics.Inset);
        lbWave = Object.AddLabel("Wave", "", TypeScale.Headline, room.TopPart(38f), align: TextAlign.Centre);
        Object.AddLabel(
            "Title",
            Say("REWARD"),
            TypeScale.Caption,
            room.WithoutTop(38f).TopPart(20f),
            Palette.Signal,
            TextAlign.Centre
        );
        Area window = room.WithoutTop(68f);
        Object.AddPlate("Window", "well", window);

        goRewardFirst = Object.AddGrid(
            "RewardFirst",
            window.Centre(window.Width, Pitch),
            new Vector2(window.Width / 2f, Pitch),
            0
        );
        // PayFixed hides a prize whose amount is 0, and ShowWaveBonus then repositions the grid,
        // so a single prize can stand in the middle.
        goRewardFirst.IsCentred = true;
        // ShowWaveBonus fills these by index: gold first, then cash.
        RewardFirstItems =
        [
            AddPrize(goRewardFirst.Object, "Gold", window.Width / 2f).Object,
            AddPrize(goRewardFirst.Object, "Cash", window.Width / 2f).Object,
        ];

        goRewardRandom = Object.AddGroup("RewardRandom", window.Inset(2f)).Object;
        // Clipped, because the options are stacked one Pitch apart and reach beyond the window.
        SceneObject reel = goRewardRandom.AddPanel("Reel", goRewardRandom.Room(), clips: true).Object;
        RewardRandomItems = new WidgetList<Widget>(option => AddPrize(reel, $"Option{option + 1}", 250f));
        Area frame = goRewardRandom.Room();
        goRewardRandom.AddSymbol("Left", "arrow", frame.LeftPart(30f), Palette.Signal);
        goRewardRandom.AddSymbol("Right", "arrow", frame.RightPart(30f), Palette.Signal).Object.LocalAngles = new Vector3(
            0f,
            0f,
            180f
        );

        // AlphaPopup sets both ends of this fade and starts it, for showing as for hiding.
        tweenalpha = Object.Add<TweenAlpha>(tween => (tween.Duration, tween.On) = (0.4f, false));
        Shrink();
    }

    /// <summary>
    /// The heights fill one Pitch of 110: the icon takes the top 62, the number 64 to 88, and the
    /// name the last 22.
    /// </summary>
    private static Widget AddPrize(SceneObject parent, string name, float width)
    {
        Widget prize = parent.AddGroup(name, new Area(0f, 0f, width, Pitch));
        Area room = prize.Object.Room();
        prize.Object.AddIcon("Icon", "cash", room.TopPart(62f));
        prize.Object.AddLabel("lbNumber", "", TypeScale.Heading, room.WithoutTop(64f).TopPart(24f), align: TextAlign.Centre);
        prize.Object.AddLabel("Name", "", TypeScale.Caption, room.BottomPart(22f), Palette.Ash, TextAlign.Centre);
        return prize;
    }

    private static void ShowPrize(SceneObject prize, eTypeGiftReward type, int number)
    {
        (eTypeLuckyGift kind, byte value) = entries.GetValueOrDefault(type);
        prize.Child("Icon")!.Get<Sprite>()!.SpriteName = Icons.SpriteName(RewardLook.IconOf(kind, value));
        // Both kinds of money are shown after LossShareOf, other prizes as boosted. This affects
        // the text only: AddToResultReward records the boosted number without that step.
        int sum = Game.Boosted(kind, number),
            kept = kind is eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney ? Game.LossShareOf(sum) : sum;
        prize.Child("lbNumber")!.Get<Label>()!.Text = "+" + VUtil.GetStringFormatNum(kept);
        prize.Child("Name")!.Get<Label>()!.Text = Say(RewardLook.NameOf(kind, value, number));
    }
}
