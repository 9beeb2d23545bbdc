/*
 * Turns the protector's state into visible iron, with one share per plate kept in grown. Each Step
 * chooses between shooting plates off, shedding them all and growing them back; Grow only raises
 * shares, while Lose sets one to zero, hides its part and calls Throw, which leaves a separate
 * falling object in the scene. Modify works on the pose and sinks half-grown plates into the body.
 * WearAll starts a life with every plate on.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Shows how much armour the Foreman has left: plate by plate it is shot off him, the one next to the hit first. While it grows
/// back, the iron comes out through his skin.
/// </summary>
public sealed class ForemanArmour : Component, IPoseModifier
{
    /// <summary>How deep a growing plate begins, and how fast one flies off.</summary>
    private const float Depth = 0.42f,
        Speed = 4.5f;

    public ZombieChief zombie = null!;
    public SkinnedRenderer Iron = null!;
    public Armature Armature = null!;

    private static readonly ForemanPlate[] plates = ForemanPlate.All;

    /// <summary>How far each plate has come out of him: 0 is gone, 1 whole.</summary>
    private readonly float[] grown = new float[plates.Length];
    /// <summary>
    /// Each plate's own bone, in the order of plates, so that one index means the same plate in
    /// grown, bones and the parts of Iron.
    /// </summary>
    private readonly int[] bones = [.. plates.Select(plate => ForemanSkeleton.Shared.Index(plate.Bone))];

    /// <summary>It has held until now.</summary>
    private bool isWhole;

    public int Shown => grown.Count(static share => share > 0f);

    public void Modify(SkeletonPose pose)
    {
        for (int i = 0; i < plates.Length; i++)
        {
            if (grown[i] is > 0f and < 1f)
            {
                // Out is turned by the inverse rotation of the bone that On names, to give the
                // offset in that bone's frame. At 0.25 grown the plate lies 0.42 * 0.75 = 0.315
                // inwards.
                pose.Offsets[bones[i]] -= Vector3.Transform(
                    Vector3.Normalize(plates[i].Out) * (Depth * (1f - grown[i])),
                    Quaternion.Conjugate(ForemanSkeleton.Shared[plates[i].On].Rotation)
                );
            }
        }

        pose.Resolve();
    }

    /// <summary>Everything that is left on him flies.</summary>
    public void Shed()
    {
        for (int i = 0; i < plates.Length; i++)
        {
            if (grown[i] > 0f)
            {
                Lose(i);
            }
        }
    }

    protected override void Created() => zombie.OnZombieInit += WearAll;

    protected override void Enabled() => Armature.Add(this);

    protected override void Disabled() => Armature.Remove(this);

    protected override void Step()
    {
        if (!zombie.isStartedAction || zombie.isDeadAlready || zombie.protector is not { } armour)
        {
            return;
        }

        if (armour.IsProtected())
        {
            isWhole = true;
            // At full health a half-grown plate is completed at once; below that, Grow(0) changes
            // nothing, so what was shot off stays off.
            Grow(armour.getHpPercent() >= 1f ? plates.Length : 0f);
            // Rounded up, so that a plate goes only when its whole share is used up: with 10
            // plates, 0.73 health leaves 8. Shown is read once and counted down, as each Lose
            // removes one.
            for (int left = (int)MathF.Ceiling(armour.getHpPercent() * plates.Length), shown = Shown; shown > left; shown--)
            {
                Lose(NearestToHit());
            }
        }
        else if (isWhole)
        {
            // Cleared here so that the break sheds the iron once, and later Steps go on to the
            // growing below.
            isWhole = false;
            Shed();
        }
        else
        {
            Grow((1f - armour.getKooldownPercent()) * plates.Length);
        }
    }

    private void WearAll()
    {
        Array.Fill(grown, 1f);
        Iron.ShowAllParts();
    }

    /// <summary>The last to go are the first to come back.</summary>
    private void Grow(float share)
    {
        for (int i = 0; i < plates.Length; i++)
        {
            // With 10 plates, a share of 1.5 makes plate 9 whole and plate 8 half grown, and
            // leaves the others at 0.
            float own = Math.Clamp(share - (plates.Length - 1 - i), 0f, 1f);
            // Skipping plates that gain nothing also keeps the sound to the moment one becomes
            // whole.
            if (own <= grown[i])
            {
                continue;
            }

            if (grown[i] == 0f)
            {
                Iron.ShowPart(i, true);
            }

            grown[i] = own;
            if (own >= 1f)
            {
                SoundManager.instance.PlayAt(Object.Position, "Sound/Bosses/ForemanPlateBack", size: Hearing.Giant);
            }
        }
    }

    /// <summary>
    /// Squared distances are enough to compare. With no plate on, the answer would be 0, so ask
    /// only while Shown is above 0.
    /// </summary>
    private int NearestToHit()
    {
        int nearest = 0;
        float least = float.PositiveInfinity;
        for (int i = 0; i < plates.Length; i++)
        {
            if (grown[i] > 0f && Vector3.DistanceSquared(PlaceOf(i), zombie._pointHit) is var away && away < least)
            {
                nearest = i;
                least = away;
            }
        }

        return nearest;
    }

    private Vector3 PlaceOf(int plate) => Object.ToWorldPoint(Armature.Pose.PositionOf(bones[plate]));

    private void Lose(int plate)
    {
        grown[plate] = 0f;
        Iron.ShowPart(plate, false);
        if (EffectPoolManager.instance.SpawnEff(ForemanEffects.PlateOff) is { } sparks)
        {
            sparks.Position = PlaceOf(plate);
        }

        SoundManager.instance.IronTornOff(PlaceOf(plate));
        Throw(plate);
    }

    private void Throw(int plate)
    {
        ForemanPlate lost = plates[plate];
        SkeletonPose pose = Armature.Pose;
        Quaternion rotated = pose.RotationOf(bones[plate]);
        var fallen = new SceneObject("Plate") { Layer = Core.GlobalLayers.ZombiePart };
        fallen.SetPose(Object.Position, Object.Rotation);
        fallen.LocalScale = Object.Scale;
        // The piece gets an armature of its own with the pose of this moment, so it does not
        // follow the boss's later movements.
        Armature still = fallen.Add<Armature>(added => added.Skeleton = ForemanSkeleton.Shared);
        still.Pose.CopyFrom(pose);
        still.Pose.Resolve();
        fallen.Add<SkinnedRenderer>(renderer =>
        {
            Foremen.WearArmour(renderer, still);
            renderer.Material = Iron.Material;
            renderer.ShowOnly(plate);
        });
        var form = new SceneObject("Form", fallen)
        {
            Layer = fallen.Layer,
            LocalPosition = pose.PositionOf(bones[plate]),
            LocalRotation = rotated,
        };
        form.Add<BoxCollider>(box =>
            (box.Centre, box.Size) = (ForemanSkeleton.Size * lost.Form.Centre, ForemanSkeleton.Size * lost.Form.Size)
        );
        Body weight = fallen.Add<Body>(body =>
        {
            body.Mass = 30f;
            body.Bounce = 0.2f;
            body.Friction = 0.8f;
            body.AngularDrag = 1.2f;
        });
        // Out is turned by the bone and then by the body into world space; normalised, it leaves
        // the outward pace to Speed alone.
        Vector3 away = Vector3.Transform(Vector3.Transform(Vector3.Normalize(lost.Out), rotated), Object.Rotation);
        weight.Velocity = away * Speed + new Vector3(0f, Rng.Range(1.5f, 3f), 0f);
        weight.AngularVelocity = new Vector3(Rng.Range(-300f, 300f), Rng.Range(-200f, 200f), Rng.Range(-300f, 300f));
        fallen.Add<FallenPiece>(piece => piece.Height = ForemanSkeleton.Size * Object.Scale.Y * lost.Form.Size.Length());
    }
}
