using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>Fire, ice and lightning of the special abilities: where they strike, and on the limbs of those they reach.</summary>
internal static class AbilityEffects
{
    private const string Folder = "Effects/Abilities/";

    [Template(Folder + "FireBall")]
    private static SceneObject FireBall()
    {
        var ball = new SceneObject("FireBall");
        ParticleSystem fire = Clinging(ParticlePresets.Fire(ball, 0.9f), 40f),
            smoke = ParticlePresets.Smoke(ball, 2f);
        smoke.Loops = true;
        smoke.Rate = 20f;
        smoke.PlaysOnEnable = true;
        fire.StartLife = (0.2f, 0.45f);
        ParticleSystem core = ParticlePresets.Glow(ball, Color.FromBytes(255, 150, 60, 70), 1f, 0.2f);
        core.IsLocalSpace = true;
        core.Loops = true;
        core.Rate = 14f;
        core.PlaysOnEnable = true;
        new SceneObject("Light", ball).Add<PointLight>(lamp =>
        {
            lamp.Color = EffectTemplates.Fire;
            lamp.Strength = 3.5f;
            lamp.IsBroad = true;
        });
        return ball;
    }

    /// <summary>The ground burns for a while after a blast.</summary>
    [Template(Folder + "BurningGround")]
    private static SceneObject BurningGround() =>
        EffectTemplates.Effect("BurningGround", 4.5f, (effect, root) => BurnGround(effect, root, 1.5f));

    [Template(Folder + "BurningFuel")]
    private static SceneObject BurningFuel() => EffectTemplates.Effect("BurningFuel", 5f, (effect, root) =>
        {
            Blasts.Explode(effect, root, 1.35f);
            BurnGround(effect, root, 2.4f);
        });

    [Template(Folder + "IceNova")]
    private static SceneObject IceNova() =>
        EffectTemplates.Effect("IceNova", 3f, (effect, root) =>
            effect
                .Burst(ParticlePresets.Shock(root, Color.FromBytes(160, 215, 255, 150), 1.6f, 0.5f), 1)
                .Burst(ParticlePresets.GroundDust(root, Color.FromBytes(206, 230, 246), 1f), 18)
                .Burst(Blasts.Up(ParticlePresets.Ice(root, 1.3f)), 40)
                .Light(EffectTemplates.Cold, 16f, 0.6f, height: 1f)
                .Decal(ParticleAtlas.Frost, 1, 5f, 9f, new Color(0.8f, 0.92f, 1f, 0.5f))
        );

    [Template(Folder + "BurningLimb")]
    private static SceneObject BurningLimb()
    {
        SceneObject limb = Limb("BurningLimb", out SceneObject place);
        ParticleSystem fire = Clinging(ParticlePresets.Fire(place), 15f);
        fire.StartSize = 1f;
        fire.SoftShare = 0.05f; // Right before cloth and skin, softer flames would hardly be seen.
        limb.Add<BodyFlames>(flames => flames.Fire = fire);
        ParticleSystem embers = ParticlePresets.Glints(place, Color.FromBytes(255, 170, 80));
        embers.Loops = true;
        embers.Rate = 5f;
        embers.PlaysOnEnable = true;
        embers.Acceleration = new Vector3(0f, 2f, 0f);
        return limb;
    }

    /// <summary>Cold air runs down a frozen body.</summary>
    [Template(Folder + "FrozenLimb")]
    private static SceneObject FrozenLimb()
    {
        SceneObject limb = Limb("FrozenLimb", out SceneObject place);
        ParticleSystem mist = ParticlePresets.Frost(place, 1.1f);
        mist.Loops = true;
        mist.Rate = 6f;
        mist.PlaysOnEnable = true;
        mist.StartSpeed = (0.1f, 0.4f);
        ParticleSystem glints = ParticlePresets.Glints(place, EffectTemplates.Cold);
        glints.Loops = true;
        glints.Rate = 7f;
        glints.PlaysOnEnable = true;
        glints.Radius = 0.8f;
        glints.StartSpeed = 0f;
        return limb;
    }

