/*
 * Puts a bullet hole at a random spot on a circle, plays a shot with it and fades it out just
 * before its object goes back to the pool. An object with autoShow set shows no hole itself: once
 * enabled it waits, then asks the effect pool for one around its own place. The template starts
 * transparent, so nothing is seen until ShowMe runs.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Marks;

/// <summary>A bullet hole in the screen, with its shot. It fades before it goes.</summary>
public sealed class HoleBulletEff : Component
{
    public const string Path = "Prefab/UI/HoleBulletEff";

    private const string Shot = "Sound/GunSounds/Guns_AK47_Shoot_0001";

    public Sprite hole1 = null!;

    /// <summary>Shoots by itself at its own place once it is shown.</summary>
    public bool autoShow;
    public float delay,
        alive = 1f,
        radius;

    /// <summary>Shows this hole somewhere on a circle round a place, for so many seconds.</summary>
    public void ShowMe(Vector3 pos, float r, float destroyTime)
    {
        (float sin, float cos) = MathF.SinCos(Rng.OfLooks.Value() * MathF.Tau);
        Object.LocalPosition = new Vector3(pos.X + r * sin, pos.Y + r * cos, pos.Z - 2.3f);
        SoundManager.instance.PlayAudio2D(Shot);
        EffectPoolManager.instance.DeSpawnEffByTime(Object, destroyTime);
        // Undoes the last fade, which left the hole at 0.
        hole1.Alpha = 1f;
        hole1.TakeNaturalSize();
        Object.LocalAngles = new Vector3(0f, 0f, Rng.OfLooks.Range(0, 361));
        foreach (Tween tween in Object.GetAllBelow<Tween>(hidden: true))
        {
            // Ends the fade at the moment of despawning: with a destroyTime of 1 second and a fade
            // of 0.4, it starts after 0.6.
            tween.Delay = destroyTime - tween.Duration;
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }

    public void ShowMeAuto(Vector3 pos, float r, float destroyTime) =>
        EffectPoolManager.instance.ShowHoldBullet(pos, r, destroyTime, 0f);

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("HoleBulletEff");
        root.Add<HoleBulletEff>(hole =>
        {
            hole.hole1 = root.Add<Sprite>(sprite => sprite.Show(MarkSprites.Atlas, "hole"));
            hole.hole1.Alpha = 0f;
        });
        TweenAlpha fade = Tween.Of<TweenAlpha>(root);
        fade.From = 1f;
        fade.To = 0f;
        fade.Duration = 0.4f;
        return root;
    }

    protected override void Enabled()
    {
        if (autoShow)
        {
            // Runs at each enabling, with delay, radius and alive as they are set by then.
            StartRoutine(AutoShowMe(delay));
        }
    }

    private IEnumerator<Wait> AutoShowMe(float time)
    {
        yield return Wait.Seconds(time);
        ShowMeAuto(Object.LocalPosition, radius, alive);
    }
}
