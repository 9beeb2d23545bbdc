using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// Weapon sway and recoil on damped springs. It lags behind a turning view and swings past it; every shot throws it back at once and leaves it to
/// find its way home. The view itself only rolls and gives way: its middle stays where the player aims.
/// </summary>
public sealed class WeaponSway : Component
{
    private const float Heaviness = 0.045f,
        WidestLag = 2.6f,
        HeadShare = 0.45f,
        WidestSway = 0.02f;

    /// <summary>The hand that the gun turns around, seen from the eye.</summary>
    private static readonly Vector3 grip = new(0.15f, -0.22f, 0.34f);

    private static readonly Vector3 below = new(0.035f, -0.055f, 0.01f);

    private readonly Spring back = new(21, 0.62f),
        rise = new(17, 0.58f),
        side = new(19, 0.5f),
        roll = new(15, 0.45f);
    private readonly Spring lagAcross = new(11, 0.72f),
        lagUp = new(11, 0.72f),
        viewRoll = new(24, 0.6f),
        viewBack = new(26, 0.75f);
    private readonly Spring low = new(9, 0.9f);
    private readonly Pcg32 rng = new(7);
    private Vector3 lookedAt;

    /// <summary>What turns with the player's look, and the view that shots shake.</summary>
    public SceneObject Look = null!,
        view = null!;

    /// <summary>The hands are busy with the gun, and hold it below the view: who comes must still be seen.</summary>
    public bool IsBusy
    {
        set => low.Goal = value ? 1 : 0;
    }

    /// <summary>A shot.</summary>
    /// <param name="strength">A rifle is 1.</param>
    /// <param name="isHeld">One of many: each moves less, and they add up.</param>
    public void Kick(float strength, bool isHeld)
    {
        float share = strength * (isHeld ? 0.55f : 1);
        back.Push(0.038f * share, 0.09f);
        rise.Push(3.3f * share, 10);
        side.Push(rng.Range(-0.7f, 0.9f) * share, 2.5f);
        roll.Push(rng.Range(-1.8f, 1.2f) * share, 4);
        viewRoll.Push(rng.Range(0.25f, 0.45f) * (rng.Range(0, 2) == 0 ? -share : share), 1.2f);
        viewBack.Push(0.012f * share, 0.03f);
    }

    protected override void Enabled() => lookedAt = Look.Forward;

    protected override void LateStep()
    {
        float seconds = Clock.Delta;
        if (seconds <= 0)
        {
            return;
        }

        Vector3 forward = Look.Forward,
            turned = Look.ToLocal(Look.Position + lookedAt);
        lookedAt = forward;
        float across = MathF.Atan2(turned.X, turned.Z) * 180 / MathF.PI,
            up = MathF.Asin(Math.Clamp(turned.Y, -1, 1)) * 180 / MathF.PI;
        lagAcross.Goal = Math.Clamp(across / seconds * Heaviness, -WidestLag, WidestLag);
        lagUp.Goal = Math.Clamp(up / seconds * Heaviness, -WidestLag, WidestLag);
        foreach (Spring spring in (ReadOnlySpan<Spring>)[back, rise, side, roll, lagAcross, lagUp, viewRoll, viewBack, low])
        {
            spring.Step(seconds);
        }

        var rotation = Angles.ToRotation(
            new Vector3(-rise.Value - lagUp.Value, side.Value + lagAcross.Value, roll.Value - (lagAcross.Value * 0.9f))
        );
        Vector3 place = grip - Vector3.Transform(grip, rotation);

        // The hands do not make every movement of the walking head.
        Vector3 sway = Vector3.Clamp((Object.Parent?.LocalPosition ?? default) * -HeadShare, new(-WidestSway), new(WidestSway));
        Object.SetLocalPose(place + sway + (below * low.Value) + new Vector3(0, back.Value * 0.10f, -back.Value), rotation);
        view.SetLocalPose(new Vector3(0, 0, -viewBack.Value), Angles.ToRotation(new Vector3(0, 0, viewRoll.Value)));
    }

    /// <summary>An underdamped spring: overshoots a little, then settles.</summary>
    private sealed class Spring(float pace, float damping)
    {
        private const float MaxStep = 1f / 240;
        private float speed;

        public float Value { get; private set; }

        public float Goal { get; set; }

        public void Push(float impulse, float limit) => Value = Math.Clamp(Value + impulse, -limit, limit);

        public void Step(float seconds)
        {
            for (float left = seconds; left > 0; left -= MaxStep)
            {
                float step = MathF.Min(left, MaxStep);
                speed += ((pace * pace * (Goal - Value)) - (2 * damping * pace * speed)) * step;
                Value += speed * step;
            }
        }
    }
}
