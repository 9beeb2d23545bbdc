using System.Globalization;
using SableFen.Game.Core;

namespace SableFen.Game.Progression;

/// <summary>The description of a quest of any kind, filled in.</summary>
internal static class QuestText
{
    /// <param name="subject">A text id only where the description has a {1}; other quests keep a limit or nothing there.</param>
    public static string Describe(int description, int objective, int subject) =>
        Describe(description, objective, () => VUtil.GetString(subject));

    /// <param name="nameSubject">Asked only where the description has a {1}.</param>
    public static string Describe(int description, int objective, Func<string> nameSubject)
    {
        string format = VUtil.GetString(description);
        string name = format.Contains("{1}", StringComparison.Ordinal) ? nameSubject() : "";
        return string.Format(CultureInfo.InvariantCulture, format, objective, name);
    }
}
