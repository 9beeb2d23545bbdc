using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Lightning.</summary>
internal static class Bolts
{
    [Template("Effects/EF_Lighting")]
    private static SceneObject Bolt()
    {
        var root = new SceneObject("EF_Lighting");
        Build(root);
        root.Add<DestroyThisTimed>(timed => timed.destroyTime = 0.6f);
        return root;
    }

    public static LighttingEffect Build(SceneObject root)
    {
        LineDrawer line = new SceneObject("Bolt", root).Add<LineDrawer>(made =>
        {
            (made.Texture, made.Cell, made.Glows) = (Sheet.Texture, Sheet.Bolt, true);
            (made.StartWidth, made.EndWidth) = (0.12f, 0.07f);
        });
        ParticleSystem glow = Specks.Glow(root, Made.Charge), sparks = Specks.Glints(root, Made.Charge);
        (sparks.Burst, sparks.Duration) = (16, 0.05f);
        return root.Add<LighttingEffect>(bolt =>
        {
            (bolt.LightingMesh, bolt.Glow, bolt.SpaxParticles, bolt.TotalDisplace) = (line, glow, sparks, 16);
            (bolt.BeginColor, bolt.Endcolor, bolt.GlowColor) = (Color.FromBytes(226, 236, 255), Color.FromBytes(150, 185, 255), Color.FromBytes(96, 130, 255, 60));
            (bolt.RndX, bolt.RndY, bolt.RndZ) = (new Vector2(-0.03f, 0.03f), new Vector2(-0.03f, 0.03f), new Vector2(-0.03f, 0.03f));
        });
    }
}

/// <summary>Strikes again and again around its place, or between two ends.</summary>
internal sealed class CracklingBolt : Component
{
    public LighttingEffect Bolt = null!;

    /// <summary>From its place to the end; the beginning lies as far the other way.</summary>
    public Vector3? HalfWay;

    private readonly DiceState dice = new(9);
    private float until;

    protected override void Step()
    {
        until -= Clock.Delta;
        if (until > 0f)
        {
            return;
        }

        until = dice.Range(0.05f, 0.14f);
        Vector3 way = HalfWay ?? new Vector3(dice.Range(-1f, 1f), dice.Range(-0.4f, 0.4f), dice.Range(-1f, 1f));
        Bolt.StartAction(Object.Position - way, Object.Position + way);
    }
}
