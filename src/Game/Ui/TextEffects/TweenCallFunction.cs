using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>A tween that changes nothing: a timer with a tween's delay, group and end call.</summary>
public sealed class TweenCallFunction : Tween
{
    public Vector3 position
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    public static TweenCallFunction Begin(SceneObject go, float duration)
    {
        TweenCallFunction timer = Of<TweenCallFunction>(go);
        timer.Duration = duration;
        timer.ResetToBeginning();
        timer.PlayForward();
        return timer;
    }

    protected override void Show(float t) { }
}
