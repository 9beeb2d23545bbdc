/*
 * Builds the hit effects that live in a scene. Each public method names a new object under the
 * given parent, adds a component derived from EnvHitEff and fills its fields with particle systems
 * made on that same object. Some methods call Build directly, while blood goes through Bleed and
 * effects of three counted parts go through Pieces, both of which end in Build. Specks supplies
 * the particle systems, and Puffs or Many adjust one before it is stored.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The particles behind each kind of hit. They burst along the forward direction: out of what was struck.</summary>
internal static class HitLooks
{
    /// <summary>
    /// The flash colour for hits on hard things and earth. Callers thin it with WithAlpha to suit
    /// the material: 0.3 for earth, 0.4 for wood, 0.6 and 0.7 for stone, and unthinned for metal.
    /// </summary>
    private static readonly Color hot = Color.FromBytes(255, 214, 150);

    /// <summary>
    /// The systems on the right are created from left to right before the fields are set. Only the
    /// dust goes through Puffs and so carries its own count of 5; chips and grit keep the settings
    /// that Specks gave them.
    /// </summary>
    public static EnvHitEff Wall(SceneObject parent) => Build<Eff_BulletHitWall>("Eff_BulletHitWall", parent, (hit, at) =>
    {
        (hit.bulletHole, hit.sflash) = (Specks.Hole(at, Sheet.StoneHole, 0.15f), Specks.Strike(at, hot.WithAlpha(0.7f), 0.22f));
        (hit.smoke, hit.spawn, hit.spawn_b) = (Puffs(Specks.Dust(at, Made.Stone), 5), Specks.Chips(at, Made.Stone), Specks.Grit(at, Made.Stone));
    });

    /// <summary>
    /// Unlike Wall, this sets no bullet hole, and its dust skips Puffs, so the burst stays as
    /// Specks made it.
    /// </summary>
    public static EnvHitEff Wall01(SceneObject parent) => Build<Eff_BulletHitWall_01>("Eff_BulletHitWall_01", parent, (hit, at) =>
    {
        (hit.sflash, hit.smoke) = (Specks.Strike(at, hot.WithAlpha(0.6f), 0.2f), Specks.Dust(at, Made.Stone, 1.2f));
        (hit.spawn, hit.spawn_b) = (Specks.Chips(at, Made.Stone), Specks.Grit(at, Made.Stone));
    });

    /// <summary>
    /// This component takes its hole in spawn_wall, not in bulletHole as the stone ones do.
    /// </summary>
    public static EnvHitEff Metal(SceneObject parent) => Build<Eff_BulletHitWall_02>("Eff_BulletHitWall_02", parent, (hit, at) =>
    {
        (hit.sflash, hit.smoke) = (Specks.Strike(at, hot, 0.34f), Specks.Smoke(at));
        (hit.spawn, hit.spawn_wall) = (Many(Specks.Sparks(at), 3), Specks.Hole(at, Sheet.IronHole, 0.10f));
    });

    /// <summary>
    /// Wall scaled up to be read from a distance: the hole grows from 0.15 to 0.19, the flash from
    /// 0.22 to 0.42 at full strength, and sparks join the chips and grit.
    /// </summary>
    public static EnvHitEff WallFar(SceneObject parent) => Build<Eff_BulletHitWall_Far>("Eff_BulletHitWall_Far", parent, (hit, at) =>
    {
        (hit.bulletHole, hit.sflash) = (Specks.Hole(at, Sheet.StoneHole, 0.19f), Specks.Strike(at, hot, 0.42f));
        (hit.smoke, hit.spawm, hit.spawm_b, hit.spawm_c) =
            (Puffs(Specks.Dust(at, Made.Stone, 1.9f), 5), Specks.Chips(at, Made.Stone, 1.6f), Specks.Grit(at, Made.Stone, 1.6f), Specks.Sparks(at));
    });

    /// <summary>
    /// Larger than Metal in the same way (flash 0.6 against 0.34, hole 0.14 against 0.10), with
    /// embers in place of sparks. The fields are spelled spawm here and spawn in Metal, so lines
    /// cannot be copied between the two unchanged.
    /// </summary>
    public static EnvHitEff MetalFar(SceneObject parent) => Build<Eff_BulletHitWall_Metal_Far>("Eff_BulletHitWall_Metal_Far", parent, (hit, at) =>
    {
        (hit.sflash, hit.smoke) = (Specks.Strike(at, hot, 0.6f), Specks.Smoke(at, 1.6f));
        (hit.spawm, hit.spawm_wall) = (Many(Specks.Embers(at, 0.7f), 2), Specks.Hole(at, Sheet.IronHole, 0.14f));
    });

    /// <summary>A column of earth, with clods that fall back.</summary>
    public static EnvHitEff Ground(SceneObject parent) => Build<Eff_BulletHitGround_01>("Eff_BulletHitGround_01", parent, (hit, at) =>
    {
        (hit.bulletHole, hit.sflash) = (Specks.Hole(at, Sheet.EarthHole, 0.24f), Specks.Strike(at, hot.WithAlpha(0.3f), 0.16f));
        (hit.smoke, hit.smoke1, hit.smoke2) = (Specks.Dust(at, Made.Earth, 1.2f), Specks.Grit(at, Made.Earth, 1.2f), Specks.Dust(at, Made.Earth, 0.7f));
        (hit.smoke3, hit.smoke_v) = (Specks.GroundDust(at, Made.Earth, 0.14f), Specks.Grit(at, Made.Earth, 0.8f));
        (hit.spawn, hit.spawn_b, hit.spawn_b2) = (Specks.Chips(at, Made.Earth), Specks.Chips(at, Made.Earth, 0.7f), Specks.Chips(at, Made.Stone, 0.6f));
    });

    /// <summary>
    /// The dust, grit, ground dust and chips all go through Puffs, so each carries its own count
    /// (5, 4, 4 and 9), whereas Ground leaves the counts alone. No flash is set.
    /// </summary>
    public static EnvHitEff GroundFar(SceneObject parent) => Build<Eff_BulletHitGround_02>("Eff_BulletHitGround_02", parent, (hit, at) =>
    {
        (hit.bulletHole, hit.smoke) = (Specks.Hole(at, Sheet.EarthHole, 0.3f), Puffs(Specks.Dust(at, Made.Earth, 2.2f), 5));
        (hit.smoke1, hit.smoke2, hit.spawn) =
            (Puffs(Specks.Grit(at, Made.Earth, 2f), 4), Puffs(Specks.GroundDust(at, Made.Earth, 0.25f), 4), Puffs(Specks.Chips(at, Made.Earth, 1.4f), 9));
    });

    /// <summary>
    /// Shares its component type with WoodenShield, so a change to that type's fields touches both
    /// methods.
    /// </summary>
    public static EnvHitEff Shield(SceneObject parent) => Build<Eff_BulletHitShield>("Eff_BulletHitShield", parent, (hit, at) =>
    {
        (hit.sflash, hit.smoke) = (Specks.Strike(at, hot, 0.4f), Specks.Smoke(at));
        (hit.spawm, hit.spawm_b) = (Many(Specks.Sparks(at), 3), Specks.Chips(at, Made.Iron, 0.7f));
    });

    /// <summary>
    /// Differs from Shield only in the object's name and the particles: splinters and dust replace
    /// sparks and smoke.
    /// </summary>
    public static EnvHitEff WoodenShield(SceneObject parent) => Build<Eff_BulletHitShield>("EF_GunHitWoodShield_0001", parent, (hit, at) =>
    {
        // One colour feeds the dust, chips and grit, so changing it here keeps the three alike.
        Color wood = Color.FromBytes(176, 132, 84);
        (hit.sflash, hit.smoke) = (Specks.Strike(at, hot.WithAlpha(0.4f), 0.18f), Specks.Dust(at, wood, 1.1f));
        (hit.spawm, hit.spawm_b) = (Many(Specks.Chips(at, wood, 1.3f), 2), Specks.Grit(at, wood));
    });

    public static EnvHitEff Flesh(SceneObject parent) => Bleed<Eff_BeShot_01>("EF_BeShoot_0001", parent, 1f);

    /// <summary>Larger, or nobody would see the hit.</summary>
    public static EnvHitEff FleshFar(SceneObject parent) => Bleed<Eff_BeShot_02>("EF_BeShoot_0002", parent, 1.3f);

    /// <summary>Bullets only draw light from a zombie that cannot be hurt now.</summary>
    public static EnvHitEff Protected(SceneObject parent) => Pieces(
        "Eff_BulletHitZombieProtected", parent, at => Specks.Glints(at, Made.Charge), 12, at => Specks.Strike(at, Made.Charge, 0.5f), 1, at => Specks.Sparks(at), 8);

    /// <summary>
    /// The numbers after each recipe are its count: 14 of ground dust, 20 stones sent through
    /// Blasts.Up and 8 of dust.
    /// </summary>
    public static EnvHitEff TrollAttack(SceneObject parent) => Pieces(
        "Eff_BossTrollAttack", parent, at => Specks.GroundDust(at, Made.Earth, 0.7f), 14, at => Blasts.Up(Specks.Chips(at, Made.Stone, 2f)), 20,
        at => Specks.Dust(at, Made.Earth, 2.5f), 8);

    /// <summary>
    /// Outdoes TrollAttack in size and number (34 stones at 3 against 20 at 2), and its third part
    /// is a single shock ring instead of dust.
    /// </summary>
    public static EnvHitEff TrollPowerAttack(SceneObject parent) => Pieces(
        "Eff_BossTrollPowAttack", parent, at => Specks.GroundDust(at, Made.Earth, 1.1f), 20, at => Blasts.Up(Specks.Chips(at, Made.Stone, 3f)), 34,
        at => Specks.Shock(at, Color.FromBytes(255, 220, 180, 110), 1.6f), 1);

    public static EnvHitEff ServantDead(SceneObject parent) => Pieces(
        "Eff_ZombieServantDead", parent, at => Specks.BloodMist(at, 1.6f), 8, at => Specks.BloodSplash(at, 2f), 5, at => Specks.BloodDrops(at, 1.3f), 30);

    /// <summary>
    /// Starts as an ordinary three-part effect, then changes its systems so that the howl goes on
    /// for a while instead of coming as one burst.
    /// </summary>
    public static EnvHitEff Howl(SceneObject parent)
    {
        EnvHitEff howl = Pieces("Eff_TrollHowl", parent, at => Air(at, 1f), 1, at => Air(at, 1.6f), 1, at => Specks.GroundDust(at, Made.Earth, 0.8f), 10);
        // Runs after Pieces because the systems must exist first. It reaches hidden ones too, and
        // gives the ground dust the same burst, rate and duration as the two rings. The counts of
        // 1, 1 and 10 stored in the component are not touched.
        foreach (ParticleSystem part in howl.Object.GetAllBelow<ParticleSystem>(hidden: true))
        {
            (part.Burst, part.Rate, part.Duration) = (1, 7f, 1.1f);
        }

        return howl;
    }

    public static EnvHitEff Pumpkin(SceneObject parent) => Pieces(
        "Eff_BeShot_Pumpkin_01", parent, at => Specks.Chips(at, Color.FromBytes(238, 120, 22), 2f), 20,
        at => Specks.Acid(at, Color.FromBytes(244, 160, 46), 0.5f), 3, at => Specks.Dust(at, Color.FromBytes(222, 132, 60)), 4);

    /// <summary>
    /// A faint ring: an alpha of 60 out of 255 is about 24 percent.
    /// </summary>
    private static ParticleSystem Air(SceneObject at, float size)
    {
        ParticleSystem ring = Specks.Shock(at, Color.FromBytes(210, 220, 235, 60), size, 0.5f);
        // Drops any turn that Specks.Shock gave the ring, so it faces the way its parent object
        // does.
        ring.Object.LocalRotation = System.Numerics.Quaternion.Identity;
        return ring;
    }

    /// <summary>
    /// The constraint on T lets both blood components be filled through the fields of
    /// Eff_BeShot_01. Size scales the particles, with the mist at 0.8 of it, so 1.3 gives 1.04. The
    /// three numbers 2, 20 and 2 do not follow size.
    /// </summary>
    private static T Bleed<T>(string name, SceneObject parent, float size) where T : Eff_BeShot_01, new() => Build<T>(name, parent, (hit, at) =>
    {
        (hit.bloodSplatPlacer, hit.splashyBloodDrops, hit.splash) =
            (Specks.BloodSplash(at, size), Specks.BloodDrops(at, size), Specks.BloodMist(at, 0.8f * size));
        (hit.bl01, hit.bl02, hit.bl03) = (2, 20, 2);
    });

    /// <summary>
    /// Callers pass functions rather than finished systems because the object they hang on exists
    /// only once Build has made it. Each function runs once, in order, and its count goes into the
    /// field with the same number, so a pair must be moved together.
    /// </summary>
    private static EnvHitEff Pieces(
        string name, SceneObject parent, Func<SceneObject, ParticleSystem> first, int firsts, Func<SceneObject, ParticleSystem> second, int seconds,
        Func<SceneObject, ParticleSystem> third, int thirds) => Build<Eff_WindowBroken>(name, parent, (hit, at) =>
    {
        (hit.WindowBroken1, hit.WindowBroken2, hit.WindowBroken3) = (first(at), second(at), third(at));
        (hit.wb1, hit.wb2, hit.wb3) = (firsts, seconds, thirds);
    });

    /// <summary>For systems that a hit plays instead of counting out their specks.</summary>
    private static ParticleSystem Puffs(ParticleSystem specks, int number)
    {
        (specks.Burst, specks.Duration) = (number, 0.05f);
        // Changes the given system in place and returns it, so the call can be wrapped round a
        // Specks call within an assignment.
        return specks;
    }

    /// <summary>A hit asks for five; each of them brings some more.</summary>
    private static ParticleSystem Many(ParticleSystem specks, int each)
    {
        // Replaces the former value rather than multiplying it.
        specks.Each = each;
        return specks;
    }

    /// <summary>
    /// The one place where these effects are put together. It returns the concrete type, which the
    /// public methods widen to EnvHitEff.
    /// </summary>
    private static T Build<T>(string name, SceneObject parent, Action<T, SceneObject> fill) where T : EnvHitEff, new()
    {
        var place = new SceneObject(name, parent);
        // The component and its object both reach the callback, so the particle systems are made
        // on the object that holds the component they are assigned to.
        return place.Add<T>(hit => fill(hit, place));
    }
}
