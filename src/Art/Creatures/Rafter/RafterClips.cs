using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>How the rafter moves, seen from his ceiling: up is towards the floor, and his jaw opens by leaning back.</summary>
public static class RafterClips
{
    public static readonly CreatureClips All = new("rafter-clips", Rafters.Rig.Skeleton, Idle, Crawl, Strike, Hit, Burn, Death);

    [ClipFolder("Zombies/Animation/Rafter/")]
    public static Clip? Find(string name) => All.Find(name);

    private static LimbedMotion Begin(string name, float seconds, bool loops = false)
    {
        var m = new LimbedMotion(Rafters.Rig, name, seconds, loops);
        m.At(0f).Cling(m);
        return m;
    }

    /// <summary>He hangs by his feet, down into the player's view, still but for a head that ticks from side to side.</summary>
    private static LimbedMotion Idle()
    {
        var m = new LimbedMotion(Rafters.Rig, "Idle", 2.2f, loops: true);
        m.At(0f).Hang(m);
        m.At(0.5f).Set(m.Head, -12f, 0f, 4f).Set(m.HipsRotation, -53f, 0f, 3f);
        m.At(0.6f, KeyEasing.Out).Set(m.Head, -14f, 8f, 38f).Set(m.Mouth, -22f);
        m.At(1.3f).Set(m.Head, -14f, 8f, 42f).Set(m.HipsRotation, -47f, 0f, -3f).Set(m.Mouth, -6f).Set(m.Hand(Side.Left), 0.52f, 1.42f, 0.38f);
        m.At(1.4f, KeyEasing.Out).Set(m.Head, -8f, -8f, -26f);
        return m;
    }

    /// <summary>A lizard's trot: diagonal pairs, with the spine swinging between them and the head held on the player.</summary>
    private static LimbedMotion Crawl()
    {
        const float Cycle = 0.54f;
        LimbedMotion m = Begin("Crawl", Cycle, loops: true);
        m.Speed = 2.4f;
        m.Stride(m.Hand(Side.Left), 0f, 0.5f, 0.24f);
        m.Stride(m.Foot(Side.Right), 0.08f, 0.5f, 0.16f);
        m.Stride(m.Hand(Side.Right), 0.5f, 0.5f, 0.24f);
        m.Stride(m.Foot(Side.Left), 0.58f, 0.5f, 0.16f);
        for (int step = 0; step < 2; step++)
        {
            float s = 1 - step * 2;
            m.At(Cycle * step / 2)
                .Set(m.Hips, 0.04f * s, -0.02f)
                .Set(m.HipsRotation, 0f, -14f * s, 5f * s)
                .Set(m.Chest, 0f, 28f * s, -10f * s)
                .Set(m.Head, -14f, 0f, 9f * s);
            m.At(Cycle * (step / 2f + 0.25f)).Set(m.Hips, 0f, 0.03f).Set(m.Mouth, -8f - 10f * step);
        }

        return m;
    }

    /// <summary>He swings back from his feet, arms wide, and rakes with both claws.</summary>
    private static LimbedMotion Strike()
    {
        var m = new LimbedMotion(Rafters.Rig, "Strike", 1.3f) { HitTime = 0.65f };
        m.At(0f).Hang(m);
        m.At(0.48f).Set(m.Hips, z: -0.08f).Set(m.HipsRotation, -68f).Set(m.Mouth, -38f).Both(m.Hands, 1f, 1f, -0.35f).Set(m.Pitch, 20f);
        m.At(0.65f, KeyEasing.In).Set(m.Hips, y: 0.38f, z: 0.50f).Set(m.HipsRotation, -38f).Both(m.Hands, 0.24f, 1.45f, 1.10f).Set(m.Pitch, -30f);
        m.At(0.80f, KeyEasing.Out).Both(m.Hands, 0.10f, 1.75f, 0.55f).Set(m.Pitch, -80f).Set(m.Mouth, -12f);
        m.At(1.27f, KeyEasing.InOut).Hang(m);
        return m;
    }

    /// <summary>One hand loses its hold. It begins and ends halfway between crawling and hanging, since either may come before.</summary>
    private static LimbedMotion Hit()
    {
        var m = new LimbedMotion(Rafters.Rig, "Hit", 0.5f);
        m.At(0f).Cling(m).Set(m.Hips, y: 0.12f).Set(m.HipsRotation, -22f);
        m.At(0.12f, KeyEasing.Out)
            .Set(m.Hips, 0.05f, 0.10f, -0.10f)
            .Set(m.Chest, -18f, 10f, 20f)
            .Set(m.Head, 10f, 24f, -30f)
            .Set(m.Mouth, -34f)
            .Set(m.Hand(Side.Left), 0.66f, 0.62f, 0.30f);
        m.At(0.48f, KeyEasing.InOut).Cling(m).Set(m.Hips, y: 0.12f).Set(m.HipsRotation, -22f);
        return m;
    }

    private static LimbedMotion Burn()
    {
        LimbedMotion m = Begin("Burn", 1.1f);
        for (int beat = 0; beat < 5; beat++)
        {
            float s = beat % 2 * 2 - 1;
            m.At(0.12f + beat * 0.17f)
                .Set(m.Chest, -14f, 26f * s, 18f * s)
                .Set(m.Head, -20f, -26f * s, 30f * s)
                .Set(m.Mouth, -36f)
                .Set(m.Hand(Side.Left), 0.40f, 0.36f + 0.30f * s, 0.20f)
                .Set(m.Hand(Side.Right), 0.40f, 0.36f - 0.30f * s, 0.20f);
        }

        m.At(1.08f).Cling(m);
        return m;
    }

    /// <summary>He lets go and curls up; the fall is the ragdoll's.</summary>
    private static LimbedMotion Death()
    {
        LimbedMotion m = Begin("Death", 0.8f);
        m.At(0.5f, KeyEasing.Out)
            .Set(m.Hips, y: 0.30f)
            .Set(m.HipsRotation, -40f)
            .Set(m.Head, -50f, 0f, 30f)
            .Set(m.Mouth, -36f)
            .Both(m.Hands, 0.24f, 0.70f, 0.20f)
            .Both(m.Feet, 0.24f, 0.20f, -0.80f);
        return m;
    }

    private static CurveKeyframe Hang(this CurveKeyframe key, LimbedMotion m) =>
        key.Cling(m)
            .Set(m.Hips, 0f, 0.26f, 0.12f)
            .Set(m.HipsRotation, -50f)
            .Set(m.Head, -12f)
            .Set(m.Pitch, -50f)
            .Both(m.Hands, 0.46f, 1.52f, 0.30f)
            .Both(m.Feet, 0.39f, 0.09f, -0.80f);

    private static CurveKeyframe Cling(this CurveKeyframe key, LimbedMotion m) =>
        key.Set(m.Hips, 0f, 0f, 0f)
            .Set(m.HipsRotation, 0f, 0f, 0f)
            .Set(m.Chest, 0f, 0f, 0f)
            .Set(m.Head, -22f, 0f, 0f)
            .Set(m.Mouth, -8f)
            .Set(m.Pitch, 0f, 0f)
            .Both(m.Hands, 0.40f, 0.06f, 0.16f)
            .Both(m.Feet, 0.39f, 0.09f, -0.98f);
}
