using System.Reflection;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Screens;

/// <summary>
/// Every screen in the states worth checking; it feeds the layout, Escape and picture tests. Each feature lists its own in a
/// file beside this one, as a static property of type ScreenCase[].
/// </summary>
public static partial class ScreenCatalogue
{
    public static IReadOnlyList<ScreenCase> All { get; } =
    [
        .. typeof(ScreenCatalogue)
            .GetProperties(BindingFlags.Static | BindingFlags.NonPublic)
            .Where(property => property.PropertyType == typeof(ScreenCase[]))
            .SelectMany(property => (ScreenCase[])property.GetValue(null)!),
    ];

    private static GuiManager Gui => GuiManager.instance;

    private static VSystem Sys => VSystem.instance;

    public static ScreenCase Named(string name) => All.Single(one => one.Name == name);

    public static TheoryData<string> Names(Func<ScreenCase, bool>? wanted = null) =>
        [.. All.Where(wanted ?? (_ => true)).Select(one => one.Name)];

    private static ScreenCase Case<T>(Action<T> open)
        where T : GameScreen => Case("", open);

    private static ScreenCase Case<T>(string state, Action<T> open)
        where T : GameScreen => new(typeof(T), state, () => open(Gui.Get<T>()));
}
