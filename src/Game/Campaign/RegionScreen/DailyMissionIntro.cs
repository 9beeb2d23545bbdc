using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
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

    private Label gunName = null!,
        des = null!;
    private GunTurntable gun3dRoot = null!;
    private Action? play;

    /// <summary>What the quartermaster says about today's gun.</summary>
    public static string Loan =>
        Gun is { } gun ? string.Format(VUtil.GetString(TextOfLoan), $"[F0A63A]{VUtil.GetString(gun.idName)}[-]") : "";

    private static ItemConfig? Gun =>
        ConfigManager.instance.configItem.GetConfigByID(VSystem.instance.guntrainManager.GetCurTrialGunId());

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(Action play)
    {
        this.play = play;
        Open();
    }

    public void OnPlayClick()
    {
        Hide();
        play?.Invoke();
    }

    public void Hide() => Close();

    public override void Refresh()
    {
        if (Gun is { } gun)
        {
            gunName.Text = VUtil.GetString(gun.idName);
            des.Text = Loan;
            gun3dRoot.Show(gun);
        }
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("DAILY MISSION"), 600f, 420f);
        gunName = frame.Object.AddLabel("GunName", "", TypeScale.Button, frame.Body.TopPart(22f), Palette.Signal);
        des = frame.Object.AddText("Des", "", frame.Body.WithoutTop(28f).TopPart(44f));
        gun3dRoot = GunTurntable.Add(frame.Object, "Gun", frame.Body.WithoutTop(76f));
        Area[] buttons = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnBackIntro", Say("BACK"), buttons[0], Hide);
        frame.Object.AddButton("BtnPlayTrial", Say("START"), buttons[1], OnPlayClick, ButtonKind.Primary);
    }
}
