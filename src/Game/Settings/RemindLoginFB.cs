/*
 * Shows a two-button dialog with a logo and two lines of text from the string table. Callers enter
 * through Show, which counts the reminder in the game state and saves that before opening the
 * dialog. The answer is not recorded, because both buttons run the same Close.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>Suggests the social network. Either answer only closes it.</summary>
[Template("Prefab/UI/RemindLoginFB")]
public sealed class RemindLoginFB : GameScreen
{
    private const int TextFriends = 5460,
        TextDevices = 5461,
        Title = 5462;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>This version never reminds.</summary>
    public static bool IsShowRemindFB() => false;

    public void Show()
    {
        VSystem game = VSystem.instance;
        // Counted on showing, not on answering, so the number is already in the local save if the
        // game ends while the dialog is open.
        game.popupRequestLoginFacebookTimelifeCounter++;
        game.isGameResourceChanged = true;
        game.SaveGameLocal();
        Open();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(VUtil.GetString(Title), 500f, 250f);
        frame.Object.AddSymbol("Logo", "podium", frame.Body.LeftPart(60f).Centre(60f, 60f), Palette.Signal);
        // The text starts 80 from the left, which clears the 60 wide strip of the logo by 20.
        frame.Object.AddText(
            "Text",
            $"{VUtil.GetString(TextFriends)}\n{VUtil.GetString(TextDevices)}",
            frame.Body.WithoutLeft(80f)
        );
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnNo", Say("NO"), places[0], Close);
        frame.Object.AddButton("BtnYes", Say("YES"), places[1], Close, ButtonKind.Primary);
    }
}
