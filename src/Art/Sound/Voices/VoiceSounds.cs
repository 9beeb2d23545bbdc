using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Sound.World;

namespace SableFen.Art.Sound.Voices;

/// <summary>
/// Everything with a throat. Ordinary zombies have several sounds for each event; other kinds have a voice of their own
/// under "Sound/Zombies/(kind)/(event)".
/// </summary>
public static class VoiceSounds
{
    private static readonly Func<Random, Creature, Signal>[] AttackVoices =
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
        .. AttackVoices.Select((voice, i) => new Recipe($"Sound/Zombies/Attack_{i + 1:00}", -23.5, 1, random => voice(random, Creature.Homeless))),
        .. Numbered("Death", 3, -24, 1, Zombies.Death),
        new("Sound/Zombies/Death_Crawling", -25, 2, random => Zombies.IdleRattle(random, Creature.Homeless)),
        new("Sound/Zombies/Appear", -27, 4, Appear(Creature.Homeless)),
        .. Numbered("Hurt", 6, -25, 2, Hurt),
        new("Sound/Zombies/Hurt_Leg", -25, 3, random => Impacts.Flesh(random).Add(Solids.Wood(random, 620, 0.05), 0.004, 0.5)),
        new("Sound/Zombies/FarHowl", -30, 3, Zombies.FarHowl),
        .. Creature.Others.SelectMany(Of),
        new("Sound/Zombies/Dog/Attack", -24, 3, Beasts.DogSnarl),
        new("Sound/Zombies/Dog/Death", -25, 2, random => Beasts.DogYelp(random).Add(Bodies.Fall(random).Normalize(), 0.3, 0.5)),
        new("Sound/Zombies/Dog/Appear", -26, 2, Beasts.DogSnarl),
        new("Sound/Zombies/Dog/Hurt", -25, 3, random => Impacts.Flesh(random).Add(Beasts.DogYelp(random), 0.02, 0.6)),
        new("Sound/Zombies/Bat/Appear", -27, 2, Beasts.BatShriek),
        new("Sound/Zombies/Bat/Attack", -25, 3, Beasts.BatAttack),
        new("Sound/Zombies/Bat/Hurt", -26, 3, Beasts.BatHurt),
        new("Sound/Zombies/Bat/Death", -26, 2, Beasts.BatDeath),
        new("Sound/Zombies/Bat/Wings", -30, 2, random => Beasts.Wings(random, 5)),
        new("Sound/Bosses/TrollHowl", -21, 1, Beasts.GiantRoar),
        new("Sound/Bosses/TrollCharge", -24, 1, Beasts.TrollCharge),
        new("Sound/Bosses/TrollHurt", -22, 2, Beasts.TrollHurt),
        new("Sound/Bosses/ButcherHowl", -22, 1, Beasts.ButcherHowl),
        new("Sound/Bosses/Shriek", -22, 1, Beasts.ShriekerRoar),
        .. Enumerable.Range(1, 6).Select(i => new Recipe($"Sound/Player/Hurt_{i:00}", -24, 1, Player.PlayerHurt)),
        new("Sound/Player/LowHealth", -29, 1, Player.LowHealth),
        new("Sound/Player/Rage", -27, 1, Player.Rage),
    ];

    private static IEnumerable<Recipe> Of(Creature who) =>
        [
            new($"Sound/Zombies/{who.Name}/Attack", -23.5, 3, random => random.Next(3) == 0 ? Zombies.Bite(random, who) : Zombies.Attack(random, who)),
            new($"Sound/Zombies/{who.Name}/Death", -24, 2, random => Zombies.Death(random, who)),
            new($"Sound/Zombies/{who.Name}/Appear", -27, 2, Appear(who)),
            new($"Sound/Zombies/{who.Name}/Hurt", -25, 3, random => Hurt(random, who)),
        ];

    private static IEnumerable<Recipe> Numbered(string what, int count, double loudness, int takes, Func<Random, Creature, Signal> make) =>
        Enumerable.Range(1, count).Select(i => new Recipe($"Sound/Zombies/{what}_{i:00}", loudness, takes, random => make(random, Creature.Homeless)));

    private static Func<Random, Signal> Appear(Creature who) => random => random.Next(2) == 0 ? Zombies.IdleGroan(random, who) : Zombies.IdleMoan(random, who);

    /// <summary>The bullet first, then what the throat has to say about it.</summary>
    private static Signal Hurt(Random random, Creature who) =>
        Impacts.Flesh(random).Add(Zombies.Pain(random, who), random.Between(0.02, 0.05), random.Between(0.25, 0.5));
}
