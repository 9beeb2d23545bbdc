/*
 * Builds the fighters' animation clips in code and serves them by name. Each method below poses an
 * ArmedMotion with timed keys for body, gun, left hand and grips, and the table of factories lists
 * the ones to be baked. The first use of Names, Named or Prepare runs Load, which takes bytes from
 * RecipeCache, with Bake as their maker, and reads them into one dictionary. Bake and Load must
 * agree on the byte layout: a count, then the clips in a row. FighterController looks clips up by
 * these names and finds the aimed variants by the endings "_Up" and "_Down", so a renamed clip
 * must be renamed there too.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using static SableFen.Art.Characters.Side;
using static SableFen.Art.Motion.Authoring.KeyEasing;

namespace SableFen.Art.Fighters;

/// <summary>All clips of the fighters, baked together once and cached on disk.</summary>
public static class FighterClips
{
    /// <summary>Degrees at which the aiming layers are full.</summary>
    public const float Up = 21,
        Down = 24;

    /// <summary>
    /// Event names that the shooting clips carry at 0.02 and the grenade clip at its release. A
    /// listener has to match these strings exactly.
    /// </summary>
    public const string Shot = "OnBulletOut",
        Throw = "OnGrenadeOut";

    /// <summary>
    /// Only motions listed here are baked. Each entry builds a new motion when called, since Bake
    /// calls them from several threads at once. Names must differ, or Load fails on the second one.
    /// Pitch is positive upwards, so Down, kept as a positive number, goes in negated: -24.
    /// </summary>
    private static readonly Func<ArmedMotion>[] all =
    [
        Stand,
        Appear,
        Hide,
        HideHeavy,
        Rise,
        RiseHeavy,
        () => Rifle("Shoot_R_1", 0, 1),
        () => Rifle("Shoot_R_1_Up", Up, 1),
        () => Rifle("Shoot_R_1_Down", -Down, 1),
        () => Rifle("Shoot_R_3", 0, 0.6f),
        () => Rifle("Shoot_R_3_Up", Up, 0.6f),
        () => Rifle("Shoot_R_3_Down", -Down, 0.6f),
        () => Shotgun("Shoot_S_1", 0),
        () => Shotgun("Shoot_S_1_Up", Up),
        () => Shotgun("Shoot_S_1_Down", -Down),
        () => Heavy("Shoot_M_1", 0),
        () => Heavy("Shoot_M_1_Up", Up),
        () => Heavy("Shoot_M_1_Down", -Down),
        RunStart,
        RunPose,
        () => Run("Run_R_1", new(0.120f, 0.030f, 0.120f), new(-24, -42, -6)),
        () => Run("Run_S_1", new(0.150f, -0.030f, 0.085f), new(18, -48, -14)),
        () => Run("Run_M_1", new(0.190f, -0.075f, -0.06f), new(14, -12, 0)),
        ReloadMagazine,
        ReloadShells,
        Grenade,
        FallBack,
        Slump,
    ];

    /// <summary>
    /// Lazy with a factory lets one thread run Load while others wait for its result. An exception
    /// from Load is kept as well and thrown again at each later use.
    /// </summary>
    private static readonly Lazy<Dictionary<string, Clip>> baked = new(Load);

    /// <summary>
    /// Reading the names loads the clips too, so the first call can take as long as Prepare.
    /// </summary>
    public static IEnumerable<string> Names => baked.Value.Keys;

    /// <summary>Bakes or reads them ahead of their first use. Safe on any thread.</summary>
    public static void Prepare() => _ = baked.Value;

    /// <summary>
    /// An unknown name throws KeyNotFoundException; FighterController tests Names first where a
    /// variant may be absent.
    /// </summary>
    public static Clip Named(string name) => baked.Value[name];

    /// <summary>
    /// Reads back exactly what Bake wrote, in the same order, and binds each clip to the shared
    /// human skeleton.
    /// </summary>
    private static Dictionary<string, Clip> Load()
    {
        // Bake is handed over as a delegate, so the cache decides whether it has to run.
        byte[] bytes = RecipeCache.Get("fighter-clips", Bake);
        using var source = new BinaryReader(new MemoryStream(bytes));
        var clips = new Dictionary<string, Clip>();
        // The leading count tells where to stop, as the clips follow each other without an end
        // mark.
        for (int left = source.ReadInt32(); left > 0; left--)
        {
            Clip clip = Clip.Read(source, HumanSkeleton.Shared);
            // Add rather than the indexer: two clips of one name throw here instead of one
            // silently replacing the other.
            clips.Add(clip.Name, clip);
        }

        return clips;
    }

    /// <summary>
    /// Turns the whole table into one block of bytes. The motions share no state here, which is
    /// what allows them to be baked in parallel.
    /// </summary>
    private static byte[] Bake()
    {
        var clips = new Clip[all.Length];
        // Each result goes to the slot of its own index, so the bytes keep the table's order
        // whichever thread finishes first. Writing starts only after all are done, because the
        // writer is shared.
        Parallel.For(0, all.Length, i => clips[i] = all[i]().Bake());
        using var memory = new MemoryStream();
        using var target = new BinaryWriter(memory);
        target.Write(clips.Length);
        Array.ForEach(clips, clip => clip.Write(target));
        return memory.ToArray();
    }

    /// <summary>At ease, to be looked at: the gun hangs low, the weight goes from one leg to the other.</summary>
    private static ArmedMotion Stand()
    {
        var motion = new ArmedMotion("Stand", 6f, loops: true);
        motion.Body.Stand(Left, 0.13f, forward: 0.13f, turnOut: 14);
        motion.Body.Stand(Right, 0.13f, forward: 0.02f, turnOut: 24);
        // One sideways number drives the whole weight shift. With right at 0.035 the hips tilt
        // 3.85, the chest -5.25 and the head 2.1, so the trunk bends back over the hips; a
        // negative value mirrors all three.
        void Rest(float time, float right) =>
            motion
                .Body.At(time, InOut)
                .Hips(right: right, up: -0.022f, forward: -0.01f)
                .HipsRotation(lean: 0, yaw: 4, tilt: right * 110)
                .Chest(lean: 3, yaw: 2, tilt: -right * 150)
                .Head(nod: 2, yaw: -4, tilt: right * 60)
                .Gaze(0.8f)
                .Shoulder(Left, raise: -2, forward: 10)
                .Shoulder(Right, raise: -2, forward: 0)
                .Knee(Left, @out: 0.2f, up: 0, forward: 1)
                .Knee(Right, @out: 0.3f, up: 0, forward: 1);
        // The pose and the gun at 0 come back at 5.6, so nothing jumps where the 6 second loop
        // starts over.
        Rest(0, 0.035f);
        motion.Gun(0, butt: new(0.190f, 0.010f, 0.085f), aim: new(30, -58, -14), follow: 0.6f);
        motion.Body.At(1.4f, InOut).Head(nod: 0, yaw: -26).Chest(yaw: -3);
        motion.Body.At(2.1f, InOut).Head(yaw: -24);
        // The weight now rests on the other side: -0.03 gives a hip tilt of -3.3 against a chest
        // tilt of 4.5.
        Rest(3f, -0.03f);
        motion.Gun(3f, butt: new(0.185f, 0.000f, 0.090f), aim: new(33, -56, -14), easing: InOut);
        motion.Body.At(4.2f, InOut).Head(nod: 4, yaw: 20).Chest(yaw: 5);
        Rest(5.6f, 0.035f);
        motion.Gun(5.6f, butt: new(0.190f, 0.010f, 0.085f), aim: new(30, -58, -14), easing: InOut);
        motion.Body.Body.Chest.Sway(new(0.9f, 0.2f, 0.2f), cycles: 3);
        motion.Butt.Sway(new(0, 0.003f, 0), cycles: 3);
        motion.Body.Loosen(head: 4, hands: 5, chest: 4);
        return motion;
    }

    /// <summary>Waiting for the battle: he checks the chamber, then the street.</summary>
    private static ArmedMotion Appear()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Appear", 3.6f, loops: true);
        motion.Gun(0.5f, aim: new(-30, -34, -42), easing: InOut);
        motion.Body.At(0.5f, InOut).Head(nod: 24, yaw: 8).Chest(lean: 26);
        // A key with the resting value pins the left hand until 0.45. Without it the reach for the
        // bolt would be spread over the time before.
        motion.LeftPlace.Set(0.45f, default, InOut);
        motion.LeftPlace.Set(0.75f, new(0.02f, 0.03f, -0.17f), InOut);
        // Z goes from -0.17 to -0.23, a pull of 0.06, and the next key brings the hand home by 1.3
        // while the gun keeps its aim.
        motion.LeftPlace.Set(1.0f, new(0.02f, 0.03f, -0.23f), Out);
        motion.LeftPlace.Set(1.3f, default, InOut);
        motion.Gun(1.3f, aim: new(-30, -34, -42), easing: InOut);
        motion.Crouch(1.7f);
        motion.Body.At(2.1f, InOut).Head(nod: -8, yaw: -34).Chest(lean: 18, yaw: -8).Hips(up: -0.54f);
        motion.Body.At(2.8f, InOut).Head(nod: -6, yaw: 30).Chest(yaw: 12);
        // The crouch is keyed again 0.2 before the end, so the look to both sides is over when the
        // loop restarts.
        motion.Crouch(3.4f);
        motion.Body.Body.Chest.Sway(new(1.0f, 0.4f, 0.3f), cycles: 3);
        return motion;
    }

    /// <summary>Head down, breathing hard. Now and then he looks for the next cover.</summary>
    private static ArmedMotion Hide()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Hide", 4f, loops: true);
        motion.Body.At(1.1f, InOut).Head(nod: 0, yaw: -40, tilt: 4).Chest(yaw: -6);
        motion.Body.At(1.7f, InOut).Head(yaw: -36);
        motion.Body.At(2.2f, InOut).Head(nod: 4, yaw: 34, tilt: -4).Chest(yaw: 10);
        motion.Body.At(2.9f, InOut).Head(yaw: 30);
        // The gun swings a little with the second look, keyed at the same 2.2 as the head, and
        // Crouch takes both back at 3.5.
        motion.Gun(2.2f, aim: new(-49, 5, -10), easing: InOut);
        motion.Crouch(3.5f);
        motion.Body.Body.Chest.Sway(new(1.5f, 0.3f, 0.3f), cycles: 4);
        motion.Butt.Sway(new(0, 0.003f, 0.002f), cycles: 4);
        return motion;
    }

    /// <summary>A gun of forty kilos rests on the thigh.</summary>
    private static ArmedMotion HideHeavy()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Hide_M_1", 4f, loops: true);
        // Equal keys at both ends of the loop keep the gun still on the thigh while head and chest
        // move. RiseHeavy starts from the same butt and aim, so change them together.
        foreach (float time in (ReadOnlySpan<float>)[0f, 3.6f])
        {
            motion.Gun(time, butt: new(0.20f, -0.06f, -0.06f), aim: new(4, -16, 0), easing: InOut);
        }

        motion.Body.At(1.3f, InOut).Head(yaw: -36).Chest(yaw: 0);
        motion.Body.At(2.3f, InOut).Head(yaw: 32).Chest(yaw: 10);
        motion.Body.At(3.6f, InOut).Head(yaw: -4).Chest(yaw: 4);
        motion.Body.Body.Chest.Sway(new(1.6f, 0.3f, 0.3f), cycles: 4);
        return motion;
    }

    /// <summary>Off the knee and over the edge, the gun first.</summary>
    private static ArmedMotion Rise()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Rise", 0.24f);
        // The steps overlap, the right foot leaving first, and both land at 0.20. The aim is
        // complete at 0.22, just before the clip ends and the controller goes on to the shot.
        motion.Body.Step(Right, from: 0.02f, to: 0.20f, @out: 0.16f, forward: -0.12f, turnOut: 48);
        motion.Body.Step(Left, from: 0.06f, to: 0.20f, @out: 0.13f, forward: 0.30f, turnOut: 0, style: new(Lift: 0.02f));
        motion.Aim(0.22f, easing: Out);
        return motion;
    }

    private static ArmedMotion RiseHeavy()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Rise_M_1", 0.34f);
        // The same resting place as in HideHeavy, so the gun does not jump when he gets up.
        motion.Gun(0, butt: new(0.20f, -0.06f, -0.06f), aim: new(4, -16, 0));
        motion.Body.Step(Right, from: 0.04f, to: 0.28f, @out: 0.16f, forward: -0.12f, turnOut: 48);
        motion.Body.Step(Left, from: 0.10f, to: 0.30f, @out: 0.13f, forward: 0.30f, turnOut: 0, style: new(Lift: 0.02f));
        // Brace, not Aim, because Heavy begins with Brace and this clip leads into it.
        motion.Brace(0.32f, easing: Out);
        return motion;
    }

    /// <summary>One shot. It lasts a second here and as long as the gun takes in play, so quick guns hammer and slow ones kick.</summary>
    private static ArmedMotion Rifle(string name, float pitch, float kick)
    {
        // The controller plays this clip at the speed of "fireRate". At 5 shots a second it lasts
        // 0.2 seconds and the event at 0.02 comes after 4 milliseconds, so the shot stays at the
        // front of the cycle.
        ArmedMotion motion = ArmedStances.Standing(name, 1, loops: true).Event(0.02f, Shot);
        motion.Aim(0, pitch);
        // The recoil key. Negative X in aim raises the muzzle, hence the negated pitch. Level with
        // a kick of 1 the butt goes to Y 0.249 and Z 0.045 and the aim to -2.6; with 0.6 the aim
        // is only -1.56. At Up with a full kick it is -23.6.
        motion.Gun(
            0.10f,
            butt: new(0.112f, 0.245f + 0.004f * kick, 0.075f - 0.030f * kick),
            aim: new(-pitch - 2.6f * kick, 0.5f * kick, 0.8f * kick),
            easing: Out
        );
        // The chest takes half of the elevation. With a kick of 1 it leans 9.8 when level, -0.7 at
        // Up and 21.8 at Down.
        motion.Body.At(0.16f, Out).Chest(lean: 13 - pitch * 0.5f - 3.2f * kick, yaw: 4 + 2.2f * kick).Shoulder(Right, raise: 13, forward: 8 - 7 * kick);
        // The head takes the whole pitch, so that he keeps looking along the gun: a nod of -8 at
        // Up and 37 at Down, with a kick of 1. It comes after the gun and the chest, as the push
        // travels upwards.
        motion.Body.At(0.18f, Out).Head(nod: 15 - pitch - 2 * kick);
        // Back on target at 0.78 with the same pitch as at 0, so the next round of the loop begins
        // where this one ends.
        motion.Aim(0.78f, pitch);
        motion.Body.Loosen(head: 9, hands: 9, chest: 12);
        return motion;
    }

    /// <summary>The kick goes through him to the back foot; then the left hand works the forend.</summary>
    private static ArmedMotion Shotgun(string name, float pitch)
    {
        ArmedMotion motion = ArmedStances.Standing(name, 1, loops: true).Event(0.02f, Shot);
        motion.Aim(0, pitch);
        // A far harder kick than the rifle's: the muzzle climbs 11 instead of 2.6 and the butt
        // goes back to Z 0.012.
        motion.Gun(0.07f, butt: new(0.112f, 0.255f, 0.012f), aim: new(-pitch - 11, 1, 2), easing: Out);
        // The push arrives later at the body than at the gun, 0.11 against 0.07, and the hips move
        // backwards with it.
        motion.Body.At(0.11f, Out).Hips(up: -0.09f, forward: -0.045f).Chest(lean: 2 - pitch * 0.5f, yaw: 13, tilt: 5).Shoulder(Right, raise: 14, forward: -8);
        motion.Body.At(0.14f, Out).Head(nod: 4 - pitch, tilt: 8);
        motion.Gun(0.34f, butt: new(0.112f, 0.235f, 0.062f), aim: new(-pitch - 3, -1, -7), easing: InOut);
        // Pins the left hand at its usual hold until the recoil is over; only then does it pull
        // the forend back by 0.085 and return it by 0.62.
        motion.LeftPlace.Set(0.34f, default, InOut);
        motion.LeftPlace.Set(0.46f, new(0, 0, -0.085f), Out);
        // The gun is keyed along with the hand, at 0.47 and 0.62, so it gives way to each stroke.
        // Shift these times together with those of LeftPlace.
        motion.Gun(0.47f, butt: new(0.112f, 0.240f, 0.050f), aim: new(-pitch - 5, 0, -9), easing: Out);
        motion.LeftPlace.Set(0.62f, default, Out);
        motion.Gun(0.62f, butt: new(0.112f, 0.240f, 0.084f), aim: new(-pitch + 1, 0, -4), easing: Out);
        motion.Aim(0.86f, pitch);
        motion.Body.Loosen(head: 7, hands: 9, chest: 9);
        return motion;
    }

    /// <summary>It shakes all of him. He leans into it.</summary>
    private static ArmedMotion Heavy(string name, float pitch)
    {
        ArmedMotion motion = ArmedStances.Standing(name, 1, loops: true).Event(0.02f, Shot);
        // Braced low instead of shouldered. The recoil below is just 0.9 in aim, because the shake
        // comes from repeated short cycles rather than from one big kick.
        motion.Brace(0, pitch);
        motion.Gun(0.20f, butt: new(0.198f, -0.072f, -0.092f), aim: new(-pitch - 0.9f, 0.5f, 0), easing: Out);
        // The chest takes 0.4 of the elevation here: a lean of -4 at Up and 14 at Down.
        motion.Body.At(0.25f, Out).Chest(lean: 4.4f - pitch * 0.4f, yaw: 7.5f).Head(nod: 3 - pitch, yaw: 1);
        motion.Brace(0.8f, pitch);
        motion.Body.Loosen(head: 12, hands: 12, chest: 14);
        return motion;
    }

    /// <summary>He throws his weight forward before the first foot moves.</summary>
    private static ArmedMotion RunStart()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Run_Start", 0.2f);
        motion.Body.At(0.18f, Out).Hips(up: -0.30f, forward: 0.16f).HipsRotation(lean: 24, yaw: 0).Chest(lean: 34, yaw: 0).Head(nod: -4, yaw: 0);
        motion.Body.Step(Right, from: 0.04f, to: 0.20f, @out: 0.10f, forward: 0.12f, turnOut: 6);
        // The same butt and aim as in RunPose, so the gun is already in place when the controller
        // passes on to "Run_Pose".
        motion.Gun(0.18f, butt: new(0.120f, 0.030f, 0.120f), aim: new(-24, -42, -6), easing: Out);
        return motion;
    }

    /// <summary>The first stride, still low.</summary>
    private static ArmedMotion RunPose()
    {
        // Takes the whole stride from Run with the rifle's hold. Every gun passes through this
        // clip before its own run clip is chosen by "run_type".
        ArmedMotion motion = Run("Run_Pose", new(0.120f, 0.030f, 0.120f), new(-24, -42, -6));
        // The two moments, half a cycle apart, at which Run keys the hips at -0.075. Here they go
        // to -0.17 with more lean; the keys between them stay as Run made them.
        foreach (float time in (ReadOnlySpan<float>)[0f, 0.29f])
        {
            motion.Body.At(time).Hips(up: -0.17f).HipsRotation(lean: 24).Chest(lean: 30);
        }

        return motion;
    }

    /// <summary>Bent low and fast, the gun across the chest. Knees high, heels to the seat.</summary>
    private static ArmedMotion Run(string name, Vector3 butt, Vector3 aim)
    {
        // A cycle of 0.58 seconds at a speed of 5.4 covers about 3.13. Both steps have to fit into
        // it, so the length and the speed belong together.
        var motion = new ArmedMotion(name, 0.58f, loops: true);
        // The feet are half a cycle apart and each is down for 0.30 of it, about 0.17 seconds.
        // That leaves 0.2 of the cycle, twice, with neither foot on the ground.
        motion.Body.Walk(
            speed: 5.4f,
            left: new Stride(Phase: 0, DutyFactor: 0.30f, Width: 0.07f, Ahead: 0.02f)
            {
                Style = new(Lift: 0.24f, Peel: 52, ToesUp: 4, Tuck: 52, PeelTime: 0.10f),
            },
            right: new Stride(Phase: 0.5f, DutyFactor: 0.30f, Width: 0.07f, Ahead: 0.02f)
            {
                Style = new(Lift: 0.24f, Peel: 52, ToesUp: 4, Tuck: 52, PeelTime: 0.10f),
            }
        );
        // Hips and chest turn against each other, 9 and -11, and swap signs at 0.29 for the other
        // leg.
        motion
            .Body.At(0)
            .Hips(right: 0, up: -0.075f, forward: 0)
            .HipsRotation(lean: 16, yaw: 9, tilt: 0)
            .Chest(lean: 22, yaw: -11, tilt: 0)
            .Head(nod: -2, yaw: 0, tilt: 0)
            .Gaze(0.94f)
            .Shoulder(Left, raise: 2, forward: 18)
            .Shoulder(Right, raise: 2, forward: 4);
        motion.Gun(0, butt, aim, follow: 0.75f);
        // The second half repeats the first 0.29 later: 0.08 and 0.37, 0.21 and 0.50, and likewise
        // for the gun. Sideways shift, yaw and tilt change sign, height and lean do not. Edit the
        // keys in pairs, or he limps.
        motion.Body.At(0.08f).Hips(right: -0.015f, up: -0.115f).HipsRotation(tilt: 4).Chest(lean: 26, tilt: -4);
        // The gun is keyed 0.01 after the body and relative to the given hold, so each kind of gun
        // bobs alike: down 0.022 on landing, up 0.014 in flight.
        motion.Gun(0.09f, butt + new Vector3(0, -0.022f, 0.004f), aim + new Vector3(4, 0, 0));
        motion.Body.At(0.21f).Hips(up: -0.045f);
        motion.Gun(0.22f, butt + new Vector3(0, 0.014f, 0), aim + new Vector3(-3, 0, 0));
        motion.Body.At(0.29f).Hips(right: 0, up: -0.075f).HipsRotation(yaw: -9, tilt: 0).Chest(lean: 22, yaw: 11, tilt: 0);
        motion.Body.At(0.37f).Hips(right: 0.015f, up: -0.115f).HipsRotation(tilt: -4).Chest(lean: 26, tilt: 4);
        motion.Gun(0.38f, butt + new Vector3(0, -0.022f, 0.004f), aim + new Vector3(4, 0, 0));
        motion.Body.At(0.50f).Hips(up: -0.045f);
        motion.Gun(0.51f, butt + new Vector3(0, 0.014f, 0), aim + new Vector3(-3, 0, 0));
        motion.Body.Loosen(head: 6, hands: 6, chest: 9);
        return motion;
    }

    /// <summary>Out with the old magazine, in with the new one from the belt, and the bolt.</summary>
    private static ArmedMotion ReloadMagazine()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Reload_R", 1f);
        motion.Gun(0.12f, butt: new(0.13f, 0.03f, 0.12f), aim: new(-34, -30, 26), easing: Out);
        motion.Body.At(0.14f, Out).Head(nod: 22, yaw: -4).Chest(lean: 26, yaw: 0);
        motion.LeftPlace.Set(0.13f, new(0, -0.10f, -0.16f), InOut);
        motion.LeftPlace.Set(0.22f, new(-0.02f, -0.21f, -0.15f), In);
        // X and Y of Grips weigh the hold of the right and the left hand. From 0.22 to 0.34 the
        // left one fades to 0, and the hand follows its own key at the belt instead of the gun.
        motion.Grips.Set(0.22f, new(1, 1, 0), InOut);
        motion.Body.At(0.34f, Out).Hand(Left, @out: 0.10f, up: -0.42f, forward: 0.10f).Elbow(Left, @out: 0.8f, up: 0, forward: -0.8f);
        motion.Grips.Set(0.34f, new(1, 0, 0), InOut);
        // Repeats the value of 0.34 to keep the hand free until 0.42; then it comes back to the
        // gun by 0.54.
        motion.Grips.Set(0.42f, new(1, 0, 0), InOut);
        // Set while the hand is still off the gun, so that it returns below the magazine's place
        // and can push upwards until 0.60.
        motion.LeftPlace.Set(0.42f, new(-0.01f, -0.20f, -0.15f), InOut);
        motion.Grips.Set(0.54f, new(1, 1, 0), InOut);
        motion.LeftPlace.Set(0.60f, new(0, -0.095f, -0.16f), In);
        // Same moment as the end of the push, so the gun jolts as the magazine goes in.
        motion.Gun(0.60f, butt: new(0.13f, 0.05f, 0.12f), aim: new(-40, -28, 20), easing: Out);
        motion.LeftPlace.Set(0.72f, new(0.03f, 0.04f, -0.16f), InOut);
        // The bolt: the hand goes 0.07 back in Z, and the gun turns with it at 0.80.
        motion.LeftPlace.Set(0.80f, new(0.03f, 0.04f, -0.23f), Out);
        motion.Gun(0.80f, butt: new(0.13f, 0.02f, 0.10f), aim: new(-38, -22, 8), easing: Out);
        motion.LeftPlace.Set(0.95f, default, InOut);
        motion.Crouch(0.97f);
        return motion;
    }

    /// <summary>Shell after shell from the belt into the gun; each round of the loop is one.</summary>
    private static ArmedMotion ReloadShells()
    {
        // Half a second for each shell. It has no end of its own; the controller leaves it when
        // "state" changes.
        ArmedMotion motion = ArmedStances.Kneeling("Reload_S", 0.5f, loops: true);
        motion.Gun(0, butt: new(0.14f, 0.0f, 0.10f), aim: new(-14, -34, -48), easing: InOut);
        motion
            .Body.At(0)
            .Head(nod: 22, yaw: 2)
            .Chest(lean: 28, yaw: 0)
            .Hand(Left, @out: 0.08f, up: -0.40f, forward: 0.14f)
            .Elbow(Left, @out: 0.8f, up: 0, forward: -0.8f);
        // At 0 the left hand is free and at the belt; by 0.20 it holds the gun again. After 0.34
        // the hold fades towards this key of the next round, which sends the hand down for another
        // shell.
        motion.Grips.Set(0, new(1, 0, 0), InOut);
        motion.LeftPlace.Set(0, new(0, -0.05f, -0.20f), InOut);
        motion.Grips.Set(0.20f, new(1, 1, 0), InOut);
        // The same offset as at 0, so the hand does not slide along the gun while its grip comes
        // back. Then it pushes 0.06 forward by 0.30, and the gun gives way at 0.31.
        motion.LeftPlace.Set(0.21f, new(0, -0.05f, -0.20f), InOut);
        motion.LeftPlace.Set(0.30f, new(0, -0.035f, -0.14f), In);
        motion.Gun(0.31f, butt: new(0.14f, 0.008f, 0.112f), aim: new(-17, -34, -48), easing: Out);
        motion.Grips.Set(0.34f, new(1, 1, 0), InOut);
        motion.Body.Loosen(head: 5, hands: 8, chest: 7);
        return motion;
    }

    /// <summary>Up, the arm far back, and the whole body behind the throw. It leaves his hand at the highest point.</summary>
    private static ArmedMotion Grenade()
    {
        // Shared by the event and the pose of the open hand, so the grenade cannot part from the
        // arm's movement when the time is changed.
        const float Leaves = 0.56f;
        ArmedMotion motion = ArmedStances.Kneeling("Grenade", 1.0f).Event(Leaves, Throw);
        motion.Body.Step(Right, from: 0.06f, to: 0.26f, @out: 0.16f, forward: -0.20f, turnOut: 40);
        // The front foot is down at 0.54, just before the release, so he throws from a firm stand.
        motion.Body.Step(Left, from: 0.34f, to: 0.54f, @out: 0.10f, forward: 0.36f, turnOut: -6, style: new(Lift: 0.05f));
        motion.Grips.Set(0.04f, new(1, 1, 0), InOut);
        // The left hand lets go of the gun and stays free until the key at 0.78; the right one
        // carries the gun alone.
        motion.Grips.Set(0.16f, new(1, 0, 0), InOut);
        motion.Body.At(0.14f, Out).Hand(Left, @out: 0.02f, up: -0.30f, forward: 0.20f).Fingers(Left, 55);
        motion.Gun(0.30f, butt: new(0.19f, -0.06f, 0.02f), aim: new(-20, 16, 20), easing: InOut);
        // The wind-up. From here to the release the hips turn from -36 to 14 and the chest from
        // -32 to 24, which is the swing that carries the arm.
        motion
            .Body.At(0.38f, InOut)
            .Hips(right: 0.03f, up: -0.09f, forward: -0.09f)
            .HipsRotation(lean: -6, yaw: -36, tilt: 4)
            .Chest(lean: -10, yaw: -32, tilt: 10)
            .Head(nod: -4, yaw: 10, tilt: 0)
            .Gaze(0.95f)
            .Shoulder(Left, raise: 14, forward: -16)
            .Hand(Left, @out: 0.30f, up: 0.20f, forward: -0.30f)
            .Elbow(Left, @out: 1, up: -0.2f, forward: -0.4f)
            .Wrist(Left, bend: -24);
        motion
            .Body.At(Leaves, In)
            .Hips(right: -0.02f, up: -0.07f, forward: 0.07f)
            .HipsRotation(lean: 10, yaw: 14, tilt: 0)
            .Chest(lean: 16, yaw: 24, tilt: -8)
            .Shoulder(Left, raise: 20, forward: 22)
            .Hand(Left, @out: 0.08f, up: 0.40f, forward: 0.30f)
            .Elbow(Left, @out: 1, up: 0.1f, forward: 0.3f)
            .Wrist(Left, bend: 20)
            .Fingers(Left, 0);
        motion
            .Body.At(0.70f, Out)
            .Hips(up: -0.14f, forward: 0.12f)
            .HipsRotation(lean: 18, yaw: 22)
            .Chest(lean: 34, yaw: 30)
            .Shoulder(Left, raise: 0, forward: 24)
            .Hand(Left, @out: -0.16f, up: -0.26f, forward: 0.40f)
            .Wrist(Left, bend: 30);
        // Puts the right foot back for the knee before Crouch at 0.98, while the left hand takes
        // hold of the gun again by 0.96.
        motion.Body.Step(Right, from: 0.74f, to: 0.96f, @out: 0.13f, forward: -0.17f, turnOut: 10, pitch: 62, style: new(Lift: 0.02f));
        motion.Grips.Set(0.78f, new(1, 0, 0), InOut);
        motion.Grips.Set(0.96f, new(1, 1, 0), InOut);
        motion.Crouch(0.98f);
        return motion;
    }

    /// <summary>Shot while he stood: the chest goes first, then the knees, and he lands on his back.</summary>
    private static ArmedMotion FallBack()
    {
        // "Dead" is what the controller plays from the shooting, running and grenade states; the
        // others get "Dead_Low".
        ArmedMotion motion = ArmedStances.Standing("Dead", 1.3f);
        motion.Aim(0);
        motion.Body.LoseFooting();
        motion.Body.StaysAboveGround = true;
        motion.Body.At(0.08f, Out).Chest(lean: -14, yaw: 22, tilt: 8).Head(nod: 26, yaw: 0, tilt: -10).Gaze(0.1f);
        motion.Body.At(0.12f, Out).Hips(up: -0.08f, forward: -0.14f).HipsRotation(lean: -10, yaw: 26, tilt: 0);
        motion.Gun(0.14f, butt: new(0.17f, 0.10f, 0.05f), aim: new(-40, 12, 10), follow: 0.4f, easing: Out);
        // The left hand lets go first, by 0.20, when the right one still has 0.6; by 0.50 neither
        // holds the gun.
        motion.Grips.Set(0.06f, new(1, 1, 0), InOut);
        motion.Grips.Set(0.20f, new(0.6f, 0, 0), InOut);
        motion.Grips.Set(0.50f, new(0, 0, 0), InOut);
        // Lying stays at zero until 0.42 and reaches 1 in X at 0.72, overlapping the end of the
        // grip so the gun goes down as the hands open.
        motion.Lying.Set(0.42f, default, InOut);
        motion.Lying.Set(0.72f, Vector3.UnitX, In);
        motion.Body.At(0.24f, Out).Hand(Left, @out: 0.36f, up: 0.02f, forward: 0.28f).Hand(Right, @out: 0.34f, up: -0.10f, forward: 0.26f);
        motion.Body.Step(Right, from: 0.10f, to: 0.34f, @out: 0.20f, forward: -0.40f, turnOut: 40, style: new(Lift: 0.05f));
        // The hips sink from -0.08 over -0.36 and -0.84 to -0.86 while their lean goes from -10 to
        // -86, almost flat. The In easing of the later keys speeds the fall up towards the ground.
        motion.Body.At(0.38f).Hips(up: -0.36f, forward: -0.34f).HipsRotation(lean: -30, yaw: 22).Chest(lean: 6, yaw: 4, tilt: 0).Head(nod: 14);
        motion.Body.At(0.58f, In).Hips(up: -0.84f, forward: -0.54f).HipsRotation(lean: -58, yaw: 16).Chest(lean: 16);
        motion.Body.Step(Left, from: 0.34f, to: 0.66f, @out: 0.16f, forward: 0.22f, turnOut: 30, pitch: -30, style: new(Lift: 0.10f, Peel: 0));
        motion.Body.Step(Right, from: 0.40f, to: 0.78f, @out: 0.26f, forward: 0.02f, turnOut: 46, pitch: -6, style: new(Lift: 0.12f, Peel: 0));
        motion.Body.At(0.73f, In).HipsRotation(lean: -86, yaw: 12).Hips(up: -0.86f).Chest(lean: -2);
        // Head and hands arrive after the hips, at 0.80 and 0.83, so he does not land all in one
        // piece.
        motion.Body.At(0.80f, In).Head(nod: -12, yaw: 24);
        motion
            .Body.At(0.83f, In)
            .Hand(Left, @out: 0.44f, up: 0.10f, forward: -0.08f)
            .Hand(Right, @out: 0.42f, up: -0.12f, forward: -0.08f)
            .Elbows(@out: 0.4f, up: -1, forward: -0.1f);
        // A small bounce of the chest, 5 and back to -2; after 1.05 no key follows, and he lies
        // still to the end.
        motion.Body.At(0.89f, Out).Chest(lean: 5);
        motion.Body.At(1.05f, In).Chest(lean: -2).Knee(Right, @out: 2.2f);
        motion.Body.Loosen(head: 6, hands: 4, chest: 8);
        return motion;
    }

    /// <summary>Shot behind his cover: he folds over the gun and rolls off it.</summary>
    private static ArmedMotion Slump()
    {
        ArmedMotion motion = ArmedStances.Kneeling("Dead_Low", 1.3f);
        motion.Body.LoseFooting();
        motion.Body.StaysAboveGround = true;
        motion.Body.At(0.07f, Out).Head(nod: -26, yaw: 20, tilt: 14).Chest(lean: 4, yaw: 18, tilt: 8).Gaze(0.1f);
        // As in FallBack the left hand opens first, by 0.26, and both are open by 0.55, a moment
        // before Lying is full at 0.56.
        motion.Grips.Set(0.08f, new(1, 1, 0), InOut);
        motion.Grips.Set(0.26f, new(0.5f, 0, 0), InOut);
        motion.Grips.Set(0.55f, new(0, 0, 0), InOut);
        motion.Lying.Set(0.20f, default, InOut);
        motion.Lying.Set(0.56f, Vector3.UnitX, In);
        motion
            .Body.At(0.28f)
            .Hips(up: -0.60f, forward: -0.02f)
            .HipsRotation(lean: 20, yaw: 14, tilt: 10)
            .Chest(lean: 40, yaw: 6, tilt: 14)
            .Head(nod: 24, tilt: 16);
        motion.Body.At(0.30f).Hands(@out: 0.10f, up: -0.34f, forward: 0.24f);
        // The roll: the hips move 0.24 to the right and tilt from 10 to 56, which takes him off
        // the gun and onto his side.
        motion
            .Body.At(0.66f, In)
            .Hips(right: 0.24f, up: -0.84f, forward: 0.06f)
            .HipsRotation(lean: 62, yaw: 20, tilt: 56)
            .Chest(lean: 26, yaw: 0, tilt: 4)
            .Head(nod: 12, yaw: 0, tilt: 20);
        // Both feet end with a pitch beyond 90 and slightly raised, since the legs trail behind
        // him with the toes turned over.
        motion.Body.Step(Left, from: 0.30f, to: 0.70f, @out: -0.26f, forward: -0.34f, turnOut: -20, pitch: 100, up: 0.05f, style: new(Lift: 0.05f, Peel: 0));
        motion.Body.Step(Right, from: 0.26f, to: 0.68f, @out: 0.30f, forward: -0.42f, turnOut: 24, pitch: 112, up: 0.02f, style: new(Lift: 0.02f, Peel: 0));
        motion.Body.At(0.72f, In).Hand(Left, @out: -0.08f, up: -0.20f, forward: 0.36f).Hand(Right, @out: 0.06f, up: 0.08f, forward: 0.40f);
        motion.Body.At(0.84f, In).Head(nod: 4, tilt: 26).Chest(lean: 30);
        motion.Body.At(0.98f, Out).Chest(lean: 26);
        motion.Body.Loosen(head: 5, hands: 4, chest: 7);
        return motion;
    }
}
