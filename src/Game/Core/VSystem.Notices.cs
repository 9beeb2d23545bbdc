using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The system's plain message boxes. Each button hides the box before it acts.</summary>
public sealed partial class VSystem
{
    /// <summary>A box with OK, titled as a notice unless another title is given.</summary>
    public static void Tell(string text, Action? then = null, string? title = null) =>
        VMessageBox.instance.Show(VMessageType.OKBtnOnly, title ?? VUtil.GetString(TitleNotice), text, AfterHiding(then));

    public static void Ask(string question, Action yes, Action? no = null) =>
        VMessageBox.instance.Show(
            VMessageType.Question,
            VUtil.GetString(TitleNotice),
            question,
            AfterHiding(yes),
            AfterHiding(no)
        );

    public static Action AfterHiding(Action? action) =>
        () =>
        {
            VMessageBox.instance.Hide();
            action?.Invoke();
        };

    /// <summary>A box without buttons, until another replaces it.</summary>
    public static void ShowPleaseWait() =>
        VMessageBox.instance.Show(VMessageType.Blank, VUtil.GetString(TitleNotice), UiScreen.Say("Please wait"));
}
