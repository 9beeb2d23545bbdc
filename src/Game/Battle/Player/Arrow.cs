/*
 * Moves one crossbow bolt along a falling curve and reports each piece of the way to the battle's
 * event handler, which answers whether the flight is over. Init must run after the object is
 * placed at the bow, since it reads that position and resets what the last flight left. Step then
 * works out the true path from the eye, while the visible object follows it with a shrinking
 * offset. Flight ends through Stick, or when the time runs out, and both return the object to the
 * pool.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// A bolt of the crossbow. It falls as it flies, passes through as many bodies as the bow is strong, and stays in the last, or in
/// the wall, for a while.
/// </summary>
public sealed class Arrow : Component
{
    public const string Path = "Effects/EF_Arrow";

    private const float StaysFor = 12f,
        LongestFlight = 5f,
        SpeedInRage = 500f,
        UsualSpeed = 50f;

    /// <summary>
    /// Handed to FireDoneArrow with every stretch of the flight, so it has to outlive a single
    /// step; Init empties it for the next flight.
    /// </summary>
    private readonly List<SceneObject> struck = [];
    private Vector3 start,
        velocity,
        last,
        fromMuzzle;
    private TrailRenderer trail = null!;
    private float time;
    private bool isFlying,
        freezeBySkin;

    /// <summary>Bodies that it has gone through.</summary>
    internal int Kills => struck.Count;

    /// <summary>Flies from the player's eye, where it was aimed, and is seen to come from the bow.</summary>
    public void Init(Vector3 des, bool freezebyskin)
    {
        PlayerController? player = VSystem.instance.player;
        start = last = player?.mainCamera.Object.Position ?? Object.Position;
        // Read before anything moves the object: it is the gap between bow and eye that Step
        // closes little by little.
        fromMuzzle = Object.Position - start;
        // Rage comes first, then the gun's own speed if it is above zero, then the usual one.
        float speed =
            player is { pow: true } ? SpeedInRage
            : player?.gun.gunConfig is { arrowVelocity: > 0 } row ? row.arrowVelocity
            : UsualSpeed;
        velocity = Vector3.Normalize(des - start) * speed;
        time = 0f;
        isFlying = true;
        freezeBySkin = freezebyskin;
        struck.Clear();
        trail.Clear();
        trail.On = true;
        Object.LookAt(des);
    }

    /// <summary>It stays where it struck.</summary>
    internal void Stick(Vector3 place)
    {
        // Drawn back along its own direction, so that part of the shaft stays outside the place it
        // struck.
        Object.Position = place - Object.Forward * 0.22f;
        isFlying = trail.On = false;
        GuiManager.instance.mainUIController.mainUIEvent?.CheckMultiKill(Kills);
        EffectPoolManager.instance.DeSpawnEffByTime(Object, StaysFor);
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("Arrow");
        root.Add<MeshRenderer>(drawer =>
        {
            drawer.Mesh = ArrowShape.Mesh;
            drawer.Material = Guns.Material;
        });
        TrailRenderer trail = root.Add<TrailRenderer>(made =>
        {
            made.Texture = ParticleAtlas.Texture;
            made.Cell = ParticleAtlas.Bolt;
            made.IsLit = true;
            made.Seconds = 0.22f;
            made.StepLength = 0.5f;
            made.StartWidth = 0.02f;
            made.EndWidth = 0.05f;
            made.StartColor = Color.FromBytes(230, 232, 240, 120);
        });
        root.Add<Arrow>(made => made.trail = trail);
        return root;
    }

    protected override void Step()
    {
        if (!isFlying)
        {
            return;
        }

        time += Clock.Delta;
        // Reckoned from the start and the whole time, not added up step by step, so the frame rate
        // does not bend the curve.
        Vector3 now = start + velocity * time + Physics.Gravity * (time * time / 2f);
        if (
            now != last
            && GuiManager.instance.mainUIController.mainUIEvent?.FireDoneArrow(last, now, this, struck, freezeBySkin) == true
        )
        {
            // The handler has ended the flight, so the object must not be moved on from where it
            // was left.
            return;
        }

        // Turns along the true path, not along the drawn one, which also drifts towards it. It
        // needs the old value of last, so it comes before the next line.
        Object.LookAt(Object.Position + now - last);
        last = now;
        // After 0.1 seconds about 41% of the offset is left, after 0.5 seconds about 1%.
        Object.Position = now + fromMuzzle * MathF.Exp(-time * 9f);
        if (time >= LongestFlight)
        {
            isFlying = false;
            EffectPoolManager.instance.DeSpawnEff(Object);
        }
    }
}
