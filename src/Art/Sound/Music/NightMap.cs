namespace SableFen.Art.Sound.Music;

/// <summary>
/// The map at night. Each phrase ends early, and over the low strings, who hold on, the bells speak into the gap. The harmony keeps
/// turning towards D minor and is turned away: to B flat in bar 6, to a moment of warm F major in bar 9. It arrives only in
/// bar 16, and then the floor stays while the chord above it frays. The second half looks back to warmer days, in F, and the
/// lone viola remembers a tune; from bar 29 on the night has it again.
/// </summary>
public static class NightMap
{
    private const string Top =
        "D4 | E4 | D4 | D4:2 r | D4:2 C#4 | D4 | D4 | C#4:2 r | "
        + "C4 | C4 | D4 | D4:2 r | D4 | D4 | D4:2 C#4 | D4:2 r | r | r | r | C#4 | "
        + "C4 | C4 | D4 | D4:2 r | D4 | E4 | F4 | F4:2 r | D4 | Eb4 | D4 | C#4:2 r | D4 | D4 | D4:2 C#4 | D4:2 r | D4 | E4 | C#4 | C#4";

    private const string Upper =
        "F3 | F3 | F3 | E3:2 r | E3 | D3 | Eb3 | E3:2 r | F3 | E3 | F3 | F3:2 r | F3 | G3 | G3 | F3:2 r | r | E3 | Eb3 | E3 | "
        + "F3 | E3 | F3 | F3:2 r | G3 | G3 | A3 | A3:2 r | F3 | G3 | F3 | E3:2 r | F3 | G3 | E3 | F3:2 r | F3 | G3 | E3 | G3";

    private const string Lower =
        "A2 | A2 | A2 | G2 | G2 | F2 | G2 | G2 | A2 | G2 | G2 | A2 | A2 | Bb2 | A2 | A2 | r | A2 | Bb2 | A2 | "
        + "A2 | G2 | A2 | Bb2 | Bb2 | G2 | C3 | D3 | Bb2 | Bb2 | A2 | A2 | A2 | Bb2 | A2 | A2 | Bb2 | Bb2 | A2 | A2";

    private const string Floor =
        "D2 | D2 | Bb1 | Bb1 | A1 | Bb1 | Bb1 | A1 | A1 | C2 | Bb1 | A1 | Bb1 | E2 | A1 | D2 | - | - | - | - | "
        + "F2 | E2 | D2 | Bb1 | Bb1 | C2 | F2 | D2 | Bb1 | Eb2 | A1 | A1 | D2 | Bb1 | A1 | D2 | Bb1 | E2 | A1 | A1";

    private const string Lonely =
        "r | r | r | r | r | r | r | r | "
        + "A4:3 G4:1 | - | F4:2 D4 | r:2 A4 | A4:3 F4:1 | G4:2 E4 | - | F4:2 r | r | r | r | r | "
        + "r | r:3 G4:1 | A4:3 F4:1 | D4:2 r | r:2 G4:1 A4 | C5:3 G4:1 | A4:2 C5 | D5:3 r:1 | r:1 D5 C5 Bb4 | G4:3 Bb4:1 | A4:2 F4 | E4:2 r | r | r:2 D5:1 Bb4 | A4:2 E4 | D4:2 r | r | r:2 G4 | E4:3 r:1 | r";

    private const string Bells =
        "r | r:2.5 A4:1.5 | r | r:2 D4:1.5 A4:.5 | r | r | r:3 D5:1 | r:2 A4:1 E4 | r | r:2.5 G4:1.5 | r | r:2 D5:.5 A4:1.5 | r | r | "
        + "r | r:2 D4 | r:1.5 A4:1 D4:1.5 | r:2 E4 | r:2 Eb4 | r:3 A4:1 | "
        + "r:2 C5:1 A4 | r | r | r:2.5 F4:1.5 | r | r | r:3 C5:1 | r:2 A4 | r | r:2.5 Eb4:1.5 | r | r:2 E4:1 A4 | r:1 A4 D5:2 | r | r | r:2.5 D5:.5 A4:1 | r | r:2 Bb4 | r | r:3 A4:1";

    private const string Horn =
        "r | r | r | r | r | r | r | r | r | r | r | r | r | r | r | r | r:1 D2:3 | r | D2:3 r:1 | r | "
        + "r | r | r | r:1 D2:3 | r | r | r | r | r | r | r | r | r | r | r | r:1 D2:3 | r | r | r | r";

    private const string Waves =
        "C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | "
        + "C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | - | C4 | -";

    public static readonly Piece Piece = new(
        "Sound/Music/NightMap",
        60,
        40,
        -17,
        [
            new("violas", "night", Instruments.WarmString, Top)
            {
                Level = 0.34,
                Place = 0.25,
                Players = 3,
                Hall = 0.45,
                IsHarmony = true,
            },
            new("cellos 1", "night", Instruments.WarmString, Upper)
            {
                Level = 0.42,
                Place = -0.2,
                Players = 3,
                Hall = 0.40,
                IsHarmony = true,
            },
            new("cellos 2", "night", Instruments.WarmString, Lower)
            {
                Level = 0.46,
                Place = 0.1,
                Players = 3,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("basses", "night", Instruments.WarmString, Floor)
            {
                Level = 0.55,
                Players = 2,
                Hall = 0.25,
                IsHarmony = true,
            },
            new("lone viola", "night", Instruments.WarmString, Lonely)
            {
                Level = 0.30,
                Place = 0.35,
                Hall = 0.8,
            },
            new("bells", "night", Instruments.HarbourBell, Bells)
            {
                Level = 1.5,
                Place = -0.45,
                Hall = 0.6,
            },
            new("fog horn", "night", Instruments.FogHorn, Horn)
            {
                Level = 0.16,
                Place = 0.6,
                Hall = 1.2,
            },
            new("sea", "night", Instruments.Sea, Waves)
            {
                Level = 0.30,
                Players = 2,
                Hall = 0.1,
            },
        ]
    )
    {
        SectionBars = 10,
    };
}
