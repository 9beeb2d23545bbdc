/*
 * Keeps one long-lived additive particle on each eye and recolours it, instead of emitting a
 * stream. AddTo hangs an eye object per side on the armature, lets it follow a bone, and hands the
 * particle systems to one EyeGlints. Its Step then lights, fades or clears them by the state of
 * the zombie and the distance of the camera.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Eyes that throw the player's light back: in the dark they are seen first. They go out with their owner.</summary>
public sealed class EyeGlints : Component
{
    private readonly List<ParticleSystem> eyes = [];
    private ZombieBase zombie = null!;
    private Color color;
    private float fadesFrom;

    /// <param name="place">Of an eye in the bind pose.</param>
    /// <param name="fadesFrom">Nearer than this they fade, and the eyes themselves are seen; 0 for eyes that shine of their own.</param>
    internal static void AddTo(
        Armature armature,
        ZombieBase zombie,
        Func<Side, Vector3> place,
        float size,
        Color color,
        float fadesFrom = 0f,
        string bone = Bip.Head
    )
    {
        EyeGlints glints = armature.Object.Add<EyeGlints>(spawned =>
        {
            spawned.zombie = zombie;
            spawned.color = color;
            spawned.fadesFrom = fadesFrom;
        });
        SkeletonBone head = armature.Skeleton[bone];
        foreach (Side side in Sides.Both)
        {
            var eye = new SceneObject($"Eye {side}", armature.Object) { Layer = armature.Object.Layer };
            eye.Add<BoneFollower>(follower =>
            {
                follower.Bone = armature[bone];
                // The place is given in the space of the skeleton. Taking off the bone's position
                // and undoing its bind rotation gives an offset that still holds when the bone
                // moves. An unturned bone at height 2 and an eye straight above at 2.1 give an
                // offset of 0.1 up.
                follower.Offset = Vector3.Transform(place(side) - head.Position, Quaternion.Conjugate(head.Rotation));
            });
            glints.eyes.Add(
                eye.Add<ParticleSystem>(glint =>
                {
                    glint.IsAdditive = true;
                    glint.IsLocalSpace = true;
                    glint.StartSpeed = 0f;
                    // Long enough that the glint does not run out by itself; Step clears it when
                    // it has to go.
                    glint.StartLife = 1e6f;
                    glint.MaxCount = 1;
                    glint.StartSize = size;
                    glint.StartColor = color;
                })
            );
        }
    }

    protected override void Step()
    {
        bool isShown = zombie.livingState == ZombieLivingState.ZOMBIE_LIVING && (zombie.misspart & ZombiePart.Head) == 0;
        float strength = color.A;
        if (isShown && fadesFrom > 0f && Camera.Main is { } camera)
        {
            // The distance as a share of fadesFrom. With fadesFrom 4, a camera at 1.4 or nearer
            // leaves nothing, one at 4 leaves 0.65 of the colour's alpha, and from 5.4 on it is
            // whole.
            float away = Vector3.Distance(camera.Object.Position, Object.Position) / fadesFrom;
            strength *= Math.Clamp(away - 0.35f, 0f, 1f);
        }

        foreach (ParticleSystem eye in eyes)
        {
            // Acts on a change alone: a glint is cleared when its zombie dies or loses the head,
            // and emitted anew when both are back.
            if (isShown != eye.IsAlive)
            {
                eye.Clear();
                eye.Emit(isShown ? 1 : 0);
            }

            // Taken by reference, so that the colour reaches the stored particle and not a copy.
            foreach (ref Particle glint in eye.Particles)
            {
                glint.Color = color.WithAlpha(strength);
            }
        }
    }
}
