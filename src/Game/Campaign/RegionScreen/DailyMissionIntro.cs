/*
 * Shows the gun lent for the daily mission over the region's picture, and leads on to the mission
 * or back. Show keeps the region, opens the screen and fades the content in; Build lays out the
 * controls, and Refresh fills them from the current trial gun. The start button and the ways back
 * all run through Hide, which sets a flag on RegionMap before it closes the screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Before the daily mission: a 3D preview of the gun that is lent for it.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/DailyMissionIntro")]
public sealed class DailyMissionIntro : GameScreen
{
    private const int TextOfLoan = 10272;

    private Picture RegionBG = null!;
    private Label GunName = null!,
        Des = null!;
    private SceneObject Content = null!;
    private GunStand gun3dRoot = null!;
    private int region;

    /// <summary>What the quartermaster says about today's gun.</summary>
    public static string Loan =>
        Gun is { } gun ? string.Format(VUtil.GetString(TextOfLoan), $"[F0A63A]{VUtil.GetString(gun.idName)}[-]") : "";

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override bool ShowsGun3D => true;

    public override PopupHold HoldsPopups => PopupHold.All;

    /// <summary>
    /// Looked up anew at each use, so it follows the current trial id; null if there is no item for
    /// that id.
    /// </summary>
    private static ItemConfig? Gun =>
        ConfigManager.instance.configItem.GetConfigByID(VSystem.instance.guntrainManager.GetCurTrialGunId());

    public void Show(int region)
    {
        // Stored before Open, because Refresh picks the background by it.
        this.region = region;
        Open();
        // The fade starts over from transparent on each call, even if an earlier one had run to
        // its end.
        TweenAlpha fade = Tween.Of<TweenAlpha>(Content);
        fade.From = 0f;
        fade.ResetToBeginning();
        fade.PlayForward();
    }

    public void OnPlayClick()
    {
        Hide();
        GuiManager.instance.Get<RegionMap>().StartMissionOk();
    }

    public void Hide()
    {
        // Worked out before Close, while IsOpen still tells whether this screen was up. The flag
        // is true only if this screen and the map are both open, so a Hide on a closed screen
        // clears it.
        RegionMap.doNotUpdateWhenEnable = IsOpen && GuiManager.instance.Get<RegionMap>().IsOpen;
        Close();
    }

    public override void Refresh()
    {
        RegionBG.Painting = RegionPictures.OrFirst(region);
        // Without a trial gun only the background changes; the labels and the stand keep what they
        // last showed.
        if (Gun is { } gun)
        {
            GunName.Text = VUtil.GetString(gun.idName);
            Des.Text = Loan;
            gun3dRoot.Show(gun);
        }
    }

    protected override void OnBack() => Hide();

    protected override void Build()
    {
        Area room = Object.Room();
        RegionBG = Object.AddPicture("RegionBG", room);
        Object.AddFill("Shade", room, Palette.Ink, 0.55f);
        TopBar.Add(Object, Say("Daily mission"), back: Hide);

        Content = Object.AddPlate("Content", "panel", room.WithoutTop(TopBar.Height).Centre(760f, 490f)).Object;
        Area column = Content.Room().Inset(Metrics.Inset);
        GunName = Content.AddLabel("GunName", "", TypeScale.Headline, column.TopPart(42f), Palette.Signal);
        gun3dRoot = GunStand.Add(Content, "Gun", column.WithoutTop(48f).WithoutBottom(62f + Metrics.Inset));
        Area foot = column.BottomPart(62f);
        Des = Content.AddText("Des", "", foot.WithoutRight(240f + Metrics.Margin), Palette.Bone);
        Content.AddButton("BtnPlayTrial", Say("START"), foot.RightPart(240f), OnPlayClick, ButtonKind.Primary);
    }
}
