using SableFen.Art.Effects;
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
        if (ParticleActivatonController.instance == null)
        {
            root.Add<ParticleActivatonController>();
        }

        return root.Get<ParticleEffects>();
    }

    private void Fill(SceneObject root)
    {
        effBulletTrail = TracerLooks.Build("Eff_BulletTrail", root);
        effBulletTrailDrone = TracerLooks.Build("Eff_BulletTrail_Drone", root);
        effBulletHitWall = HitLooks.Wall(root);
        effBulletHitWall_Far = HitLooks.WallFar(root);
        effBulletHitWall_Metal_Far = HitLooks.MetalFar(root);
        effBulletHitWall_01 = HitLooks.Wall01(root);
        effBulletHitWall_02 = HitLooks.Metal(root);
        effBulletHitGround_01 = HitLooks.Ground(root);
        effBulletHitGround_02 = HitLooks.GroundFar(root);
        effBeShot_01 = HitLooks.Flesh(root);
        effBeShot_02 = HitLooks.FleshFar(root);
        effBulletHitShield = HitLooks.Shield(root);
        effBulletHitZombieProtected = HitLooks.Protected(root);
        effBossTrollAttack = HitLooks.TrollAttack(root);
        effBossTrollPowAttack = HitLooks.TrollPowerAttack(root);
        effZombieServantDead = HitLooks.ServantDead(root);
        effTrollHowl = HitLooks.Howl(root);
        effBeShot_Pumpkin_01 = HitLooks.Pumpkin(root);
        effect_Focus_PvP = Rising("Effect_Focus_PvP", root, Color.FromBytes(255, 206, 110));
        effect_Health_PvP = Rising("Effect_Health_PvP", root, Color.FromBytes(120, 240, 150));
    }

    /// <summary>Lights that rise round a fighter while it is switched on.</summary>
    private static SceneObject Rising(string name, SceneObject root, Color color)
    {
        var place = new SceneObject(name, root) { Active = false };
        ParticleSystem lights = Specks.Glints(place, color);
        (lights.Loops, lights.Rate, lights.PlaysAtOnce, lights.Radius, lights.StartLife) = (true, 24f, true, 0.6f, (0.5f, 1f));
        (lights.StartSpeed, lights.Pull) = (0.1f, new System.Numerics.Vector3(0f, 2.4f, 0f));
        return place;
    }
}
