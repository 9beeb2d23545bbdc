using System.Numerics;
using SableFen.Art.Foreman;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Shows how much armour the Foreman has left: plate by plate it is shot off him, the one next to the hit first. While it grows
/// back, the iron comes out through his skin.
/// </summary>
public sealed class ChiefArmour : Component, IPoseChange
{
    /// <summary>How deep a growing plate begins, how fast one flies off, and how long it lies about.</summary>
    private const float Depth = 0.42f, Speed = 4.5f, Lies = 12f;

    public ZombieChief zombie = null!;
    public SkinnedDrawer Iron = null!;
    public Armature Armature = null!;

    private static readonly ForemanPlate[] plates = ForemanPlate.All;

    /// <summary>How far each plate has come out of him: 0 is gone, 1 whole.</summary>
    private readonly float[] grown = new float[plates.Length];
    private readonly int[] bones = [.. plates.Select(plate => ForemanSkeleton.Shared.Index(plate.Bone))];

    /// <summary>It has held until now.</summary>
    private bool isWhole;

    public int Shown => grown.Count(static share => share > 0f);

    public void Change(SkeletonPose pose)
    {
        for (int i = 0; i < plates.Length; i++)
        {
            if (grown[i] is > 0f and < 1f)
            {
                pose.Offsets[bones[i]] -= Vector3.Transform(
                    Vector3.Normalize(plates[i].Out) * (Depth * (1f - grown[i])), Quaternion.Conjugate(ForemanSkeleton.Shared[plates[i].On].Turn));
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
            Grow(armour.getHpPercent() >= 1f ? plates.Length : 0f);
            for (int left = (int)MathF.Ceiling(armour.getHpPercent() * plates.Length), shown = Shown; shown > left; shown--)
            {
                Lose(NearestToHit());
            }
        }
        else if (isWhole)
        {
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
            float own = Math.Clamp(share - (plates.Length - 1 - i), 0f, 1f);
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
                SoundManager.instance.PlayAudio2D("Sound/Bosses/ForemanPlateBack");
            }
        }
    }

    private int NearestToHit()
    {
        int nearest = 0;
        float least = float.PositiveInfinity;
        for (int i = 0; i < plates.Length; i++)
        {
            if (grown[i] > 0f && Vector3.DistanceSquared(PlaceOf(i), zombie._pointHit) is var away && away < least)
            {
                (nearest, least) = (i, away);
            }
        }

        return nearest;
    }

    private Vector3 PlaceOf(int plate) => Object.ToWorldPoint(Armature.Pose.PlaceOf(bones[plate]));

    private void Lose(int plate)
    {
        grown[plate] = 0f;
        Iron.ShowPart(plate, false);
        if (EffectPoolManager.instance.SpawnEff(ForemanLooks.PlateOff) is { } sparks)
        {
            sparks.Position = PlaceOf(plate);
        }

        SoundManager.instance.PlayAudio2D("Sound/Bosses/ForemanPlateOff");
        Throw(plate);
    }

    private void Throw(int plate)
    {
        ForemanPlate lost = plates[plate];
        SkeletonPose pose = Armature.Pose;
        Quaternion turned = pose.TurnOf(bones[plate]);
        var fallen = new SceneObject("Plate") { Layer = Core.GlobalLayers.ZombiePart };
        fallen.SetPose(Object.Position, Object.Rotation);
        fallen.LocalScale = Object.Scale;
        Armature still = fallen.Add<Armature>(added => added.Skeleton = ForemanSkeleton.Shared);
        still.Pose.CopyFrom(pose);
        still.Pose.Resolve();
        fallen.Add<SkinnedDrawer>(drawer =>
        {
            Foremen.WearArmour(drawer, still);
            drawer.Material = Iron.Material;
            drawer.ShowOnly(plate);
        });
        fallen.Add<BoxCollider>(box =>
            (box.Centre, box.Size) = (pose.PlaceOf(bones[plate]), 2f * ForemanSkeleton.Size * lost.Half));
        Body weight = fallen.Add<Body>(body => (body.Mass, body.Bounce, body.Friction, body.AngularDrag) = (30f, 0.2f, 0.8f, 1.2f));
        Vector3 away = Vector3.Transform(Vector3.Transform(Vector3.Normalize(lost.Out), turned), Object.Rotation);
        weight.Velocity = away * Speed + new Vector3(0f, Dice.Range(1.5f, 3f), 0f);
        weight.AngularVelocity = new Vector3(Dice.Range(-300f, 300f), Dice.Range(-200f, 200f), Dice.Range(-300f, 300f));
        fallen.Add<SinksLater>(sinks => sinks.Lies = Lies);
    }
}
