using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>What every pooled effect is made of: its layers, and the time after which it returns.</summary>
internal static class EffectTemplates
{
    public static readonly Color Stone = Color.FromBytes(176, 168, 156),
        Wood = Color.FromBytes(176, 132, 84),
        Earth = Color.FromBytes(122, 106, 88),
        Iron = Color.FromBytes(138, 140, 146);
    public static readonly Color Fire = new(1f, 0.56f, 0.22f),
        Cold = new(0.55f, 0.82f, 1f),
        Charge = new(0.55f, 0.72f, 1f);

    public static SceneObject Effect(string name, float seconds, Action<Effect, SceneObject> layers)
    {
        SceneObject root = Lasting(name, layers);
        root.Add<DestroyThisTimed>(timed => timed.destroyTime = seconds);
        return root;
    }

    /// <summary>Not for the pool: whatever makes it keeps it, and takes it along.</summary>
    public static SceneObject Lasting(string name, Action<Effect, SceneObject> layers)
    {
        var root = new SceneObject(name);
        root.Add<Effect>(effect => layers(effect, root));
        return root;
    }

    /// <summary>A burst that also stands in the scene for all shots, here as a copy that shows itself once.</summary>
    /// <param name="facesPlayer">For things that are not part of the scene: they are struck where they face the shooter.</param>
    public static SceneObject Hit(string name, Func<SceneObject, EnvHitEff> look, float seconds, bool facesPlayer = false)
    {
        var root = new SceneObject(name);
        EnvHitEff hit = look(root);
        root.Add<EmitOnEnable>(made =>
        {
            made.Hit = hit;
            made.FacesPlayer = facesPlayer;
        });
        root.Add<DestroyThisTimed>(timed => timed.destroyTime = seconds);
        return root;
    }
}
