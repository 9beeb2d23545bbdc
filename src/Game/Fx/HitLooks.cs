/*
 * Builds the scene object, the hit component and the particles for each kind of hit. Each factory
 * passes Build a name, the parent and a function that fills the component's fields with Specks
 * particles made on the new object. How many particles a hit shows is mostly decided by Emit in
 * the component's class; Pieces, Bleed and Dusty set numbers here. Particles and Emit have to
 * match: what Emit starts with Run needs an amount of its own, which Dusty gives it.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>The particles behind each kind of hit.</summary>
internal static class HitLooks
{
    private static readonly Color stone = Color.FromBytes(150, 144, 134), earth = Color.FromBytes(104, 92, 78), iron = Color.FromBytes(120, 122, 126);

    public static EnvHitEff Wall(SceneObject parent) => Build<Eff_BulletHitWall>("Eff_BulletHitWall", parent, (hit, at) =>
        (hit.bulletHole, hit.sflash, hit.smoke, hit.spawn, hit.spawn_b) =
        (Specks.Chips(at, stone), Specks.MuzzleFlash(at), Dusty(at), Specks.Chips(at, stone), Specks.Sparks(at)));

    public static EnvHitEff Wall01(SceneObject parent) => Build<Eff_BulletHitWall_01>("Eff_BulletHitWall_01", parent, (hit, at) =>
        (hit.sflash, hit.smoke, hit.spawn, hit.spawn_b) = (Specks.MuzzleFlash(at), Specks.Dust(at), Specks.Chips(at, stone), Specks.Sparks(at)));

    public static EnvHitEff Metal(SceneObject parent) => Build<Eff_BulletHitWall_02>("Eff_BulletHitWall_02", parent, (hit, at) =>
        (hit.sflash, hit.smoke, hit.spawn, hit.spawn_wall) = (Specks.MuzzleFlash(at), Specks.Smoke(at), Specks.Sparks(at), Specks.Sparks(at)));

    public static EnvHitEff WallFar(SceneObject parent) => Build<Eff_BulletHitWall_Far>("Eff_BulletHitWall_Far", parent, (hit, at) =>
        (hit.bulletHole, hit.sflash, hit.smoke, hit.spawm, hit.spawm_b, hit.spawm_c) =
        (Specks.Chips(at, stone), Specks.MuzzleFlash(at), Dusty(at), Specks.Chips(at, stone), Specks.Sparks(at), Specks.Chips(at, stone)));

    public static EnvHitEff MetalFar(SceneObject parent) => Build<Eff_BulletHitWall_Metal_Far>("Eff_BulletHitWall_Metal_Far", parent, (hit, at) =>
        (hit.sflash, hit.smoke, hit.spawm, hit.spawm_wall) = (Specks.MuzzleFlash(at), Specks.Smoke(at), Specks.Sparks(at), Specks.Sparks(at)));

    public static EnvHitEff Ground(SceneObject parent) => Build<Eff_BulletHitGround_01>("Eff_BulletHitGround_01", parent, (hit, at) =>
    {
        (hit.bulletHole, hit.sflash, hit.smoke, hit.smoke1, hit.smoke2) = (Specks.Chips(at, earth), Specks.Sparks(at), Specks.Dust(at), Specks.Dust(at), Specks.Dust(at));
        (hit.smoke3, hit.smoke_v, hit.spawn, hit.spawn_b, hit.spawn_b2) =
            (Specks.Dust(at), Specks.Smoke(at), Specks.Chips(at, earth), Specks.Chips(at, earth), Specks.Chips(at, stone));
    });

    /// <summary>
    /// Four of the five are Dusty, since Emit of this class bursts only the bullet hole and starts
    /// the others with Run.
    /// </summary>
    public static EnvHitEff GroundFar(SceneObject parent) => Build<Eff_BulletHitGround_02>("Eff_BulletHitGround_02", parent, (hit, at) =>
        (hit.bulletHole, hit.smoke, hit.smoke1, hit.smoke2, hit.spawn) =
        (Specks.Chips(at, earth), Dusty(at), Dusty(at), Dusty(at), Dusty(at)));

    public static EnvHitEff Shield(SceneObject parent) => Build<Eff_BulletHitShield>("Eff_BulletHitShield", parent, (hit, at) =>
        (hit.sflash, hit.smoke, hit.spawm, hit.spawm_b) = (Specks.MuzzleFlash(at), Specks.Smoke(at), Specks.Sparks(at), Specks.Chips(at, iron)));

    public static EnvHitEff Flesh(SceneObject parent) => Build<Eff_BeShot_01>("EF_BeShoot_0001", parent, Bleed);

    /// <summary>
    /// Shares Bleed with Flesh. That compiles only because Eff_BeShot_02 is also an Eff_BeShot_01,
    /// so a change to Bleed alters near and far hits alike.
    /// </summary>
    public static EnvHitEff FleshFar(SceneObject parent) => Build<Eff_BeShot_02>("EF_BeShoot_0002", parent, Bleed);

    public static EnvHitEff Protected(SceneObject parent) => Pieces("Eff_BulletHitZombieProtected", parent, Specks.Sparks, Specks.MuzzleFlash, Specks.Smoke, 12);

    public static EnvHitEff TrollAttack(SceneObject parent) => Pieces("Eff_BossTrollAttack", parent, Specks.Dust, Specks.Sparks, Specks.Smoke, 12);

    public static EnvHitEff TrollPowerAttack(SceneObject parent) => Pieces("Eff_BossTrollPowAttack", parent, Specks.Dust, Specks.Blast, Specks.Smoke, 20);

    public static EnvHitEff ServantDead(SceneObject parent) => Pieces("Eff_ZombieServantDead", parent, Specks.BloodMist, Specks.BloodDrops, Specks.Smoke, 20);

    public static EnvHitEff Howl(SceneObject parent) => Pieces("Eff_TrollHowl", parent, Specks.Dust, Specks.Smoke, Specks.Smoke, 20);

    /// <summary>
    /// Chips also wants a colour, so it is wrapped in a lambda to fit the one-argument function
    /// that Pieces takes.
    /// </summary>
    public static EnvHitEff Pumpkin(SceneObject parent) =>
        Pieces("Eff_BeShot_Pumpkin_01", parent, at => Specks.Chips(at, Color.FromBytes(230, 120, 30)), Specks.Dust, Specks.Smoke, 20);

    private static void Bleed(Eff_BeShot_01 hit, SceneObject at)
    {
        (hit.bloodSplatPlacer, hit.splashyBloodDrops, hit.splash) = (Specks.BloodMist(at), Specks.BloodDrops(at), Specks.BloodMist(at));
        hit.bl02 = 14;
    }

    /// <summary>
    /// Serves the kinds that need no class of their own, by filling three of the four slots of
    /// Eff_WindowBroken; the fourth stays null and Burst skips it. The order of the functions
    /// matters, because the number shrinks by whole division: 20 gives 20, 10 and 6, and 12 gives
    /// 12, 6 and 4.
    /// </summary>
    private static EnvHitEff Pieces(
        string name, SceneObject parent, Func<SceneObject, ParticleSystem> first, Func<SceneObject, ParticleSystem> second,
        Func<SceneObject, ParticleSystem> third, int number) => Build<Eff_WindowBroken>(name, parent, (hit, at) =>
    {
        (hit.WindowBroken1, hit.WindowBroken2, hit.WindowBroken3) = (first(at), second(at), third(at));
        (hit.wb1, hit.wb2, hit.wb3) = (number, number / 2, number / 3);
    });

    /// <summary>
    /// Dust for the parts that Emit starts with Run. Run passes no number, so the burst of 4 and
    /// the short duration are set on the system; for a part that goes through Burst the number
    /// there counts.
    /// </summary>
    private static ParticleSystem Dusty(SceneObject at)
    {
        ParticleSystem dust = Specks.Dust(at);
        (dust.Burst, dust.Duration) = (4, 0.1f);
        return dust;
    }

    /// <summary>
    /// Makes the object first, because the fill function hangs the particles on it. The type
    /// decides what Emit does and the name only labels the object, so kinds of one class, such as
    /// those from Pieces, are told apart by name.
    /// </summary>
    private static T Build<T>(string name, SceneObject parent, Action<T, SceneObject> fill) where T : EnvHitEff, new()
    {
        var place = new SceneObject(name, parent);
        return place.Add<T>(hit => fill(hit, place));
    }
}
