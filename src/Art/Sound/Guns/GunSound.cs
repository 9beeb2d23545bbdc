using SableFen.Art.Sound.Synthesis;

namespace SableFen.Art.Sound.Guns;

/// <summary>One sound of a gun: a <see cref="Recipe"/> that does not know yet whose it is.</summary>
/// <param name="What">Its part of the resource path: "Shoot", "Reload", "ShootStart", "ShootEnd".</param>
public sealed record GunSound(string What, double Loudness, int Takes, Func<Random, Signal> Make)
{
    private const int ShotTakes = 4;

    /// <summary>Whether the gun sounds without a pause for as long as it fires.</summary>
    public bool IsHeld { get; init; }

    /// <inheritdoc cref="Recipe.IsInFront"/>
    public bool IsInFront { get; init; }

    /// <param name="after">Adds to the bang what else belongs to each shot.</param>
    public static GunSound Shoot(Shot shot, Func<Signal, Random, Signal>? after = null) =>
        Shoot(shot.Loudness, random => after == null ? Gunshot.Fire(shot, random) : after(Gunshot.Fire(shot, random), random));

    public static GunSound Shoot(double loudness, Func<Random, Signal> make) => new("Shoot", loudness, ShotTakes, make) { IsInFront = true };

    /// <summary>
    /// A whole reload. Steps begin at shares of the time that the hands need for it. The hands are free 0.2 s before its end,
    /// which silences what still sounds.
    /// </summary>
    public static GunSound Reload(float seconds, params (double Share, double Level, Func<Random, Signal> Step)[] steps) => new("Reload", -28, 1, random =>
        {
            var result = new Signal(seconds);
            foreach (var (share, level, step) in steps)
            {
                result.Add(Handling.Cloth(random, 0.22), Math.Max(0, (share * seconds) - 0.16), 0.06);
                result.Add(step(random).Normalize(), share * seconds, random.Vary(level, 0.1));
            }

            return result;
        });

    public Recipe Of(string gun) => new($"Sound/GunSounds/Guns_{gun}_{What}_0001", Loudness, Takes, Make) { Loops = IsHeld, IsInFront = IsInFront };
}
