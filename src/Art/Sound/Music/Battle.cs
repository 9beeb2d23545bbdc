/*
 * Lays the battle out as sixteen sections of eight bars and writes out the scores of twelve parts
 * for it. Form fixes the order of the sections, and Score walks through it once for each part,
 * taking that part's string from each section. Since the parts share one Form, they change section
 * at the same bar. BattleLayers builds on both Form and Piece, so a change to the order here
 * reaches the layers that join in as well.
 */
namespace SableFen.Art.Sound.Music;

/// <summary>
/// The battle, in four layers that the game adds as danger grows: pulse, drums, strings, brass. Each stands alone. It takes four
/// minutes to come round.
/// </summary>
public static class Battle
{
    /// <summary>
    /// Has to stay above Piece: static fields are initialised from top to bottom, and Piece reads
    /// both the length and the sections of this array. A section may stand here more than once,
    /// even twice in a row like March. When the piece comes round, Hunted follows the last Siege.
    /// </summary>
    internal static readonly BattleSection[] Form =
    [
        BattleSections.Hunted,
        BattleSections.Theme,
        BattleSections.Answer,
        BattleSections.Calm,
        BattleSections.March,
        BattleSections.March,
        BattleSections.Siege,
        BattleSections.Answer,
        BattleSections.Chase,
        BattleSections.Theme,
        BattleSections.Calm,
        BattleSections.Siege,
        BattleSections.Chase,
        BattleSections.Hunted,
        BattleSections.March,
        BattleSections.Siege,
    ];

    /// <summary>
    /// The second string of a part names the layer it belongs to: three parts share the pulse,
    /// three the drums, four the strings and two the brass. The length follows from Form, 8 * 16 =
    /// 128 bars, so adding a section makes the piece longer without another change here.
    /// </summary>
    public static readonly Piece Piece = new(
        "Sound/Music/Battle",
        128,
        8 * Form.Length,
        -22,
        [
            new("heart", "pulse", Drums.Heart, Score(section => section.Heart)) { Level = 0.90, Hall = 0.05 },
            new("bass", "pulse", Instruments.Bass, Score(section => section.Bass))
            {
                Level = 0.60,
                Hall = 0.04,
                IsHarmony = true,
            },
            new("clock", "pulse", Instruments.Muted, Score(section => section.Clock))
            {
                Level = 0.70,
                Place = 0.25,
                Hall = 0.15,
            },
            new("great drum", "drums", Drums.GreatDrum, Score(section => section.GreatDrum))
            {
                Level = 1.25,
                Place = -0.1,
                Hall = 0.22,
            },
            new("frame drum", "drums", Drums.FrameDrum, Score(section => section.FrameDrum))
            {
                Level = 0.85,
                Place = 0.3,
                Hall = 0.25,
            },
            new("rattle", "drums", Drums.Rattle, Score(section => section.Rattle))
            {
                Level = 0.42,
                Place = -0.4,
                Hall = 0.12,
                IsBright = true,
            },
            new("short cellos", "strings", Instruments.ShortString, Score(section => section.Cellos))
            {
                Level = 0.46,
                Place = -0.2,
                Players = 3,
                Hall = 0.22,
            },
            new("violins", "strings", Instruments.TenseString, Score(section => section.Violins))
            {
                Level = 0.20,
                Place = 0.2,
                Players = 3,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("violas 1", "strings", Instruments.TenseString, Score(section => section.HighViolas))
            {
                Level = 0.20,
                Players = 2,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("violas 2", "strings", Instruments.TenseString, Score(section => section.LowViolas))
            {
                Level = 0.21,
                Place = -0.2,
                Players = 2,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("brass", "brass", Instruments.Brass, Score(section => section.Brass))
            {
                Level = 0.42,
                Place = 0.1,
                Players = 3,
                Hall = 0.35,
            },
            new("iron", "brass", Drums.Iron, Score(section => section.Iron))
            {
                Level = 0.34,
                Place = 0.5,
                Hall = 0.45,
            },
        ]
    )
    {
        // The same eight bars that are multiplied by Form.Length above. Another section length
        // would have to be changed in both places and in the strings of the sections.
        SectionBars = 8,
    };

    /// <summary>
    /// Joins one part's string from each section with a bar line, which makes 16 * 8 = 128 bars.
    /// The strings must therefore hold eight bars each, with no bar line at either end; one bar too
    /// few would let this part run ahead of the others from there on.
    /// </summary>
    private static string Score(Func<BattleSection, string> of) => string.Join(" | ", Form.Select(of));
}
