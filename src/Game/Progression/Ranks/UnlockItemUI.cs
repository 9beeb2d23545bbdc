using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Ranks;

/// <summary>The old badge steps aside for the new one, and the new rank's gold is counted out.</summary>
public sealed class UnlockItemUI : Component
{
    private const float BadgeWidth = 190f, BadgeHeight = 214f, Lands = 0.75f;

    private static VSystem game => VSystem.instance;

    /// <summary>Waits its turn among the popups of the region screen.</summary>
    public void CallShow() => PopupController.Instance.Push(_ => ShowMe(), POPUP_NAME.LEVELUP, POPUP_TYPE.MESSAGEBOX, DISPLAY_TYPE.REGIONMAP);

    public void ShowMe()
    {
        game.showingLevelUpUI = true;
        Object.Active = true;
        Object.Empty();
        Lay(game.PayRank());
        game.SaveGame();
    }

    public void OnCloseClick()
    {
        if (game.showingLevelUpUI)
        {
            game.showingLevelUpUI = false;
            Object.Active = false;
            PopupController.Instance.Pop();
        }
    }

    [Template("Prefab/UI/GuiManager/_UICamera/3UnlockItemUI")]
    private static SceneObject Build()
    {
        SceneObject screen = New<UnlockItemUI>("UnlockItemUI");
        screen.Get<Panel>()!.Front = 30;
        screen.Active = false;
        return screen;
    }

    private void Lay(int gold)
    {
        Object.AddCover("Cover", 0.86f);
        Object.OnBack(OnCloseClick);
        Area middle = Object.Room().Move(0f, 34f);
        Sprite warmth = Object.AddLight("Warmth", "light", middle.Centre(1100f, 760f), Palette.Signal, 0.4f);
        Sprite rays = Object.AddLight("rankEffect", "rays", middle.Centre(860f, 860f), Palette.Signal, 0.6f);
        Appear(warmth.Object, Lands);
        Appear(rays.Object, Lands);
        TweenRotation turn = Tween.Of<TweenRotation>(rays.Object);
        (turn.To, turn.Duration, turn.Style) = (new Vector3(0f, 0f, -360f), 80f, TweenStyle.Loop);
        turn.PlayForward();

        Object.AddLabel("Title", Say("Rank up"), TypeScale.Headline, middle.Move(0f, 168f).Centre(600f, 44f), Palette.Signal, TextAlign.Centre);
        LayBadges(middle.Centre(BadgeWidth, BadgeHeight));
        if (gold > 0)
        {
            LayGold(middle.Move(0f, -146f).Centre(170f, 46f), gold);
        }

        Object.AddButton("BtnContinue", Say("Continue"), middle.Move(0f, -232f).Centre(280f, 58f), OnCloseClick, ButtonKind.Primary);
    }

    private void LayBadges(Area place)
    {
        RankIconControl before = RankIconControl.Add(Object, "rankControl_temp", place), now = RankIconControl.Add(Object, "rankControl", place);
        before.InitIcon(game.level - 1);
        now.InitIcon(game.level);

        Vector3 from = before.Object.LocalPosition;
        TweenPosition aside = Tween.Of<TweenPosition>(before.Object);
        (aside.From, aside.To, aside.Delay, aside.Duration, aside.Ease) = (from, from - new Vector3(230f, 0f, 0f), 0.45f, 0.35f, Ease.InOutQuad);
        TweenScale shrink = Tween.Of<TweenScale>(before.Object);
        (shrink.To, shrink.Delay, shrink.Duration) = (new Vector3(0.62f, 0.62f, 1f), 0.45f, 0.35f);
        TweenAlpha pale = Tween.Of<TweenAlpha>(before.Object);
        (pale.To, pale.Delay, pale.Duration) = (0.45f, 0.45f, 0.35f);

        TweenScale land = Tween.Of<TweenScale>(now.Object);
        (land.From, land.Delay, land.Duration, land.Ease) = (new Vector3(2.2f, 2.2f, 1f), Lands, 0.25f, Ease.InQuad);
        land.Ended = () => SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.UpgradeSuccess));
        Appear(now.Object, Lands);
        Tween.PlayAll(before.Object);
        Tween.PlayAll(now.Object);
    }

    private void LayGold(Area place, int gold)
    {
        SceneObject well = Object.AddPlate("Gold", "well", place).Object;
        well.AddIcon("Icon", "gold", well.Room().LeftPart(62f).Centre(36f, 36f));
        Label amount = well.AddLabel("goldRewardAmount", "0", TypeScale.Heading, well.Room().WithoutLeft(62f).WithoutRight(Metrics.Inset), align: TextAlign.Right);
        Appear(well, Lands + 0.4f);
        ValueTween count = ValueTween.Run(0f, gold, 0.5f, value => amount.Text = $"+{VUtil.GetStringFormatNum((int)value)}");
        (count.Delay, count.IsRealTime, count.Owner) = (Lands + 0.5f, true, amount);
    }

    private static void Appear(SceneObject thing, float delay)
    {
        TweenAlpha fade = Tween.Of<TweenAlpha>(thing);
        (fade.From, fade.To, fade.Delay, fade.Duration) = (0f, 1f, delay, 0.25f);
        fade.ResetToBeginning();
        fade.PlayForward();
    }
}
