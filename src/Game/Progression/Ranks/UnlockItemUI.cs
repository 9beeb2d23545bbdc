/*
 * Celebrates a rank-up: it pays the owed gold, plays the change of badges and counts the gold up.
 * CallShow queues the screen as a popup, directly or from the ShowMeOnMap routine, and the queue
 * later runs ShowMe, which opens the screen, pays, saves and hands the sum to Play. Build only
 * lays out the parts and sets their tweens, all timed from the moment Play restarts them. The rank
 * owed and the queue of unlocked guns live in VSystem, not here.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Ranks;

/// <summary>The old badge steps aside for the new one, and the new rank's gold is counted out.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/3UnlockItemUI")]
public sealed class UnlockItemUI : GameScreen
{
    private const float BadgeWidth = 190f,
        BadgeHeight = 214f;

    /// <summary>When the new badge shows. It comes from so near that it covers what is written above and below its place.</summary>
    private const float Lands = 0.75f,
        Landing = 0.25f;

    private RankIconControl before = null!;
    private RankIconControl now = null!;
    private Label amount = null!;
    /// <summary>
    /// Kept so that the next showing can stop a count that is still running.
    /// </summary>
    private ValueTween? count;

    /// <summary>The unlocked gun that this showing stands for; 0 for none.</summary>
    public int idGun { get; private set; }

    private static VSystem game => VSystem.instance;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override PopupHold HoldsPopups => PopupHold.All;

    /// <summary>Waits its turn among the popups of the region screen. One showing tells all that has not been told.</summary>
    public void CallShow()
    {
        // A waiting rank-up popup isn't joined by a second one, since the one showing pays
        // whatever is owed by then.
        if (!PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.LEVELUP))
        {
            PopupController.Instance.Push(_ => ShowMe(), POPUP_NAME.LEVELUP, POPUP_TYPE.MESSAGEBOX, DISPLAY_TYPE.REGIONMAP);
        }
    }

    /// <summary>A routine that queues the screen once the map is there and no popup is up.</summary>
    public IEnumerator<Wait> ShowMeOnMap(float delay)
    {
        const float Retry = 4f;
        yield return Wait.Seconds(delay);
        // Both conditions are looked at again only every 4 seconds, so the screen may be queued up
        // to that much after the map becomes free.
        while (game.gameCurState != GameState.GAME_STATE_MAP || PopupController.Instance.CurPopup != null)
        {
            yield return Wait.Seconds(Retry);
        }

        CallShow();
    }

    public void ShowMe()
    {
        // Each showing takes one gun from the queue, and an empty queue gives 0. Further guns wait
        // for later showings.
        idGun = game.listIDGun.TryDequeue(out int gun) ? gun : 0;
        Open();
        // PayRank clears the debt as it pays, so a second call returns 0. Saving straight after it
        // stores the gold and the cleared debt together; saving before it would leave the rank
        // still owed in the saved profile.
        int gold = game.PayRank();
        game.SaveChange();
        Play(gold);
    }

    public void OnCloseClick() => Close();

    /// <summary>The screen shows no button for it in this version.</summary>
    public void OnShopClick()
    {
        OnCloseClick();
        GuiManager.instance.controlShop.ShowShop(idGun);
    }

    public override void Refresh()
    {
        // The old badge is always one below the current level, not the last one celebrated: a
        // player who went from 4 to 6 untold sees 5 give way to 6.
        before.InitIcon(game.level - 1);
        now.InitIcon(game.level);
    }

    /// <summary>The region screen behind it is free again.</summary>
    protected override void Closed()
    {
        if (game.subMapState == SubMapState.MAP_STATE_REGION)
        {
            TutorialManager.instance.ReportRegionShown();
        }
    }

    protected override void Build()
    {
        Object.AddCover("Cover", 0.97f);

        Area middle = Object.Room().Move(0f, 34f);
        Sprite warmth = Object.AddLight("Warmth", "light", middle.Centre(1100f, 760f), Palette.Signal, 0.4f);
        Sprite rays = Object.AddLight("rankEffect", "rays", middle.Centre(860f, 860f), Palette.Signal, 0.6f);
        Appear(warmth.Object, Lands);
        Appear(rays.Object, Lands);
        TweenRotation rotation = Tween.Of<TweenRotation>(rays.Object);
        // A full turn in 80 seconds is 4.5 degrees a second, and the loop has no visible jump
        // because -360 looks the same as 0.
        rotation.To = new Vector3(0f, 0f, -360f);
        rotation.Duration = 80f;
        rotation.Style = TweenStyle.Loop;
        rotation.PlayForward();

        Label title = Object.AddLabel(
            "Title",
            Say("Rank up"),
            TypeScale.Headline,
            middle.Move(0f, 168f).Centre(600f, 44f),
            Palette.Signal,
            TextAlign.Centre
        );
        // The title waits until 1 second, when the new badge has shrunk to its place and no longer
        // covers it; the stamp line does the same.
        Appear(title.Object, Lands + Landing);
        BuildBadges(middle.Centre(BadgeWidth, BadgeHeight));
        BuildGold(middle.Move(0f, -146f).Centre(170f, 46f));
        Label stamp = Object.AddLabel(
            "Stamp",
            Say("+1 stamp for the bank"),
            TypeScale.Caption,
            middle.Move(0f, -186f).Centre(400f, 20f),
            Palette.Bone,
            TextAlign.Centre
        );
        Appear(stamp.Object, Lands + Landing);

        Object.AddButton(
            "BtnContinue",
            Say("Continue"),
            middle.Move(0f, -232f).Centre(280f, 58f),
            OnCloseClick,
            ButtonKind.Primary
        );
    }

    /// <summary>
    /// Both badges start in the same place. The old one moves off from 0.45 to 0.8 seconds and the
    /// new one lands from 0.75 to 1, so they overlap only briefly. The move, shrink, pale and
    /// landing tweens are only set up here; Play starts them. Change Lands and the old badge's
    /// delays together.
    /// </summary>
    private void BuildBadges(Area place)
    {
        before = RankIconControl.Add(Object, "rankControl_temp", place);
        now = RankIconControl.Add(Object, "rankControl", place);

        Vector3 from = before.Object.LocalPosition;
        TweenPosition aside = Tween.Of<TweenPosition>(before.Object);
        aside.From = from;
        aside.To = from - new Vector3(230f, 0f, 0f);
        aside.Delay = 0.45f;
        aside.Duration = 0.35f;
        aside.Ease = Ease.InOutQuad;
        TweenScale shrink = Tween.Of<TweenScale>(before.Object);
        shrink.To = new Vector3(0.62f, 0.62f, 1f);
        shrink.Delay = 0.45f;
        shrink.Duration = 0.35f;
        TweenAlpha pale = Tween.Of<TweenAlpha>(before.Object);
        pale.To = 0.45f;
        pale.Delay = 0.45f;
        pale.Duration = 0.35f;

        TweenScale land = Tween.Of<TweenScale>(now.Object);
        // At 2.2 times its size, the 190 wide place of the badge spans 418 when it begins to land.
        land.From = new Vector3(2.2f, 2.2f, 1f);
        land.Delay = Lands;
        land.Duration = Landing;
        land.Ease = Ease.InQuad;
        land.Ended = () => SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(EffectID.UpgradeSuccess));
        // The fade lasts 0.25 seconds, the same as Landing, so the badge is fully opaque just as
        // it reaches its size.
        Appear(now.Object, Lands);
    }

    private void BuildGold(Area place)
    {
        SceneObject well = Object.AddPlate("Gold", "well", place).Object;
        well.AddIcon("Icon", "gold", well.Room().LeftPart(62f).Centre(36f, 36f));
        Area text = well.Room().WithoutLeft(62f).WithoutRight(Metrics.Inset);
        amount = well.AddLabel("goldRewardAmount", "0", TypeScale.Heading, text, align: TextAlign.Right);
        // The plate begins to fade in at 1.15 seconds, a little before the count starts at 1.25.
        Appear(well, Lands + 0.4f);
    }

    private void Play(int gold)
    {
        // The label's parent is the gold plate, which is hidden whole when nothing was paid.
        amount.Object.Parent!.Active = gold > 0;
        // Restarts the tweens of direct children only. One put on a deeper object, such as the
        // icon in the gold plate, would not be replayed when the screen is shown again.
        foreach (SceneObject part in Object.Children)
        {
            foreach (Tween tween in part.Components.OfType<Tween>())
            {
                tween.ResetToBeginning();
                tween.PlayForward();
            }
        }

        amount.Text = "0";
        // An earlier count left running would go on writing its own sum into the same label.
        count?.Kill();
        // The label reads 0 until the delay is over and then climbs to the full sum in half a
        // second, ending 1.75 seconds after the start. The cast drops fractions on the way.
        count = ValueTween.Run(0f, gold, 0.5f, value => amount.Text = $"+{VUtil.GetStringFormatNum((int)value)}");
        count.Delay = Lands + 0.5f;
        count.IsRealTime = true;
        count.Owner = amount;
    }

    /// <summary>
    /// Makes a part fade in after a delay. The reset puts it at the tween's start, alpha 0, so that
    /// it isn't seen while the delay runs.
    /// </summary>
    private static void Appear(SceneObject thing, float delay)
    {
        TweenAlpha fade = Tween.Of<TweenAlpha>(thing);
        fade.From = 0f;
        fade.To = 1f;
        fade.Delay = delay;
        fade.Duration = 0.25f;
        fade.ResetToBeginning();
        fade.PlayForward();
    }
}
