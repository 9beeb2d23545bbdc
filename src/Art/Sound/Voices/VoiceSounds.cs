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
        .. AttackVoices.Select((voice, i) => new Recipe($"Sound/Zombies/Attack_{i + 1:00}", -23.5, 1, random => voice(random, Throat.Drifter))),
        .. Numbered("Death", 3, -24, 1, Zombies.Death),
        new("Sound/Zombies/Death_Crawling", -25, 2, random => Zombies.IdleRattle(random, Throat.Drifter)),
        new("Sound/Zombies/Appear", -27, 8, Appear(Throat.Drifter)),
        .. Numbered("Hurt", 6, -25, 2, Hurt),
        new("Sound/Zombies/Hurt_Leg", -25, 3, random => Impacts.Flesh(random).Add(Solids.Wood(random, 620, 0.05), 0.004, 0.5)),
        new("Sound/Zombies/FarHowl", -30, 3, Zombies.FarHowl),
        .. Enumerable.Range(0, Player.HurtVoices).Select(cry => new Recipe($"Sound/Player/Hurt_{cry + 1:00}", -24, 1, Player.Hurt(cry))),
        new("Sound/Player/LowHealth", -29, 1, Player.LowHealth),
        new("Sound/Player/Rage", -27, 1, Player.Rage),
    ];

    /// <summary>The four events of a human voice, spoken by this throat.</summary>
    public static IEnumerable<Recipe> Of(Throat who) =>
        [
            new($"Sound/Zombies/{who.Name}/Attack", -23.5, 3, (random, take) => take == 1 ? Zombies.Bite(random, who) : Zombies.Attack(random, who)),
            new($"Sound/Zombies/{who.Name}/Death", -24, 2, random => Zombies.Death(random, who)),
            new($"Sound/Zombies/{who.Name}/Appear", -27, 4, Appear(who)),
            new($"Sound/Zombies/{who.Name}/Hurt", -25, 3, random => Hurt(random, who)),
        ];

    public static Signal InTunnel(Signal voice, double level) => voice.Add(Reverb.Tunnel.Reverberate(voice.Copy()).Left, 0, level);

    private static IEnumerable<Recipe> Numbered(string what, int count, double loudness, int takes, Func<Random, Throat, Signal> make) =>
        Enumerable.Range(1, count).Select(i => new Recipe($"Sound/Zombies/{what}_{i:00}", loudness, takes, random => make(random, Throat.Drifter)));

    private static Func<Random, int, Signal> Appear(Throat who) =>
        (random, take) =>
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
