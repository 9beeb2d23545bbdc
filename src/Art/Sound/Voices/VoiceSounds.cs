using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>
/// The common voices of the dead, several for each event, and the player's. A kind with a voice of its own has it under
/// "Sound/Zombies/(kind)/(event)".
/// </summary>
public static class VoiceSounds
{
    private static readonly Func<Random, Throat, Signal>[] AttackVoices =
    [
        Zombies.Attack,
        Zombies.Bite,
        Zombies.Attack,
        Zombies.Attack,
        Zombies.Bite,
        Zombies.Attack,
        Zombies.IdleRattle,
    ];

    public static readonly Recipe[] Recipes =
    [
        .. AttackVoices.Select(
            (voice, i) => Spoken($"Attack_{i + 1:00}", Throats.Drifters, -18, 1, (random, who, _) => voice(random, who)) with { IsInFront = true }
        ),
        .. Numbered("Death", 3, -21, 2, Zombies.Death).Select(cry => cry with { IsInFront = true }),
        Spoken("Death_Crawling", Throats.Drifters, -23, 1, (random, who, _) => Zombies.IdleRattle(random, who)) with
        {
            IsInFront = true,
        },
        Spoken("Appear", Throats.Drifters, -22, 5, Appear),
        .. Numbered("Hurt", 6, -22, 3, Hurt),
        Spoken("Cry", Throats.Drifters, -22, 3, (random, who, _) => Zombies.Pain(random, who)),
        Spoken("Hurt_Leg", Throats.Drifters, -22, 2, (random, who, _) => Hurt(random, who).Add(Solids.Wood(random, 620, 0.05), 0.004, 0.5)),
        new("Sound/Zombies/FarHowl", -30, 3, Zombies.FarHowl),
        .. Enumerable.Range(0, Player.HurtVoices).Select(cry => new Recipe($"Sound/Player/Hurt_{cry + 1:00}", -21.1, 1, Player.Hurt(cry))),
        new("Sound/Player/LowHealth", -23, 1, Player.LowHealth) { IsInFront = true },
        new("Sound/Player/Rage", -27, 1, Player.Rage),
    ];

    /// <summary>All that a human voice has to say, spoken by this throat.</summary>
    public static IEnumerable<Recipe> Of(Throat who) => Of(who.Name, who);

    /// <summary>The same, with attacks that are heard between the shots at him.</summary>
    public static IEnumerable<Recipe> OfBoss(Throat who) => Of(who.Name, -15, who);

    /// <param name="kind">All of whose bodies speak with one of these throats.</param>
    public static IEnumerable<Recipe> Of(string kind, params Throat[] throats) => Of(kind, -18, throats);

    private static IEnumerable<Recipe> Of(string kind, double attack, params Throat[] throats) =>
        [
            Spoken($"{kind}/Attack", throats, attack, 3, (random, who, take) => take == 1 ? Zombies.Bite(random, who) : Zombies.Attack(random, who)) with
            {
                IsInFront = true,
            },
            Spoken($"{kind}/Death", throats, -21, 3, (random, who, _) => Zombies.Death(random, who)) with
            {
                IsInFront = true,
            },
            Spoken($"{kind}/Appear", throats, -22, 4, Appear),
            Spoken($"{kind}/Hurt", throats, -22, 6 / throats.Length, (random, who, _) => Hurt(random, who)),
            Spoken($"{kind}/Cry", throats, -22, 2, (random, who, _) => Zombies.Pain(random, who)),
        ];

    private static IEnumerable<Recipe> Numbered(string what, int count, double loudness, int takes, Func<Random, Throat, Signal> make) =>
        Enumerable.Range(1, count).Select(i => Spoken($"{what}_{i:00}", Throats.Drifters, loudness, takes, (random, who, _) => make(random, who)));

    /// <param name="takes">Of each throat.</param>
    /// <param name="make">Is told which of them it makes, from 1.</param>
    private static Recipe Spoken(string what, Throat[] throats, double loudness, int takes, Func<Random, Throat, int, Signal> make) =>
        new($"Sound/Zombies/{what}", loudness, takes * throats.Length, (random, take) =>
            make(random, throats[(take - 1) % throats.Length], ((take - 1) / throats.Length) + 1)
        )
        {
            Speakers = throats.Length,
        };

    private static Signal Appear(Random random, Throat who, int take) =>
        (take % 4) switch
        {
            0 => Zombies.IdleRattle(random, who),
            2 => Zombies.IdleMoan(random, who),
            _ => Zombies.IdleGroan(random, who),
        };

    /// <summary>The bullet first, then what the throat has to say about it.</summary>
    private static Signal Hurt(Random random, Throat who) =>
        Impacts.Flesh(random).Add(Zombies.Pain(random, who), random.Between(0.02, 0.05), random.Between(0.25, 0.5));
}
