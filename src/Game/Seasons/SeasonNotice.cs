using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The message boxes of the season modes, which have one button.</summary>
internal static class SeasonNotice
{
    private const int TextNoConnection = 5171;

    public static string NoConnection => VUtil.GetString(TextNoConnection);

    public static void Tell(string text, Action? then = null) => VSystem.Tell(text, then);

    public static void Warn(string text, Action? then = null) => VSystem.Tell(text, then, Say("Warning!"));
}
