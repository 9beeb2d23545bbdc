namespace SableFen.Art.Sound.Music;

/// <summary>
/// The battle, in four layers that the game adds as danger grows: pulse, drums, strings, brass. Each stands alone.
/// Five times eight bars: A, A, B, calm and rise, A.
/// The chord on E flat, a half step above home, is what makes D minor feel hunted.
/// </summary>
public static class Battle
{
    private const string BassD = "D2!:.5 D2 D2 D2! D2 D2 A1! C2";
    private const string BassEb = "Eb2!:.5 Eb2 Eb2 Eb2! Eb2 Eb2 Bb1! D2";
    private const string BassBb = "Bb1!:.5 Bb1 Bb1 Bb1! Bb1 Bb1 D2! Bb1";
    private const string BassA = "A1!:.5 A1 A1 A1! A1 A1 C#2! E2";
    private const string BassADark = "A1!:.5 A1 A1 A1! A1 A1 D2! A1";

    private const string RunD = "D3!:.5 D3 F3 E3! D3 A3 F3! E3";
    private const string RunEb = "Eb3!:.5 Eb3 G3 F3! Eb3 Bb3 G3! F3";
    private const string RunBb = "D3!:.5 D3 F3 Eb3! D3 Bb3 F3! D3";
    private const string RunA = "C#3!:.5 C#3 E3 D3! C#3 A3 E3! C#3";
    private const string RunG = "D3!:.5 D3 G3 F3! D3 Bb3 G3! F3";

    private const string Theme = "D3!:3 E3:1 | F3!:3 D3:1 | G3!:3 F3:1 | Eb3 | D3:2 A3! | A3:3 G3:1 | F3!:2 D3 | E3!:2 C#3";
    private const string Answer = "Bb3!:3 A3:1 | G3 | A3!:3 G3:1 | F3 | G3!:3 F3:1 | Eb3:2 G3 | A3!:3 G3:1 | E3:2 C#4!";
    private const string Stabs = "D3!:.5 r:1 D3!:.5 r:2 | r | Eb3!:.5 r:1 Eb3!:.5 r:2 | r | D3!:.5 r:1 D3!:.5 r:2 | r | Bb2!:2 D3 | C#3!:2 E3";

    private static readonly string Bass = Form(
        first: Bars(BassD, "%", BassEb, "%", BassD, "%", BassBb, BassA),
        middle: Bars(BassBb, "%", BassADark, "%", BassBb, "%", BassA, "%"),
        calm: "D2! | - | D2! | - | D2!:2 D2 | D2!:2 D2 | D2!:1 D2 D2 D2 | A1!:.5 A1 A1 A1 A1! A1 A1! A1"
    );

    private static readonly string Runs = Form(
        first: Bars(RunD, "%", RunEb, "%", RunD, "%", RunBb, RunA),
        middle: Bars(RunG, "%", RunD, "%", RunEb, "%", RunA, "%"),
        calm: "r | r | r | r | D3:.5 r D3 r D3 r D3 r | % | D3:.5 D3 G3 D3 D3 G3 D3 G3 | " + RunA
    );

    private static readonly string High = Form(
        first: "F4 | F4 | Eb4 | Eb4 | F4 | F4 | F4 | G4",
        middle: "G4 | G4 | F4 | F4 | G4 | G4 | E4 | E4",
        calm: "F4 | F4 | Eb4 | Eb4 | F4 | F4 | G4 | G4"
    );

    private static readonly string Middle = Form(
        first: "D4 | D4 | Bb3 | Bb3 | D4 | D4 | D4 | C#4",
        middle: "D4 | D4 | D4 | D4 | Eb4 | Eb4 | C#4 | C#4",
        calm: "D4 | D4 | Bb3 | Bb3 | D4 | D4 | D4 | C#4"
    );

    private static readonly string Low = Form(
        first: "A3 | A3 | G3 | G3 | A3 | A3 | A3 | A3",
        middle: "G3 | G3 | A3 | A3 | G3 | G3 | G3 | G3",
        calm: "A3 | A3 | G3 | G3 | A3 | Bb3 | Bb3 | A3"
    );

