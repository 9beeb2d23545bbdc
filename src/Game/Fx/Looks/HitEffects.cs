/*
 * Builds the burst for each kind of thing that can be struck: a child object below the given
 * parent, with one hit component whose slots hold particle systems. Walls and ground go through
 * Build, which also tells the parts what they came out of and picks out the mark; bodies, shields
 * and three-part bursts go through BuildOnBody alone. The public methods choose presets, colours
 * and sizes, and small helpers such as Few, Many and Puffs change a system in place and hand it
 * back. Nothing is emitted here: that waits for a call of Emit on the returned hit.
 */
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The particles behind each kind of hit. They burst along the forward direction: out of what was struck.</summary>
internal static class HitEffects
{
    /// <summary>
    /// The flash of a strike. Metal, iron shields and far walls take it at full strength, other
    /// surfaces fade it, down to 0.3 on earth.
    /// </summary>
    private static readonly Color hot = Color.FromBytes(255, 214, 150);

    public static EnvHitEff Wall(SceneObject parent) => Build<Eff_BulletHitWall>("Eff_BulletHitWall", parent, (hit, at) =>
        {
            // The same stone as the dust and chips below, so they should change together. Wood,
            // snow and the Plain kinds use this component too, but leave Raw as it is.
            hit.Raw = EffectTemplates.Stone;
            hit.bulletHole = ParticlePresets.StoneHole(at, 0.22f);
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.7f), 0.22f);
            // Four particles a puff, under the limit of 18 that Dust sets: four hits in quick
            // succession make 16, and a fifth runs into the limit.
            hit.smoke = Puffs(Dust(at, EffectTemplates.Stone, 0.9f), 4);
            hit.spawn = ParticlePresets.Chips(at, EffectTemplates.Stone);
            hit.spawn_b = ParticlePresets.Sparks(at);
        });

    /// <summary>
    /// Setts and slabs are seen from above and near by, and their joints tell how large a mark is. So do the edges of barriers and blocks.
    /// </summary>
    public static EnvHitEff Paving(SceneObject parent) => Build<Eff_BulletHitWall>("Eff_BulletHitPaving", parent, (hit, at) =>
        {
            hit.Raw = EffectTemplates.Stone;
            // Smaller than the 0.22 of a wall, as are the flash, the dust and the chips.
            hit.bulletHole = ParticlePresets.Hole(at, ParticleAtlas.PavingHole, 0.18f, ParticleAtlas.HoleKinds);
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.7f), 0.2f);
            hit.smoke = Puffs(Dust(at, EffectTemplates.Stone, 0.8f), 4);
            hit.spawn = ParticlePresets.Chips(at, EffectTemplates.Stone, 0.8f);
            hit.spawn_b = ParticlePresets.Sparks(at);
        });

    /// <summary>
    /// Fills no slot with a hole, and throws grit where Wall throws sparks. Its dust comes straight
    /// from the presets, without the limit and end size that the local Dust would give it.
    /// </summary>
    public static EnvHitEff Wall01(SceneObject parent) => Build<Eff_BulletHitWall_01>("Eff_BulletHitWall_01", parent, (hit, at) =>
        {
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.6f), 0.2f);
            hit.smoke = ParticlePresets.Dust(at, EffectTemplates.Stone, 1.2f);
            hit.spawn = ParticlePresets.Chips(at, EffectTemplates.Stone);
            hit.spawn_b = ParticlePresets.Grit(at, EffectTemplates.Stone);
        });

    public static EnvHitEff Metal(SceneObject parent) => Build<Eff_BulletHitWall_02>("Eff_BulletHitWall_02", parent, (hit, at) =>
        {
            hit.sflash = ParticlePresets.Strike(at, hot, 0.34f);
            hit.smoke = ParticlePresets.Smoke(at);
            // Where the hit asks for five sparks, fifteen fly.
            hit.spawn = Many(ParticlePresets.Sparks(at), 3);
            // The mark lies in another slot than a wall's bulletHole. Build does not mind, since
            // it looks for the IsOnSolids flag and not for a slot.
            hit.spawn_wall = BareMetal(at, 0.13f);
        });

    /// <summary>A pane cracks around the hole, and a few splinters fall.</summary>
    public static EnvHitEff Glass(SceneObject parent) => Build<Eff_BulletHitWall_02>("Eff_BulletHitGlass", parent, (hit, at) =>
        {
            hit.sflash = ParticlePresets.Strike(at, Color.FromBytes(214, 236, 255, 130), 0.25f);
            hit.smoke = ParticlePresets.Smoke(at, 0.7f);
            hit.spawn = Many(ParticlePresets.Glass(at, 0.8f), 2);
            hit.spawn_wall = ParticlePresets.Hole(at, ParticleAtlas.GlassHole, 0.42f, ParticleAtlas.HoleKinds);
            // This also keeps the hole from becoming the hit's Mark: Build searches for the flag
            // only after this code has run.
            hit.spawn_wall.IsOnSolids = false; // One looks through a pane.
            hit.spawn_wall.IsLit = true;
            hit.spawn_wall.Relief = 0.02f;
        });

    /// <summary>
    /// A wall seen from afar needs larger parts to be noticed: the flash grows from 0.22 to 0.42,
    /// the chips are 1.6 times the plain size, and the hole goes from 0.22 to 0.26.
    /// </summary>
    public static EnvHitEff WallFar(SceneObject parent) =>
        Build<Eff_BulletHitWall_Far>("Eff_BulletHitWall_Far", parent, (hit, at) =>
        {
            hit.Raw = EffectTemplates.Stone;
            hit.bulletHole = ParticlePresets.StoneHole(at, 0.26f);
            hit.sflash = ParticlePresets.Strike(at, hot, 0.42f);
            hit.smoke = Puffs(Dust(at, EffectTemplates.Stone, 1.2f), 4);
            hit.spawm = ParticlePresets.Chips(at, EffectTemplates.Stone, 1.6f);
            hit.spawm_b = Few(ParticlePresets.Grit(at, EffectTemplates.Stone));
            hit.spawm_c = ParticlePresets.Sparks(at);
        });

    /// <summary>
    /// Embers, doubled, stand in for the tripled sparks of the near hit, and the flash grows from
    /// 0.34 to 0.6.
    /// </summary>
    public static EnvHitEff MetalFar(SceneObject parent) =>
        Build<Eff_BulletHitWall_Metal_Far>("Eff_BulletHitWall_Metal_Far", parent, (hit, at) =>
        {
            hit.sflash = ParticlePresets.Strike(at, hot, 0.6f);
            hit.smoke = ParticlePresets.Smoke(at, 1.6f);
            hit.spawm = Many(ParticlePresets.Embers(at, 0.7f), 2);
            hit.spawm_wall = BareMetal(at, 0.15f);
        });

    /// <summary>Boards splinter, and give no sparks.</summary>
    public static EnvHitEff Wood(SceneObject parent) => Build<Eff_BulletHitWall>("Eff_BulletHitWood", parent, (hit, at) =>
        {
            // Wood has its own number of hole pictures. Picture and number belong together, so one
            // must not be changed without the other.
            hit.bulletHole = ParticlePresets.Hole(at, ParticleAtlas.WoodHole, 0.20f, ParticleAtlas.WoodHoleKinds);
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.4f), 0.18f);
            hit.smoke = Puffs(Dust(at, EffectTemplates.Wood, 0.9f), 4);
            hit.spawn = ParticlePresets.Splinters(at, EffectTemplates.Wood, 1.2f);
            hit.spawn_b = Few(ParticlePresets.Grit(at, EffectTemplates.Wood, 0.8f));
        });

    /// <summary>Glaze springs off in shards.</summary>
    public static EnvHitEff Tile(SceneObject parent) =>
        Plain(
            "Eff_BulletHitTile",
            parent,
            ParticleAtlas.TileHole,
            0.20f,
            Color.FromBytes(222, 208, 188),
            0.9f,
            Color.FromBytes(226, 216, 196)
        );

    /// <summary>Nothing splinters or flashes: the snow jumps up and falls back.</summary>
    public static EnvHitEff Snow(SceneObject parent) => Build<Eff_BulletHitWall>("Eff_BulletHitSnow", parent, (hit, at) =>
        {
            // No flash is set for snow, so sflash keeps its default, unlike in the other hits
            // built on this component.
            hit.bulletHole = Soft(ParticlePresets.Hole(at, ParticleAtlas.SnowHole, 0.19f, ParticleAtlas.HoleKinds));
            // Only a slight tilt to either side, so the picture stays nearly upright.
            hit.bulletHole.StartRotation = (-12f, 12f);
            // Few sets the limit of 18 and Puffs the burst of 5, so three hits fit in full. The
            // two touch different fields, and their order does not matter.
            hit.smoke = Puffs(Few(ParticlePresets.Powder(at)), 5);
            hit.spawn = ParticlePresets.Chips(at, Color.FromBytes(232, 240, 250), 0.8f);
            // The channels go beyond 1, blue furthest, which makes the grit brighter and colder
            // than plain white.
            hit.spawn_b = Few(ParticlePresets.Grit(at, new Color(1.02f, 1.12f, 1.3f)));
        });

    /// <summary>Sand runs out of the sack.</summary>
    public static EnvHitEff Sacking(SceneObject parent) =>
        Plain(
            "Eff_BulletHitSacking",
            parent,
            ParticleAtlas.SackHole,
            0.17f,
            Color.FromBytes(196, 172, 130),
            0.9f,
            Color.FromBytes(150, 130, 98)
        );

    /// <summary>A column of earth, with clods that fall back.</summary>
    public static EnvHitEff Ground(SceneObject parent) =>
        Build<Eff_BulletHitGround_01>("Eff_BulletHitGround_01", parent, (hit, at) =>
        {
            // Soft darkens the hole, so that the thrown-up earth does not shine against the ground
            // around it.
            hit.bulletHole = Soft(ParticlePresets.Hole(at, ParticleAtlas.EarthHole, 0.16f));
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.3f), 0.16f);
            hit.smoke = Dust(at, EffectTemplates.Earth, 1.1f);
            hit.smoke1 = Few(ParticlePresets.Grit(at, EffectTemplates.Earth));
            hit.smoke2 = Dust(at, EffectTemplates.Earth, 0.7f);
            // Size 0.14, against 0.7 and more for the blows of the troll: the same preset serves a
            // bullet and a boss.
            hit.smoke3 = Few(ParticlePresets.GroundDust(at, EffectTemplates.Earth, 0.14f));
            hit.smoke_v = Few(ParticlePresets.Grit(at, EffectTemplates.Earth, 0.7f));
            hit.spawn = ParticlePresets.Chips(at, EffectTemplates.Earth);
            hit.spawn_b = ParticlePresets.Chips(at, EffectTemplates.Earth, 0.7f);
            hit.spawn_b2 = ParticlePresets.Chips(at, EffectTemplates.Stone, 0.6f);
        });

    /// <summary>
    /// The near hit leaves its numbers to the component; here all parts but the hole go through
    /// Puffs and carry a burst of their own. There is no flash.
    /// </summary>
    public static EnvHitEff GroundFar(SceneObject parent) =>
        Build<Eff_BulletHitGround_02>("Eff_BulletHitGround_02", parent, (hit, at) =>
        {
            hit.bulletHole = Soft(ParticlePresets.Hole(at, ParticleAtlas.EarthHole, 0.20f));
            hit.smoke = Puffs(Dust(at, EffectTemplates.Earth, 1.4f), 4);
            hit.smoke1 = Puffs(Few(ParticlePresets.Grit(at, EffectTemplates.Earth, 1.4f)), 4);
            hit.smoke2 = Puffs(Few(ParticlePresets.GroundDust(at, EffectTemplates.Earth, 0.25f)), 4);
            // Not limited by Few, unlike the grit and ground dust above, so the clods of quick
            // shots can add up beyond 18.
            hit.spawn = Puffs(ParticlePresets.Chips(at, EffectTemplates.Earth, 1.4f), 9);
        });

    /// <summary>
    /// Built without Build's last steps, as a shield moves with its bearer: the parts get no
    /// Struck, and Mark is not set.
    /// </summary>
    public static EnvHitEff Shield(SceneObject parent) =>
        BuildOnBody<Eff_BulletHitShield>("Eff_BulletHitShield", parent, (hit, at) =>
        {
            hit.sflash = ParticlePresets.Strike(at, hot, 0.4f);
            // Haze comes last because it overwrites the colour and life that the preset has set.
            hit.smoke = Haze(ParticlePresets.Smoke(at));
            hit.spawm = Many(ParticlePresets.Sparks(at), 3);
            hit.spawm_b = ParticlePresets.Chips(at, EffectTemplates.Iron, 0.7f);
        });

    public static EnvHitEff WoodenShield(SceneObject parent) =>
        BuildOnBody<Eff_BulletHitShield>("EF_GunHitWoodShield_0001", parent, (hit, at) =>
        {
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.4f), 0.18f);
            hit.smoke = Haze(ParticlePresets.Dust(at, EffectTemplates.Wood, 0.8f));
            // Two layers of splinters: large ones in double number, and small ones between them.
            hit.spawm = Many(ParticlePresets.Splinters(at, EffectTemplates.Wood, 1.3f), 2);
            hit.spawm_b = ParticlePresets.Splinters(at, EffectTemplates.Wood, 0.7f);
        });

    /// <summary>
    /// Near and far flesh share one recipe and differ in component and size. Bleed accepts only
    /// Eff_BeShot_01 or what derives from it.
    /// </summary>
    public static EnvHitEff Flesh(SceneObject parent) => Bleed<Eff_BeShot_01>("EF_BeShoot_0001", parent, 1f);

    /// <summary>Larger, or nobody would see the hit.</summary>
    public static EnvHitEff FleshFar(SceneObject parent) => Bleed<Eff_BeShot_02>("EF_BeShoot_0002", parent, 2f);

    /// <summary>
    /// Nothing but cold light comes from somebody who cannot be hurt now: no blood, and none of the hot sparks of armour. It has to
    /// be read across a yard.
    /// </summary>
    public static EnvHitEff Protected(SceneObject parent) =>
        Pieces(
            "Eff_BulletHitZombieProtected",
            parent,
            at => ParticlePresets.Ripple(at, EffectTemplates.Charge),
            1,
            at => ParticlePresets.Strike(at, EffectTemplates.Charge, 1.1f),
            1,
            at => ParticlePresets.Glints(at, EffectTemplates.Charge),
            14
        );

    /// <summary>
    /// The number after each maker says how many of its particles to emit: 14 of ground dust, 20
    /// chips, 8 of dust.
    /// </summary>
    public static EnvHitEff TrollAttack(SceneObject parent) =>
        Pieces(
            "Eff_BossTrollAttack",
            parent,
            at => ParticlePresets.GroundDust(at, EffectTemplates.Earth, 0.7f),
            14,
            at => Blasts.Up(ParticlePresets.Chips(at, EffectTemplates.Stone, 2f)),
            20,
            at => ParticlePresets.Dust(at, EffectTemplates.Earth, 2.5f),
            8
        );

    /// <summary>
    /// Wider and denser than the plain attack, with 20 of ground dust and 34 chips; a single ring
    /// takes the place of the dust cloud.
    /// </summary>
    public static EnvHitEff TrollPowerAttack(SceneObject parent) =>
        Pieces(
            "Eff_BossTrollPowAttack",
            parent,
            at => ParticlePresets.GroundDust(at, EffectTemplates.Earth, 1.1f),
            20,
            at => Blasts.Up(ParticlePresets.Chips(at, EffectTemplates.Stone, 3f)),
            34,
            at => ParticlePresets.Shock(at, Color.FromBytes(255, 220, 180, 110), 1.6f),
            1
        );

    public static EnvHitEff ServantDead(SceneObject parent) =>
        Pieces(
            "Eff_ZombieServantDead",
            parent,
            at => ParticlePresets.BloodMist(at, 1.6f),
            8,
            at => ParticlePresets.BloodSpray(at, 1.6f),
            5,
            at => ParticlePresets.BloodDrops(at, 1.3f),
            30
        );

    /// <summary>It runs out over the ground from his feet, and the air before his mouth trembles.</summary>
    public static EnvHitEff Howl(SceneObject parent)
    {
        // Only the ripple is raised to this height. The ring and the dust start at the root, which
        // therefore belongs at his feet.
        const float Mouth = 2.1f;
        EnvHitEff howl = Pieces(
            "Eff_TrollHowl",
            parent,
            at => ParticlePresets.Shock(at, Color.FromBytes(224, 214, 196, 130), 1.5f, 0.7f),
            1,
            at => Blasts.Lifted(ParticlePresets.Ripple(at, Color.FromBytes(214, 220, 230, 45), 1.7f), Mouth),
            1,
            at => Many(ParticlePresets.GroundDust(at, EffectTemplates.Earth, 0.8f), 4),
            10
        );
        // Runs after Pieces, when all three systems exist, and turns their single burst into a
        // stream; hidden parts are included, so none is passed over for not being shown yet.
        foreach (ParticleSystem part in howl.Object.GetAllBelow<ParticleSystem>(hidden: true))
        {
            part.Burst = 1;
            // With the burst of 1 and a Duration of 1.1, a part starts about eight times in one
            // howl: 1 + 7 × 1.1 = 8.7.
            part.Rate = 7f;
            part.Duration = 1.1f;
        }

        return howl;
    }

    public static EnvHitEff Pumpkin(SceneObject parent) =>
        Pieces(
            "Eff_BeShot_Pumpkin_01",
            parent,
            at => ParticlePresets.Chips(at, Color.FromBytes(238, 120, 22), 2f),
            20,
            at => Juice(at, Color.FromBytes(244, 160, 46)),
            10,
            at => ParticlePresets.Dust(at, Color.FromBytes(222, 132, 60)),
            4
        );

    /// <summary>
    /// Blood drops in another colour. Both start colours have to be replaced, or some drops would
    /// still come out as blood.
    /// </summary>
    private static ParticleSystem Juice(SceneObject at, Color color)
    {
        ParticleSystem drops = ParticlePresets.BloodDrops(at, 0.6f);
        (drops.StartColor, drops.OtherStartColor) = (color, color.Times(0.6f));
        return drops;
    }

    /// <summary>Paint flakes off around the hole, and what is under it is bright on a black car, too.</summary>
    private static ParticleSystem BareMetal(SceneObject at, float size)
    {
        ParticleSystem hole = ParticlePresets.Hole(at, ParticleAtlas.IronHole, size);
        hole.IsLit = true;
        return hole;
    }

    /// <summary>What is thrown up is no brighter than what it falls on.</summary>
    private static ParticleSystem Soft(ParticleSystem hole)
    {
        // Replaces whatever colour the preset gave the hole, so a tint of one's own has to be set
        // after this call.
        hole.StartColor = Color.White.Times(0.54f);
        return hole;
    }

    /// <summary>
    /// The recipe for surfaces that differ only in hole, size and colours, such as tile and
    /// sacking. The dust colour and puff size serve both the cloud and the grit, while the chips
    /// have a colour of their own. The hole must have as many pictures as HoleKinds says.
    /// </summary>
    private static Eff_BulletHitWall Plain(
        string name,
        SceneObject parent,
        int hole,
        float size,
        Color dust,
        float puff,
        Color chips
    ) => Build<Eff_BulletHitWall>(name, parent, (hit, at) =>
        {
            hit.bulletHole = ParticlePresets.Hole(at, hole, size, ParticleAtlas.HoleKinds);
            hit.bulletHole.StartRotation = (-12f, 12f);
            hit.sflash = ParticlePresets.Strike(at, hot.WithAlpha(0.35f), 0.16f);
            hit.smoke = Puffs(Dust(at, dust, puff), 4);
            hit.spawn = ParticlePresets.Chips(at, chips, 0.8f);
            hit.spawn_b = Few(ParticlePresets.Grit(at, dust, puff));
        });

    /// <summary>
    /// Size scales the three systems, with the mist kept at 0.8 of it: a far hit of 2 has spray and
    /// drops of 2 and mist of 1.6. The three numbers at the end are the same for both sizes.
    /// </summary>
    private static T Bleed<T>(string name, SceneObject parent, float size)
        where T : Eff_BeShot_01, new() => BuildOnBody<T>(name, parent, (hit, at) =>
        {
            hit.bloodSplatPlacer = ParticlePresets.BloodSpray(at, size);
            hit.splashyBloodDrops = ParticlePresets.BloodDrops(at, size);
            hit.splash = ParticlePresets.BloodMist(at, 0.8f * size);
            // This and the next two lines override the preset, so they must follow its creation.
            // Life is a range from 0.10 up to BloodLife, which should not fall below that.
            hit.splashyBloodDrops.StartLife = (0.10f, ParticlePresets.BloodLife);
            hit.splashyBloodDrops.StartSpeed = (2f, 6f);
            hit.splashyBloodDrops.Cone = 80f;
            hit.bl01 = 2;
            hit.bl02 = 22;
            hit.bl03 = 3;
        });

    /// <summary>
    /// Takes makers instead of finished systems, because the object they hang on exists only once
    /// BuildOnBody has made it. Each number belongs to the maker before it: firsts goes to wb1
    /// beside WindowBroken1, and so on.
    /// </summary>
    private static Eff_WindowBroken Pieces(
        string name,
        SceneObject parent,
        Func<SceneObject, ParticleSystem> first,
        int firsts,
        Func<SceneObject, ParticleSystem> second,
        int seconds,
        Func<SceneObject, ParticleSystem> third,
        int thirds
    ) => BuildOnBody<Eff_WindowBroken>(name, parent, (hit, at) =>
        {
            hit.WindowBroken1 = first(at);
            hit.WindowBroken2 = second(at);
            hit.WindowBroken3 = third(at);
            hit.wb1 = firsts;
            hit.wb2 = seconds;
            hit.wb3 = thirds;
        });

    /// <summary>A bullet's puff stays smaller than that of a blast.</summary>
    private static ParticleSystem Dust(SceneObject at, Color color, float size)
    {
        ParticleSystem dust = Few(ParticlePresets.Dust(at, color, size));
        // The same whatever size is passed in, so size and end size have to be tuned apart.
        dust.EndSize = 3.4f;
        return dust;
    }

    /// <summary>All bullets share these particles: however many follow one another, the cloud does not grow.</summary>
    private static ParticleSystem Few(ParticleSystem particles)
    {
        // The limit holds for one system, not for the whole hit: smoke and grit may each have 18.
        particles.MaxCount = 18;
        return particles;
    }

    /// <summary>
    /// What is hit before the player's eyes hangs in front of whom he aims at, and each hit has a cloud of its own: those of a fast gun
    /// lie over one another.
    /// </summary>
    private static ParticleSystem Haze(ParticleSystem cloud)
    {
        cloud.StartColor = cloud.StartColor.WithAlpha(0.2f);
        // A second start colour would keep its own alpha and bring back the denser cloud, so it is
        // cleared.
        cloud.OtherStartColor = null;
        cloud.StartLife = (0.2f, 0.35f);
        return cloud;
    }

    /// <summary>For systems that a hit plays instead of counting out their particles.</summary>
    private static ParticleSystem Puffs(ParticleSystem particles, int number)
    {
        particles.Burst = number;
        // So short that the system is done almost at once, and the next hit can play it afresh.
        particles.Duration = 0.05f;
        return particles;
    }

    /// <summary>A hit asks for five; each of them brings some more.</summary>
    private static ParticleSystem Many(ParticleSystem particles, int each)
    {
        // Sets the multiplier and does not add to it: calling this twice leaves only the last
        // number.
        particles.CountMultiplier = each;
        return particles;
    }

    /// <summary>For walls and ground, which stay behind what flies out of them.</summary>
    private static T Build<T>(string name, SceneObject parent, Action<T, SceneObject> fill)
        where T : EnvHitEff, new()
    {
        // The parts are made inside fill, so this has to come before the search for them.
        T hit = BuildOnBody(name, parent, fill);
        List<ParticleSystem> parts = hit.Object.GetAllBelow<ParticleSystem>(hidden: true);
        // Gives the parts the object of the hit itself, by which they can tell the surface they
        // flew out of.
        parts.ForEach(part => part.Struck = hit.Object);
        // The first part that lies on solids, or null when there is none. With two such parts the
        // order of the search would decide.
        hit.Mark = parts.Find(static part => part.IsOnSolids);
        return hit;
    }

    /// <summary>
    /// Makes the named object below the parent, adds the component and lets fill hang the systems
    /// on that same object. Build reads those systems right after this returns, so fill must have
    /// run by then and may not put its work off.
    /// </summary>
    private static T BuildOnBody<T>(string name, SceneObject parent, Action<T, SceneObject> fill)
        where T : EnvHitEff, new()
    {
        var place = new SceneObject(name, parent);
        return place.Add<T>(hit => fill(hit, place));
    }
}
