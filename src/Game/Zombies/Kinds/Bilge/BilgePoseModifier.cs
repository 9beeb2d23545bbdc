/*
 * Animates the water, throat and mouth of the bilge from the progress of his throwing clip. While
 * enabled it is registered with the armature, and each Modify works out the throw share, sets the
 * values of the BilgeWater, lets that follow the pose, and then writes the glow and starts the
 * sound. Fill and isRetching carry over from one call to the next.
 */
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>How full he is, and what one sees of it: before he spits his throat fills, and the water in him begins to glow.</summary>
public sealed class BilgePoseModifier : Component, IPoseModifier
{
    /// <summary>Shares of the throwing clip: the throat begins to fill, is full, and is empty again.</summary>
    private const float Rises = 0.12f,
        Full = 0.56f,
        Empty = 0.66f;

    private const float Mouthful = 0.3f,
        Refill = 0.14f;

    private static readonly Color water = new(0.95f, 0.42f, 0.06f);

    public ZombieBase zombie = null!;
    public SkinnedRenderer Skin = null!,
        Sack = null!;

    private readonly BilgeWater body = new();
    private Material? own;
    private bool isRetching;

    public void Modify(SkeletonPose pose)
    {
        float share = ThrowShare();
        bool isFilling = share > 0f && share < Empty;
        // Share 0.34 gives (0.34 - 0.12) / 0.44 = 0.5 on the way up, and 0.61 gives 0.05 / 0.1 =
        // 0.5 on the way down.
        body.Throat =
            share <= 0f ? 0f
            : share < Full ? Math.Clamp((share - Rises) / (Full - Rises), 0f, 1f)
            : Math.Clamp((Empty - share) / (Empty - Full), 0f, 1f);
        // Drains 0.3 * 6 = 1.8 a second but not below 0.4; refilling from there at 0.14 a second
        // takes about 4.3 seconds.
        body.Fill =
            isFilling && share > Full
                ? MathF.Max(body.Fill - Clock.Delta * Mouthful * 6f, 1f - Mouthful * 2f)
                : MathF.Min(1f, body.Fill + Refill * Clock.Delta);
        body.Mouth = share is > Full - 0.06f and < 0.8f
            ? 34f
            : 7f + 5f * MathF.Sin(Clock.Time * 1.7f + zombie.uuid) + 10f * body.Throat;
        body.Follow(pose, Clock.Delta);
        float glow = 0.05f + 0.02f * MathF.Sin(Clock.Time * 2.3f + zombie.uuid) + 0.5f * body.Throat * body.Throat;
        own!.Set("flash", water.WithAlpha(glow));
        // Only the step from not filling to filling sounds, so he retches once a throw.
        if (isFilling && !isRetching)
        {
            SoundManager.instance.PlayFrom(zombie, "Sound/Zombies/Bilge/Retch");
        }

        isRetching = isFilling;
    }

    protected override void Created()
    {
        Bilges.Wear(Skin, Sack, body.Skin);
        own = Sack.Material;
        zombie.OnZombieInit += () =>
        {
            Bilges.DressNext(Object, Skin, Sack);
            // Modify writes the glow into own, so the sack must wear that material again after
            // DressNext.
            Sack.Material = own;
        };
    }

    protected override void Enabled() => Object.Get<Armature>()!.Add(this);

    protected override void Disabled() => Object.Get<Armature>()?.Remove(this);

    /// <summary>
    /// A state time of zero counts as no throw, which also keeps the division sound.
    /// </summary>
    private float ThrowShare() =>
        zombie.stateManager?.currentState == ZombieState.Throw && zombie.animManager is { curStateTime: > 0f } playing
            ? playing.curDeltaTime / playing.curStateTime
            : 0f;
}