    private static readonly string Brass = Bars(Stabs, Theme, Answer, "r | r | r | r | D3 | F3 | G3 | A3:2 C#4!", Theme);

    private static readonly string Heart = Form(
        first: "X.x.....X.x..... | % | % | % | % | % | % | X.x.....X.x.X.x.",
        middle: "X.x...x.X.x..... | % | % | % | % | % | % | X.x.X.x.X.x.X.x.",
        calm: "X.x............. | % | % | % | X.x.....X.x..... | % | X.x.X.x.X.x.X.x. | %"
    );

    private static readonly string GreatDrum = Form(
        first: "X..x..X...x.X... | X..x..X...x.X.x. | % | % | % | % | % | X..X..X.x.x.xxxx",
        middle: "X..X..X.X..x..x. | % | % | % | % | % | % | X..X..X.XxxxXxxx",
        calm: "X............... | ................ | X............... | ................ | "
            + "X.......X....... | X...X...X...X... | X.x.X.x.X.x.X.x. | oooooooxxxxxXXXX"
    );

    private static readonly string FrameDrum = Form(
        first: "....X.......X..o | % | % | % | % | % | % | ....X.o.X.X.XoXo",
        middle: "..x.X..x..x.X..o | % | % | % | % | % | % | ..x.X..xX.x.XxXx",
        calm: "................ | % | % | % | ............X... | ....X.......X... | ..x.X.x...x.X.x. | ................"
    );

    private static readonly string Rattle = Form(
        first: "x.o.x.o.x.o.x.oo | % | % | % | % | % | % | %",
        middle: "xoooxoooxoooxooo | % | % | % | % | % | % | %",
        calm: "o...o...o...o... | % | % | % | o.o.o.o.o.o.o.o. | % | xoooxoooxoooxooo | ................"
    );

    private static readonly string Iron = Form(
        first: "............x... | ................ | ............x... | ................ | "
            + "............x... | ................ | ............x... | X...............",
        middle: "......X......... | % | % | % | % | % | % | X.....X.....X...",
        calm: "X............... | ................ | X............... | ................ | "
            + "X............... | ................ | X............... | ................"
    );

    public static readonly Piece Piece = new(
        "Sound/Music/Battle",
        128,
        40,
        -22,
        [
            new("heart", "pulse", Drums.Heart, Heart) { Level = 0.90, Hall = 0.05 },
            new("bass", "pulse", Instruments.Bass, Bass)
            {
                Level = 0.60,
                Hall = 0.04,
                IsHarmony = true,
            },
            new("great drum", "drums", Drums.GreatDrum, GreatDrum)
            {
                Level = 1.25,
                Place = -0.1,
                Hall = 0.22,
            },
            new("frame drum", "drums", Drums.FrameDrum, FrameDrum)
            {
                Level = 0.85,
                Place = 0.3,
                Hall = 0.25,
            },
            new("rattle", "drums", Drums.Rattle, Rattle)
            {
                Level = 0.42,
                Place = -0.4,
                Hall = 0.12,
            },
            new("short cellos", "strings", Instruments.ShortString, Runs)
            {
                Level = 0.46,
                Place = -0.2,
                Players = 3,
                Hall = 0.22,
            },
            new("violins", "strings", Instruments.TenseString, High)
            {
                Level = 0.20,
                Place = 0.2,
                Players = 3,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("violas 1", "strings", Instruments.TenseString, Middle)
            {
                Level = 0.20,
                Players = 2,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("violas 2", "strings", Instruments.TenseString, Low)
            {
                Level = 0.21,
                Place = -0.2,
                Players = 2,
                Hall = 0.35,
                IsHarmony = true,
            },
            new("brass", "brass", Instruments.Brass, Brass)
            {
                Level = 0.42,
                Place = 0.1,
                Players = 3,
                Hall = 0.35,
            },
            new("iron", "brass", Drums.Iron, Iron)
            {
                Level = 0.34,
                Place = 0.5,
                Hall = 0.45,
            },
        ]
    );

    private static string Form(string first, string middle, string calm) => Bars(first, first, middle, calm, first);

    private static string Bars(params string[] bars) => string.Join(" | ", bars);
}
