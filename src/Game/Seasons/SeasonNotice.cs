using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The message boxes of the season modes, which have one button.</summary>
internal static class SeasonNotice
{
    private const int TextNoConnection = 5171;

    public static string NoConnection => VUtil.GetString(TextNoConnection);

    public static void Tell(string text, Action? then = null) => Show(Say("Notice"), text, then);

    public static void Warn(string text, Action? then = null) => Show(Say("Warning!"), text, then);

    private static void Show(string title, string text, Action? then) =>
        VMessageBox.instance.Show(VMessageType.OKBtnOnly, title, text, () =>
        {
            VMessageBox.instance.Hide();
            then?.Invoke();
        });
}
