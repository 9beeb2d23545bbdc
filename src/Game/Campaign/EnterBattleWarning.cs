/*
 * Asks one question before a battle, in two versions that share a dialog. Show and
 * ShowWarningDownload store the version in _gunid and then open the screen. Refresh words the
 * caption and both buttons from that field, and Stay reads it again to decide where the player
 * goes next.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>The loadout's last question: the guns are weak for the mission, or the event has not arrived yet.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/EnterBattleWarning")]
public sealed class EnterBattleWarning : GameScreen
{
    private const int TextTitle = 5262,
        TextWeakGun = 5263,
        TextGoAnyway = 5264,
        TextEventLoading = 5580;

    /// <summary>The gun to upgrade; none for the download's warning.</summary>
    private int? _gunid;
    private Label lbCaption = null!;
    private Button enter = null!,
        stay = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(int gunid)
    {
        _gunid = gunid;
        Open();
    }

    public void ShowWarningDownload()
    {
        // Clears the gun of an earlier warning, which would otherwise bring back the weak gun's
        // wording.
        _gunid = null;
        Open();
    }

    public void Hide() => Close();

    public override void Refresh()
    {
        // Null alone marks the download's warning; any number, even 0, counts as a weak gun.
        bool isWeak = _gunid != null;
        lbCaption.Text = VUtil.GetString(isWeak ? TextWeakGun : TextEventLoading);
        enter.SetText(isWeak ? VUtil.GetString(TextGoAnyway) : Say("YES"));
        stay.SetText(isWeak ? Say("Upgrade gun") : Say("NO"));
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(VUtil.GetString(TextTitle), 480f, DialogFrame.Chrome + 64f);
        frame.AddCloseButton(Hide);
        lbCaption = frame.Object.AddText("Caption", "", frame.Body);
        Area[] buttons = frame.ButtonPlaces(2);
        enter = frame.Object.AddButton("BtnEnter", " ", buttons[0], Enter);
        stay = frame.Object.AddButton("BtnStay", " ", buttons[1], Stay, ButtonKind.Primary);
    }

    private void Enter()
    {
        Hide();
        GuiManager.instance.battleEquip.EnterBattle();
    }

    private void Stay()
    {
        // Closing leaves _gunid untouched, so it can still be read here. After the download's
        // warning it is null, and the dialog just closes.
        Hide();
        if (_gunid is { } gun)
        {
            GuiManager.instance.controlShop.ShowShop(gun);
        }
    }
}
