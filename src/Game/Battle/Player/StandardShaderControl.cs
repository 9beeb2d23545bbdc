using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>The pulse of a golden gun.</summary>
public sealed class StandardShaderControl : Component
{
    private const double Period = 3;

    /// <summary>The shader's flash covers the whole gun, where an emission map would pick out a few lines.</summary>
    private const float Coverage = 0.02f;

    /// <summary>The gun's own material, shared with no other.</summary>
    public Material? props;

    public static Color EmissionAt(double time)
    {
        float a = 2f * VUtil.easeInOutQuadPingPong((float)(time % Period / Period)) + 0.5f;
        return new Color(a, 0.88f * a, 0.35f * a, a);
    }

    protected override void Step() => props?.Set("flash", EmissionAt(Clock.Time).WithAlpha(Coverage));
}
