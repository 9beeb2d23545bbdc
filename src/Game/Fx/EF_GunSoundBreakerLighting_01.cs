/*
 * Crackles a small bolt between two points that are fixed in a parent's space. Add builds it,
 * shrinks it and hands it over with its ends; from then on Step only gathers clock time and starts
 * the bolt anew.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Fx;

/// <summary>The small bolt that crackles along the shock-wave gun's horn.</summary>
public sealed class EF_GunSoundBreakerLighting_01 : Component
{
    /// <summary>Seconds between two bolts.</summary>
    public float speed = 0.1f;

    private LighttingEffect mainLightingObj = null!;
    private Vector3 StartPos,
        EndPos;
    private float tempTime;

    /// <summary>Both ends are in the parent's space, and move with it.</summary>
    public static void Add(SceneObject parent, Vector3 from, Vector3 to)
    {
        var holder = new SceneObject("Crackle", parent);
        LighttingEffect bolt = Bolts.Build(holder);
        bolt.SpaxParticles = null;
        // Mesh and glow must both be local, because the two ends are given in the parent's space.
        bolt.LightingMesh.IsLocalSpace = bolt.Glow.IsLocalSpace = true;
        bolt.LightingMesh.StartWidth = bolt.LightingMesh.EndWidth = 0.008f;
        bolt.RandomParSize = new Vector2(0.01f, 0.025f);
        bolt.TotalDisplace = 8;
        bolt.RndX = bolt.RndY = bolt.RndZ = new Vector2(-0.002f, 0.002f);
        holder.Add<EF_GunSoundBreakerLighting_01>(made => (made.mainLightingObj, made.StartPos, made.EndPos) = (bolt, from, to));
    }

    protected override void Step()
    {
        if ((tempTime += Clock.Delta) > speed)
        {
            // Time beyond the limit is dropped: with steps of 0.03 s and a speed of 0.1, a bolt
            // comes every 0.12 s.
            tempTime = 0f;
            mainLightingObj.StartAction(StartPos, EndPos);
        }
    }
}
