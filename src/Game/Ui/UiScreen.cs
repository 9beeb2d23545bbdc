using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>Helpers that every screen uses.</summary>
public static class UiScreen
{
    /// <summary>An object over the whole window, ready to be filled: what the template of a battle's overlay begins with.</summary>
    public static SceneObject New(string name)
    {
        var screen = new SceneObject(name);
        screen.Add<Panel>(panel => panel.Rect = Display.Whole);
        return screen;
    }

    /// <summary>An object that only bears an overlay's component, which fills it.</summary>
    public static SceneObject New<T>(string name)
        where T : Component, new()
    {
        SceneObject screen = New(name);
        screen.Add<T>();
        return screen;
    }

    /// <summary>The Escape key does the same as this.</summary>
    public static void OnBack(this SceneObject place, Action action) => place.Add<BackKey>().Pressed += action;

    /// <summary>A dialog's opening animation: a slight scale-up and a fade-in.</summary>
    public static void PopIn(this SceneObject thing)
    {
        TweenScale.Play(thing, 0.94f, 1f, 0.16f, Ease.OutCubic);
        TweenAlpha alpha = Tween.Of<TweenAlpha>(thing);
        alpha.From = 0f;
        alpha.To = 1f;
        alpha.Duration = 0.12f;
        alpha.ResetToBeginning();
        alpha.PlayForward();
    }

    /// <summary>A fixed text of the interface in the player's language.</summary>
    public static string Say(string english) => VUtil.GetString(english, forceLang: true);

    /// <summary>A caption and its value, with the colon as the player's language sets it.</summary>
    public static string Pair(string caption, object value) => string.Format(Say("{0}: {1}"), caption, value);
}
