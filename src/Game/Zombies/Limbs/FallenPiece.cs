using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// What has come off a zombie lies there as bodies do: when there is too much of it, the ground takes the oldest. So does water, and over a
/// hatch it falls in.
/// </summary>
public sealed class FallenPiece : Component
{
    private const float SecondsToSink = 4f,
        SecondsToDrown = 1.5f;

    private const float Gravity = 9.81f,
        BelowShaft = 2.5f;

    /// <summary>Metres from the middle of a limb to what it lies on.</summary>
    private const float Thickness = 0.1f;

    /// <summary>Metres a second, and from the ground to its middle.</summary>
    private const float SlowestFlight = 0.3f,
        HighestRest = 0.2f;

    /// <summary>Pieces that stay for good: a crowd that is torn apart is a hundred limbs.</summary>
    private const int Most = 30;

    private const float SecondsToLook = 0.25f;

    /// <summary>The oldest first.</summary>
    private static readonly RunSlot<List<FallenPiece>> all = new(() => []);

    /// <summary>Metres by which it may stand out of the ground.</summary>
    public float Height = 0.35f;

    /// <summary>How much of it has gone, up to 1.</summary>
    public float Gone { get; private set; }

    /// <summary>It has come down, though it may rock on for seconds before its body sleeps.</summary>
    public bool IsLying =>
        Object.Get<Body>() is { } body
        && (
            body.IsSleeping
            || body.Velocity.Length() < SlowestFlight
                && Physics.RayCast(body.CentreOfMass, -Vector3.UnitY, out _, HighestRest, GlobalLayersMask.GroundMask)
        );

    private bool HasPlace => all.Value.Count - all.Value.IndexOf(this) <= Most;

    private Vector3 Middle => Object.Get<Body>()?.CentreOfMass ?? Object.Position;

    private bool IsInWater =>
        Object.Get<Body>() is { } body && Splash.At(body.CentreOfMass - Thickness * Vector3.UnitY, Splash.Limb);

    /// <summary>All that lies there goes: another battle begins.</summary>
    public static void LeaveAll() => all.Value.Clear();

    protected override void Started()
    {
        all.Value.Add(this);
        StartRoutine(Lie());
        StartRoutine(Settle());
    }

    protected override void Destroyed() => all.Value.Remove(this);

    private IEnumerator<Wait> Lie()
    {
        while (HasPlace)
        {
            if (IsInWater)
            {
                StartRoutine(Sink(SecondsToDrown));
                yield break;
            }

            if (OpenShaft.At(Middle) is { } hole)
            {
                StartRoutine(FallInto(hole.Object.Position - Middle));
                yield break;
            }

            yield return Object.Get<Body>() is { IsSleeping: true } ? Wait.Seconds(SecondsToLook) : Wait.Frame;
        }

        StartRoutine(Sink(SecondsToSink));
    }

    /// <summary>Shots no longer stop at it, though it was a shield, and bullet holes under it would show on it.</summary>
    private IEnumerator<Wait> Settle()
    {
        yield return Wait.Until(() => IsLying);
        float ground = GroundLevel.Below(Middle).Y;
        Object.GetAllBelow<IMeshRenderer>(hidden: true).ForEach(mesh => mesh.LiesOn = ground);
        Object.SetLayerWithChildren(GlobalLayers.ZombiePart);
        ParticleEffects.instance.TakeHolesUnder(Object.GetAllBelow<Collider>());
    }

    /// <summary>Whole, and slowly at first: holes in what lies there, or a start, would catch the eye.</summary>
    private IEnumerator<Wait> Sink(float seconds)
    {
        Object.Get<Body>()?.Remove();
        Vector3 place = Object.Position;
        for (float time = 0f; time < seconds; time += Clock.Delta)
        {
            Gone = time * time / (seconds * seconds);
            Object.Position = place - Height * Gone * Vector3.UnitY;
            yield return Wait.Frame;
        }

        Gone = 1f;
        Object.Destroy();
    }

    /// <param name="way">To the middle of the hole: half a limb may still lie on its edge.</param>
    private IEnumerator<Wait> FallInto(Vector3 way)
    {
        Object.Get<Body>()?.Remove();
        float seconds = MathF.Sqrt(2f * BelowShaft / Gravity);
        for (float fallen = 0f; fallen < seconds; fallen += Clock.Delta)
        {
            Object.Position += (way with { Y = 0f } / seconds - Gravity * fallen * Vector3.UnitY) * Clock.Delta;
            yield return Wait.Frame;
        }

        Object.Destroy();
    }
}
