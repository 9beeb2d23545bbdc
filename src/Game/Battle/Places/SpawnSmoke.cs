using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>Low fog over the spawn areas of the AR place. The battle lets it well up for waves that come on foot.</summary>
internal static class SpawnSmoke
{
    public const string Name = "Smoke3";

    public static void Build(SceneObject place, Post post)
    {
        var root = new SceneObject(Name, place) { Active = false };
        foreach (SpawnEntry entry in post.Entries.All)
        {
            Vector2 at = post.At(entry);
            ParticleSystem fog = ParticlePresets.GroundDust(root, Color.FromBytes(150, 190, 180));
            fog.Object.LocalPosition = new Vector3(at.X, 0.2f, at.Y);
            fog.StartColor = fog.StartColor.WithAlpha(0.22f);
            fog.StartLife = (2.5f, 4f);
            fog.StartSpeed = (1f, 3f);
            fog.Drag = 1.5f;
            fog.Rate = 2.5f;
        }
    }
}