    [Template(Folder + "ShockedLimb")]
    private static SceneObject ShockedLimb()
    {
        SceneObject limb = Limb("ShockedLimb", out SceneObject place);
        ParticleSystem sparks = ParticlePresets.Glints(place, EffectTemplates.Charge);
        sparks.Cell = ParticleAtlas.Frost;
        sparks.StartSize = (0.4f, 1f);
        sparks.StartLife = (0.04f, 0.1f);
        sparks.StartSpeed = 0f;
        sparks.Loops = true;
        sparks.Rate = 16f;
        sparks.PlaysOnEnable = true;
        sparks.Radius = 0.3f;
        sparks.IsLocalSpace = true;
        return limb;
    }

    /// <summary>Leaps to and fro between two bodies; it stands in their middle.</summary>
    [Template(Folder + "LightningArc")]
    private static SceneObject LightningArc()
    {
        var arc = new SceneObject("LightningArc");
        LighttingEffect bolt = Bolts.Build(arc);
        arc.Add<CracklingBolt>(made => made.Bolt = bolt);
        return arc;
    }

    /// <summary>A few fires on soot, the largest in its middle: single flames all over it would burn on nothing.</summary>
    private static void BurnGround(Effect effect, SceneObject root, float reach)
    {
        const float Seconds = 2.8f,
            GoldenAngle = 2.4f,
            Spread = 0.6f;
        int fires = (int)(reach * 3f) + 1;
        for (int i = 0; i < fires; i++)
        {
            float away = MathF.Sqrt((float)i / fires);
            ParticleSystem fire = ParticlePresets.Fire(root, 1.5f - 0.8f * away);
            fire.Object.LocalPosition =
                new Vector3(MathF.Cos(i * GoldenAngle), 0f, MathF.Sin(i * GoldenAngle)) * (Spread * reach * away);

            // They die down to the ground. Higher, the last ones would burn in the air, and lower, the ground would cut them straight off.
            // All on one point would have one round foot, and seem to float.
            fire.IsRooted = true;
            float across = 0.55f - 0.25f * away;
            fire.Box = new Vector3(across, across, 0f);
            fire.Rate = 34f;
            fire.StartSize = (0.22f, 0.8f - 0.35f * away);
            fire.StartSpeed = (0.05f, 0.25f);
            fire.Loops = false;
            fire.Duration = Seconds * (1f - 0.4f * away);
            effect.Burning(fire);
        }

        ParticleSystem smoke = ParticlePresets.BlackSmoke(root, 0.5f);
        smoke.Rate = 7f;
        smoke.Duration = Seconds;
        smoke.Radius = reach * 0.4f;
        smoke.StartSpeed = (0.2f, 0.6f);
        effect
            .Burning(ParticlePresets.Firelight(root, EffectTemplates.Fire, reach * 2f, Seconds))
            .Burst(Blasts.Lifted(smoke, 0.9f), 0, after: 0.3f)
            .Light(EffectTemplates.Fire, 4.5f, 3.4f)
            .Decal(ParticleAtlas.Scorch, 1, reach * 2f, ParticlePresets.LongerThanABattle, Color.White.WithAlpha(0.6f));
    }

    /// <summary>Whoever puts it on a bone sets sizes as large as the body; these are small at that scale.</summary>
    private static SceneObject Limb(string name, out SceneObject place)
    {
        var limb = new SceneObject(name);
        place = new SceneObject("Look", limb) { LocalScale = new Vector3(0.42f) };
        return limb;
    }

    /// <summary>Flames that rise whichever way the burning thing is turned.</summary>
    private static ParticleSystem Clinging(ParticleSystem fire, float rate)
    {
        fire.Rate = rate;
        fire.PlaysOnEnable = true;
        fire.Cone = 180f;
        fire.StartSpeed = (0.05f, 0.3f);
        fire.Acceleration = new Vector3(0f, 3.4f, 0f);
        return fire;
    }
}
