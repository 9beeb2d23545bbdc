/*
 * Shows one server notice, laid out by the rules that its signal may carry. Show stores the signal
 * in cacheSignal and opens the screen; Refresh then fills the widgets that Build made, with
 * defaults where rules are missing. The button closes the notice and follows the signal's command,
 * while Step closes it once the signal's time is below zero. Closed passes a checked skip box on
 * to NoticeGate, which consults it before it allows the notice again.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Notices;

/// <summary>A notice of the server: its picture with a title, a line and a button. It goes when its time is over.</summary>
[Template("Prefab/UI/Event/EventNotiPopup")]
public sealed class EventNotiPopup : GameScreen
{
    public const int BANNER_X = 0,
        BANNER_Y = 27,
        BANNER_WIDTH = 900,
        BANNER_HEIGHT = 500;

    private const int TextRunning = 10650;

    /// <summary>The server's layout is in units of a screen that is wider than the narrowest of ours.</summary>
    private const float Scale = 0.84f;

    private static readonly Vector2 gunSize = new(262f, 120f);

    private readonly Picture[] texs = new Picture[2];
    private Sprite banner = null!;
    private Label title = null!,
        description = null!;
    private Button action = null!;
    private Toggle skip = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>
    /// Null until the first Show. Closing does not clear it, because PopupClickAction and Closed
    /// still need the signal at that point.
    /// </summary>
    public SpecialPopupSignal? cacheSignal { get; private set; }

    public void Show(SpecialPopupSignal signal)
    {
        // Stored before Open, so that whatever opening sets off already finds the new signal. The
        // skip box is cleared too, so a check made for an earlier notice does not count for this
        // one.
        cacheSignal = signal;
        skip.Set(false);
        Open();
    }

    public void Hide() => Close();

    /// <summary>The notice's button: where it leads depends on what the server wants.</summary>
    public void PopupClickAction()
    {
        // The notice closes before the command runs, so it does not stay over the screen that the
        // command opens. Without a signal, or with a command not listed here, closing is all that
        // happens.
        Hide();
        switch (cacheSignal?.popupActionCmd)
        {
            case SPECIAL_POPUP_ACTION_CMD.GOTO_MAIN_EVENT:
                TimingGiftBtn.CancelTutorial();
                EventButtonCtrl.OpenLazyEventFromBanner();
                break;
            case SPECIAL_POPUP_ACTION_CMD.GOTO_SPECIAL_LINK:
                VSystem.instance.OpenWebPage(cacheSignal.popupActionLink);
                break;
            case SPECIAL_POPUP_ACTION_CMD.GOTO_STORE:
                VSystem.instance.OpenStoreToRate();
                break;
        }
    }

    /// <summary>Without artwork or rules the notice keeps a look of its own.</summary>
    public override void Refresh()
    {
        if (cacheSignal is not { } signal)
        {
            return;
        }

        SetBanner(signal.popupImageAtlas, signal.popupImageRules);
        SpecialPopupRules? rules = signal.popupImageRules;
        // The default title stands in only when there are no rules. Rules with a title id of 0
        // give an empty title, since Write looks up only ids above zero.
        Write(title, rules?.titleStringID ?? TextRunning, rules?.titleStringInfo, rules?.titleStringColor);
        Write(description, rules?.desStringID ?? -1, rules?.desStringInfo, rules?.desStringColor);
        action.SetText(rules is { buttonStringID: > 0 } ? VUtil.GetString(rules.buttonStringID) : Say("OK"));
        // Has to follow the writing of the description, which it may replace.
        ShowGuns(signal);
    }

    public void SetBanner(string? atlas, SpecialPopupRules? rules)
    {
        // The rules give x, y, width and height in this order, so the array needs at least four
        // entries.
        int[] box = rules?.bannerInfo ?? [BANNER_X, BANNER_Y, BANNER_WIDTH, BANNER_HEIGHT];
        banner.Rect = new Area(box[0], box[1], box[2], box[3]);
        // Without an atlas that holds the image, the sprite is switched off and the backdrop that
        // Build put in the same default place remains.
        banner.Object.Active = atlas != null && Atlases.Has(atlas, "contentImg");
        if (banner.Object.Active)
        {
            banner.Show(atlas!, "contentImg");
        }
    }

    protected override void Build()
    {
        Object.AddCover("Cover");
        SceneObject frame = Object.AddPlate("Frame", "panel", Object.Room().Centre(784f, 514f)).Object;
        SceneObject content = frame.AddGroup("Content", new Area(0f, 14f, 900f, 540f)).Object;
        // At 0.84 the content of 900 by 540 takes up about 756 by 454, which fits the frame of 784
        // by 514.
        content.Shrink(Scale);
        Area picture = new(BANNER_X, BANNER_Y, BANNER_WIDTH, BANNER_HEIGHT);
        content.AddPicture("Backdrop", picture, Backdrops.Harbour);
        banner = content.AddSprite("Banner", "", picture);
        for (int i = 0; i < texs.Length; i++)
        {
            // The pictures lie evenly about the middle: i = 0 gives x = -139 and i = 1 gives x =
            // 139. These are 278 apart, which leaves a gap of 16 between pictures 262 wide.
            texs[i] = content.AddPicture($"Gun{i}", new Area((i - 0.5f) * (gunSize.X + 16f), 186f, gunSize.X, gunSize.Y));
        }

        title = content.AddLabel("Title", "", TypeScale.Headline, new Area(0f, -135f, 800f, 56f), align: TextAlign.Centre);
        description = content.AddLabel(
            "Description",
            "",
            TypeScale.Heading,
            new Area(0f, -185f, 760f, 44f),
            align: TextAlign.Centre
        );

        Area foot = frame.Room().Inset(Metrics.Inset, Metrics.Gap).BottomPart(52f);
        skip = SkipBox.Add(frame, foot.LeftPart(430f));
        action = frame.AddButton("BtnAction", " ", foot.RightPart(260f), PopupClickAction, ButtonKind.Primary);
        frame.AddButton(
            "BtnClose",
            "",
            frame.Room().Inset(Metrics.Gap).TopPart(Metrics.TouchSize).RightPart(Metrics.TouchSize),
            Hide,
            symbol: "close"
        );
    }

    protected override void Step()
    {
        // Without a signal the comparison with null is false, so the screen stays; a remaining
        // time of exactly zero does not close it either.
        if (cacheSignal?.GetRemainTicksOfCurrentSpecialPopup() < 0)
        {
            Hide();
        }
    }

    protected override void Closed()
    {
        // The skip is stored under the signal's popupIndex, so it applies to notices with that
        // index and not to others.
        if (skip.IsChecked && cacheSignal is { } signal)
        {
            NoticeGate.SkipToday(signal);
        }
    }

    private static void Write(Label label, int text, int[]? box, Color? color)
    {
        label.Text = text > 0 ? VUtil.GetString(text) : "";
        label.Color = color ?? Palette.Bone;
        // Four numbers as for the banner; null leaves the label in its present rectangle.
        if (box != null)
        {
            label.Rect = new Area(box[0], box[1], box[2], box[3]);
        }
    }

    /// <summary>A battle pass shows which guns it holds.</summary>
    private void ShowGuns(SpecialPopupSignal signal)
    {
        // Counts the pictures in use, and is also the index of the next free one.
        int shown = 0;
        if (signal.popupName == POPUP_NAME.EVENTBANNER1 && VSystem.instance.lazyEventController.IsValidBattlePassPopupBanner)
        {
            foreach (int id in EventStatics.instance.extra_skin_list)
            {
                // Rewards other than skins take no place, and once both pictures are used, further
                // skins are passed over.
                if (
                    shown < texs.Length
                    && LazyEventController.GetRewardDetail(id, out LazyEventRewardEnum type, out int gun, out _)
                    && type is LazyEventRewardEnum.FARM_SKIN or LazyEventRewardEnum.PAY_SKIN
                )
                {
                    BundleUtil.LoadGunPic(texs[shown], null, gun, gunSize);
                    // The width stays 262 and the height follows the picture: one of 524 by 200
                    // becomes 262 by 100. Without a usable texture the size is 262 by 120.
                    FitGun(texs[shown++]);
                }
            }

            description.Text = shown > 0 ? Say("CHANCE TO GET EXCLUSIVE REWARDS") : description.Text;
        }

        // Hides the places left over: both if no gun was shown, only the second after one.
        for (int i = shown; i < texs.Length; i++)
        {
            texs[i].Object.Active = false;
        }

        // A packed picture comes in its own size.
        static void FitGun(Picture gun) =>
            gun.Size = gun.Texture is { Width: > 0 } picture
                ? new Vector2(gunSize.X, gunSize.X * picture.Height / picture.Width)
                : gunSize;
    }
}
