/*
 * Registers three templates of spit on the screen that differ only in name and colour. Build gives
 * each a panel of the display's size, a tinted rim that fades, the running drops and a timer that
 * destroys the whole.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Spit on the player's eyes: it lands, runs down the screen and dries.</summary>
internal static class ScreenSplashes
{
    public const string AcidOrange = "Effects/AcidOrange",
        AcidGreen = "Effects/AcidGreen",
        ToadSlime = "Effects/ToadSlime";

    /// <summary>
    /// The object is named after the constant, not its path, so renaming the constant renames the
    /// object too.
    /// </summary>
    [Template(AcidOrange)]
    private static SceneObject Orange() => Build(nameof(AcidOrange), Color.FromBytes(236, 142, 34));

    [Template(AcidGreen)]
    private static SceneObject Green() => Build(nameof(AcidGreen), Color.FromBytes(142, 206, 58));

    [Template(ToadSlime)]
    private static SceneObject Slime() => Build(nameof(ToadSlime), Color.FromBytes(134, 178, 96));

    private static SceneObject Build(string name, Color color)
    {
        var root = new SceneObject(name);
        root.Add<Panel>(panel => panel.Size = Display.Size);
        AddBlur(root, color);
        // The colour is set while the component is added because RunningSpit reads it when it is
        // shown.
        root.Add<RunningSpit>(spit => spit.Color = color);
        // Uses the drops' own running time, so changing that moves the end of the effect with it.
        root.Add<DestroyThisTimed>(timed => timed.destroyTime = RunningSpit.Seconds);
        return root;
    }

    /// <summary>What lies on the lids colours everything.</summary>
    private static void AddBlur(SceneObject root, Color color)
    {
        // The rim holds for 0.8 seconds and fades over 3, so it is gone at 3.8, before the object
        // is destroyed at 5.
        Sprite blur = root.AddSprite("Blur", "rim", root.Room());
        blur.Color = color;
        blur.Object.Add<TweenAlpha>(fade =>
        {
            fade.From = 0.75f;
            fade.To = 0f;
            fade.Delay = 0.8f;
            fade.Duration = 3f;
            fade.IsRealTime = false;
        });
    }
}
