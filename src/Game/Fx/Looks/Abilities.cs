/*
 * Builds the templates for ability effects, each under a path that starts with Folder. That path
 * begins with "Effects/", the prefix by which EffectPoolManager picks what to stock ahead, so
 * another folder would drop them from that. Ground effects go through Made.Effect and share
 * BurnGround, while limb effects start from Limb, which gives a root to place and a smaller child
 * that carries the particles. Ball and limbs have looping particles, so they are for the user to
 * take back.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Fire, ice and lightning of the special abilities: where they strike, and on the limbs of those they reach.</summary>
internal static class Abilities
{
    private const string Folder = "Effects/Abilities/";

    [Template(Folder + "FireBall")]
    private static SceneObject FireBall()
    {
        var ball = new SceneObject("FireBall");
        // Clinging sets the rate, direction and pull of the fire but not its life, which is
        // shortened below.
        ParticleSystem fire = Clinging(Specks.Fire(ball, 0.9f), 40f), smoke = Specks.Smoke(ball, 2f);
        (smoke.Loops, smoke.Rate, smoke.PlaysAtOnce) = (true, 20f, true);
        fire.StartLife = (0.2f, 0.45f);
        ParticleSystem core = Specks.Glow(ball, Color.FromBytes(255, 150, 60, 70), 1f, 0.2f);
        (core.MovesAlong, core.Loops, core.Rate, core.PlaysAtOnce) = (true, true, 14f, true);
        new SceneObject("Light", ball).Add<Lamp>(lamp => (lamp.Color, lamp.Strength) = (Made.Fire, 3.5f));
        return ball;
    }

    /// <summary>The ground burns for a while after a blast.</summary>
    [Template(Folder + "BurningGround")]
    private static SceneObject BurningGround() => Made.Effect("BurningGround", 4.5f, (effect, root) => BurnGround(effect, root, 1.5f));

    /// <summary>
    /// The blast and the fire share one effect, and the fire reaches 2.4 instead of the 1.5 of
    /// BurningGround.
    /// </summary>
    [Template(Folder + "BurningFuel")]
    private static SceneObject BurningFuel() => Made.Effect("BurningFuel", 5f, (effect, root) =>
    {
        Blasts.Explode(effect, root, 1.35f);
        BurnGround(effect, root, 2.4f);
    });

    [Template(Folder + "IceNova")]
    private static SceneObject IceNova() => Made.Effect("IceNova", 3f, (effect, root) => effect
        .Burst(Specks.Shock(root, Color.FromBytes(160, 215, 255, 150), 1.6f, 0.5f), 1)
        .Burst(Specks.GroundDust(root, Color.FromBytes(206, 230, 246), 1f), 18)
        .Burst(Blasts.Up(Specks.Ice(root, 1.3f)), 40)
        .Light(Made.Cold, 16f, 0.6f, height: 1f)
        .Stain(Sheet.Frost, 1, 5f, 9f, new Color(0.8f, 0.92f, 1f, 0.5f)));

    [Template(Folder + "BurningLimb")]
    private static SceneObject BurningLimb()
    {
        SceneObject limb = Limb("BurningLimb", out SceneObject place);
        // Clinging returns the system it was given, so the size can be set on the result.
        Clinging(Specks.Fire(place), 15f).StartSize = 1f;
        ParticleSystem embers = Specks.Glints(place, Color.FromBytes(255, 170, 80));
        (embers.Loops, embers.Rate, embers.PlaysAtOnce, embers.Pull) = (true, 5f, true, new Vector3(0f, 2f, 0f));
        return limb;
    }

    /// <summary>Cold air runs down a frozen body.</summary>
    [Template(Folder + "FrozenLimb")]
    private static SceneObject FrozenLimb()
    {
        SceneObject limb = Limb("FrozenLimb", out SceneObject place);
        ParticleSystem air = Specks.Frost(place, 1.1f);
        (air.Loops, air.Rate, air.PlaysAtOnce, air.StartSpeed) = (true, 6f, true, (0.1f, 0.4f));
        ParticleSystem glints = Specks.Glints(place, Made.Cold);
        (glints.Loops, glints.Rate, glints.PlaysAtOnce, glints.Radius, glints.StartSpeed) = (true, 7f, true, 0.8f, 0f);
        return limb;
    }

    [Template(Folder + "ShockedLimb")]
    private static SceneObject ShockedLimb()
    {
        SceneObject limb = Limb("ShockedLimb", out SceneObject place);
        // Glints are turned into flickers here: with no speed and a life of at most 0.1 they flash
        // where they appear instead of flying off.
        ParticleSystem sparks = Specks.Glints(place, Made.Charge);
        (sparks.Cell, sparks.StartSize, sparks.StartLife, sparks.StartSpeed) = (Sheet.Frost, (0.4f, 1f), (0.04f, 0.1f), 0f);
        (sparks.Loops, sparks.Rate, sparks.PlaysAtOnce, sparks.Radius, sparks.MovesAlong) = (true, 16f, true, 0.3f, true);
        return limb;
    }

    /// <summary>Leaps to and fro between two bodies; it stands in their middle.</summary>
    [Template(Folder + "LightningArc")]
    private static SceneObject LightningArc()
    {
        var arc = new SceneObject("LightningArc");
        // The bolt is built first because CracklingBolt needs a reference to it. It draws nothing
        // before StartAction and fades within 0.2 seconds, so a lasting arc takes repeated
        // strikes.
        LighttingEffect bolt = Bolts.Build(arc);
        arc.Add<CracklingBolt>(made => made.Bolt = bolt);
        return arc;
    }

    /// <summary>
    /// Reach sets the size of it all: 1.5 gives a fire rate of 51 over a box 3 by 3 and a scorch of
    /// 3.6. The rate grows with reach but the area with its square, so larger fires burn thinner:
    /// 2.4 gives 81.6 over 4.8 by 4.8.
    /// </summary>
    private static void BurnGround(Effect effect, SceneObject root, float reach)
    {
        ParticleSystem fire = Specks.Fire(root, 1.2f), smoke = Specks.BlackSmoke(root, 0.5f);
        (fire.Radius, fire.Rate, fire.Loops, fire.Duration, fire.Flatness) = (reach, 34f * reach, false, 2.8f, 1f);
        (smoke.Rate, smoke.Duration, smoke.Radius, smoke.StartSpeed) = (7f, 2.8f, reach * 0.7f, (0.2f, 0.6f));
        (fire.Box, fire.StartSize) = (new Vector3(reach * 2f, reach * 2f, 0.1f), (0.5f, 1.05f));
        Blasts.Lifted(fire, 0.25f);
        // Both systems are added with a number of 0, as their Rate supplies the particles; the
        // smoke comes 0.3 after the flames.
        effect.Burst(fire, 0).Burst(Blasts.Lifted(smoke, 0.9f), 0, after: 0.3f).Light(Made.Fire, 4.5f, 3.4f).Stain(Sheet.Scorch, 1, reach * 2.4f, 20f);
    }

    /// <summary>Whoever puts it on a bone sets sizes as large as the body; these are small at that scale.</summary>
    private static SceneObject Limb(string name, out SceneObject place)
    {
        var limb = new SceneObject(name);
        // The reduction sits on a child, so a scale set on the root multiplies with it instead of
        // replacing it: 2 on the root gives 0.84 here.
        place = new SceneObject("Look", limb) { LocalScale = new Vector3(0.42f) };
        return limb;
    }

    /// <summary>Flames that rise whichever way the burning thing is turned.</summary>
    private static ParticleSystem Clinging(ParticleSystem fire, float rate)
    {
        (fire.Rate, fire.PlaysAtOnce, fire.Cone, fire.StartSpeed, fire.Pull) = (rate, true, 180f, (0.05f, 0.3f), new Vector3(0f, 3.4f, 0f));
        // The slow start in all directions leaves the rising to the upward Pull.
        return fire;
    }
}
