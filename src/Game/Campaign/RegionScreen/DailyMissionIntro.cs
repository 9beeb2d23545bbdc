using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Before the daily mission: a 3D preview of the gun that is lent for it.</summary>
public sealed class DailyMissionIntro : Component
{
    private const int TextOfLoan = 10272;

    private Label gunName = null!,
        des = null!;
    private GunTurntable gun3dRoot = null!;
    private Action? play;

    /// <summary>What the quartermaster says about today's gun.</summary>
    public static string Loan =>
        Gun is { } gun ? string.Format(VUtil.GetString(TextOfLoan), $"[F0A63A]{VUtil.GetString(gun.idName)}[-]") : "";

    private static ItemConfig? Gun =>
        ConfigManager.instance.configItem.GetConfigByID(VSystem.instance.guntrainManager.GetCurTrialGunId());

    [Template("Prefab/UI/GuiManager/_UICamera/DailyMissionIntro")]
    private static SceneObject Build() => New<DailyMissionIntro>("DailyMissionIntro");

    public void Show(Action play)
    {
        this.play = play;
        Object.Active = true;
        gunName.Text = VUtil.GetString(Gun!.idName);
        des.Text = Loan;
        gun3dRoot.Show(Gun);
        Object.Child("Frame")!.PopIn();
    }

    public void OnPlayClick()
    {
        Hide();
        play?.Invoke();
    }

    public void Hide() => Object.Active = false;

    protected override void Created()
    {
        Object.Get<Panel>()!.SortOrder = 5;
        Object.AddCover("Cover");
        SceneObject frame = Object.AddPlate("Frame", "panel", Object.Room().Centre(600f, 400f)).Object;
        frame.AddFill("Rim", frame.Room().TopPart(3f), Palette.Signal);
        Area column = frame.Room().Inset(Metrics.Margin);
        frame.AddLabel("Title", Say("DAILY MISSION"), TypeScale.Caption, column.TopPart(16f), Palette.Signal);
        gunName = frame.AddLabel("GunName", "", TypeScale.Heading, column.WithoutTop(18f).TopPart(28f));
        des = frame.AddText("Des", "", column.WithoutTop(52f).TopPart(44f));
        gun3dRoot = GunTurntable.Add(frame, "Gun", column.WithoutTop(100f).WithoutBottom(62f));
        Area[] buttons = column.BottomPart(50f).Columns(2, Metrics.Gap);
        frame.AddButton("BtnBackIntro", Say("BACK"), buttons[0], Hide);
        frame.AddButton("BtnPlayTrial", Say("START"), buttons[1], OnPlayClick, ButtonKind.Primary);
        frame.OnBack(Hide);
        PopupController.Instance.Obstacles.Add(() => Object.Exists() && Object.Active);
    }
}
