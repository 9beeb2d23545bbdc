/*
 * Makes the shared effects for a scene that has none of its own. The instance getter calls Stand
 * when it finds no living ParticleEffects; Stand builds a root object, and Fill hangs every effect
 * below it and stores each in its field. HealthEffect stands apart: it makes a new effect at each
 * call and leaves it to the caller.
 */
using SableFen.Art.Effects;
using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Fx;

/// <summary>The usual set of a scene.</summary>
public sealed partial class ParticleEffects
{
    private static ParticleEffects? Stand()
    {
        SceneObject root = Templates.Build(() =>
        {
            var all = new SceneObject(nameof(ParticleEffects));
            all.Add<ParticleEffects>(made => made.Fill(all));
            return all;
        });
        // A scene may already have a controller that puts idle hit particles to sleep; only if
        // there is none does this root get one.
        if (ParticleActivatonController.instance == null)
        {
            root.Add<ParticleActivatonController>();
        }

        return root.Get<ParticleEffects>();
    }

    /// <summary>
    /// The effect fields are null until this has run, so a new field needs its line here or the
    /// first shot to use it fails.
    /// </summary>
    private void Fill(SceneObject root)
    {
        effBulletTrail = TracerEffects.Build("Eff_BulletTrail", root);
        effBulletTrailDrone = TracerEffects.Build("Eff_BulletTrail_Drone", root);
        effBulletHitWall = HitEffects.Wall(root);
        effBulletHitWall_Far = HitEffects.WallFar(root);
        effBulletHitWall_Metal_Far = HitEffects.MetalFar(root);
        EffBulletHitGlass = HitEffects.Glass(root);
        EffBulletHitWood = HitEffects.Wood(root);
        EffBulletHitTile = HitEffects.Tile(root);
        EffBulletHitSnow = HitEffects.Snow(root);
        EffBulletHitSacking = HitEffects.Sacking(root);
        EffBulletHitPaving = HitEffects.Paving(root);
        effBulletHitWall_01 = HitEffects.Wall01(root);
        // The numbers do not mean the same throughout: 02 is metal for walls, but the far variant
        // for the ground and for flesh.
        effBulletHitWall_02 = HitEffects.Metal(root);
        effBulletHitGround_01 = HitEffects.Ground(root);
        effBulletHitGround_02 = HitEffects.GroundFar(root);
        effBeShot_01 = HitEffects.Flesh(root);
        effBeShot_02 = HitEffects.FleshFar(root);
        effBulletHitShield = HitEffects.Shield(root);
        effBulletHitZombieProtected = HitEffects.Protected(root);
        effBossTrollAttack = HitEffects.TrollAttack(root);
        effBossTrollPowAttack = HitEffects.TrollPowerAttack(root);
        effZombieServantDead = HitEffects.ServantDead(root);
        effTrollHowl = HitEffects.Howl(root);
        effBeShot_Pumpkin_01 = HitEffects.Pumpkin(root);
        effect_Focus_PvP = Rising("Effect_Focus_PvP", root, Color.FromBytes(255, 206, 110));
    }

    /// <summary>Every fighter has one of his own.</summary>
    public static SceneObject HealthEffect(SceneObject root)
    {
        SceneObject effect = Rising("Effect_Health_PvP", root, Color.FromBytes(120, 240, 150));
        FighterMarks.Heal(effect);
        return effect;
    }

    /// <summary>Lights that rise round a fighter while it is switched on.</summary>
    private static SceneObject Rising(string name, SceneObject root, Color color)
    {
        // Made inactive on purpose: with PlaysOnEnable the lights begin when someone switches the
        // object on, and no call to Play is needed.
        var place = new SceneObject(name, root) { Active = false };
        ParticleSystem lights = ParticlePresets.Glints(place, color);
        lights.Loops = true;
        lights.Rate = 24f;
        lights.PlaysOnEnable = true;
        lights.Radius = 0.6f;
        lights.StartLife = (0.5f, 1f);
        lights.StartSpeed = 0.1f;
        // Does nearly all of the lifting, as the start speed is only 0.1: in a life of 1 second it
        // adds about 1.2 in height, if nothing slows the lights.
        lights.Acceleration = new System.Numerics.Vector3(0f, 2.4f, 0f);
        return place;
    }
}
