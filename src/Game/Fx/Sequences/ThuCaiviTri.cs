using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Puts an object back just above the ground, ten times a second, wherever its parent is.</summary>
public sealed class ThuCaiviTri : Component
{
    private const float Interval = 0.1f,
        Height = 0.1f;

    public SceneObject cucBox = null!;

    /// <summary>It stops after its first frame.</summary>
    public bool isOneTime;

    private float limitTime;

    protected override void Step()
    {
        if ((limitTime += Clock.Delta) > Interval)
        {
            limitTime = 0f;
            cucBox.Position = cucBox.Position with { Y = Height };
        }

        On = !isOneTime;
    }
}
