/*
 * Takes the player's name and holds back the caller's next step until there is one. The caller
 * opens the dialog with an action, which waits here while the player types. The confirm button
 * stores the name in the user data, closes the dialog and runs the action. The frame's close
 * button only closes, so the action does not run and no name is stored.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>Asks for the name under which the player stands on the leaderboards, before the first login.</summary>
[Template("Prefab/UI/WorldOps/PopupRegister")]
public sealed class AliasDialog : GameScreen
{
    private const int TextEmpty = 10526,
        LongestAlias = 20;

    private TextInput inputAliasNameWO = null!;
    private Label lblAliasNameRequestNotice = null!;
    private Action? LoginAfterRegisterSuccess;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void OpenPopupRegisterWO(Action? loginAction)
    {
        // Replaces whatever an earlier opening left here, even with null, so the action of a
        // cancelled dialog cannot run later.
        LoginAfterRegisterSuccess = loginAction;
        lblAliasNameRequestNotice.Text = "";
        Open();
        inputAliasNameWO.Focus();
    }

    public void DoRegisterWO()
    {
        // A name of spaces alone is refused too; the dialog then stays open with the notice
        // showing.
        if (string.IsNullOrWhiteSpace(inputAliasNameWO.Text))
        {
            lblAliasNameRequestNotice.Text = VUtil.GetString(TextEmpty);
            return;
        }

        VSystem.instance.userData.aliasName = inputAliasNameWO.Text;
        Close();
        // Comes last, so the action finds the name stored and this dialog closed.
        LoginAfterRegisterSuccess?.Invoke();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Name"), 480f, 280f);
        frame.AddCloseButton(Close);
        frame.Object.AddText(
            "Text",
            Say("Other wardens see this name on the leaderboard."),
            frame.Body.TopPart(46f),
            Palette.Ash
        );
        inputAliasNameWO = frame.Object.AddInput(
            "InputAlias",
            frame.Body.WithoutTop(50f).TopPart(Metrics.TouchSize),
            Say("Name")
        );
        inputAliasNameWO.MaxLength = LongestAlias;
        lblAliasNameRequestNotice = frame.Object.AddLabel(
            "Notice",
            "",
            TypeScale.Strong,
            frame.Body.BottomPart(24f),
            Palette.Danger
        );
        frame.Object.AddButton("BtnRegister", Say("Confirm"), frame.ButtonPlaces(1)[0], DoRegisterWO, ButtonKind.Primary);
    }
}
