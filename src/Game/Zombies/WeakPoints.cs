/*
 * Holds which parts of a zombie are weak, with their damage factor, and keeps a marker on one of
 * them. SetWeakPoints and SetDisplay only store their arguments; Update does the rest: it shows or
 * hides the marker, finds a matching hit receiver to place it on, and turns it like the camera.
 */
using SableFen.Engine;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

public abstract partial class ZombieBase
{
    public WeakPoints weakpoints { get; }

    /// <summary>Parts that take more damage than others, and the mark that shows where.</summary>
    public sealed class WeakPoints
    {
        private List<ZombiePart> weakPoints = [];
        /// <summary>
        /// Receiver the mark sits on, kept between updates so that the search below the zombie is
        /// not repeated while its part stays weak.
        /// </summary>
        private ZombiePartDetectOnHit? hit;
        private ZombieBase? zombie;

        public float weakPointMulti { get; set; } = 2f;

        /// <summary>The mark follows the part.</summary>
        public bool dynamic_position { get; set; } = true;

        public SceneObject? weakpoint_indicator { get; private set; }

        public void SetWeakPoints(float mul, params ZombiePart[] parts)
        {
            weakPointMulti = mul;
            weakPoints = [.. parts];
        }

        public bool HasWeak(ZombiePart part) => weakPoints.Contains(part);

        public void SetDisplay(SceneObject? t, ZombieBase z)
        {
            weakpoint_indicator = t;
            zombie = z;
        }

        internal void Update()
        {
            if (zombie == null || !weakpoint_indicator.Exists())
            {
                return;
            }

            weakpoint_indicator.Active = weakPoints.Count > 0;
            if (weakPoints.Count == 0)
            {
                return;
            }

            // After SetWeakPoints names other parts, the old receiver is dropped here and the
            // search below runs again; if none matches, the mark keeps its place.
            if (hit != null && !HasWeak(hit.part))
            {
                hit = null;
            }

            hit ??= zombie.Object.GetAllBelow<ZombiePartDetectOnHit>(hidden: true).Find(receiver => HasWeak(receiver.part));
            if (hit != null && dynamic_position)
            {
                weakpoint_indicator.Position = hit.fastCollider is { colliderNodes: [var middle, ..] }
                    ? middle.GetWorldCenter()
                    : hit.Object.Position;
            }

            if (Camera.Main.Exists())
            {
                weakpoint_indicator.Rotation = Camera.Main.Object.Rotation;
            }
        }
    }
}
