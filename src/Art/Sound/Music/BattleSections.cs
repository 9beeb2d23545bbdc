/*
 * Holds the notes for the sections that Battle.Form puts in order, one string for each part and
 * eight bars in each string. Battle.Score joins these strings end to end, and BattleLayers lays
 * its figures over the same sections, so an edit here is heard in both. Drum bars have sixteen
 * places, and the lengths in a pitched bar add up to four beats, with a length holding until the
 * next one: "D3!:1.5 D3! F3:1" is 1.5 + 1.5 + 1. Each section closes over A with a C sharp, which
 * pulls back towards D and prepares whatever comes next.
 */
namespace SableFen.Art.Sound.Music;

/// <summary>What the battle is made of. All of it stands in or around D minor, so any section can follow any other.</summary>
public static class BattleSections
{
    /// <summary>The chord on E flat, a half step above home, is what makes D minor feel hunted.</summary>
    public static readonly BattleSection Hunted = new()
    {
        Heart = "X.x.....X.x..... | % | % | % | % | % | % | X.x.....X.x.X.x.",
        Bass =
            "D2!:.5 D2 D2 D2! D2 D2 A1! C2 | % | Eb2!:.5 Eb2 Eb2 Eb2! Eb2 Eb2 Bb1! D2 | % | "
            + "D2!:.5 D2 D2 D2! D2 D2 A1! C2 | % | Bb1!:.5 Bb1 Bb1 Bb1! Bb1 Bb1 D2! Bb1 | A1!:.5 A1 A1 A1! A1 A1 C#2! E2",
        Clock =
            "D4!:.5 r A3 r F4 r A3 r | % | Eb4!:.5 r Bb3 r G4 r Bb3 r | % | "
            + "D4!:.5 r A3 r F4 r A3 r | % | D4!:.5 r Bb3 r F4 r Bb3 r | C#4!:.5 r A3 r E4 r A3 G4",
        GreatDrum = "X..x..X...x.X... | X..x..X...x.X.x. | % | % | % | % | % | X..X..X.x.x.xxxx",
        FrameDrum = "....X.......X..o | % | % | % | % | % | % | ....X.o.X.X.XoXo",
        Rattle = "x.o.x.o.x.o.x.oo | % | % | % | % | % | % | %",
        Cellos =
            "D3!:.5 D3 F3 E3! D3 A3 F3! E3 | % | Eb3!:.5 Eb3 G3 F3! Eb3 Bb3 G3! F3 | % | "
            + "D3!:.5 D3 F3 E3! D3 A3 F3! E3 | % | D3!:.5 D3 F3 Eb3! D3 Bb3 F3! D3 | C#3!:.5 C#3 E3 D3! C#3 A3 E3! C#3",
        Violins = "F4 | F4 | Eb4 | Eb4 | F4 | F4 | F4 | G4",
        HighViolas = "D4 | D4 | Bb3 | Bb3 | D4 | D4 | D4 | C#4",
        LowViolas = "A3 | A3 | G3 | G3 | A3 | A3 | A3 | A3",
        Brass = "D3!:.5 r:1 D3!:.5 r:2 | r | Eb3!:.5 r:1 Eb3!:.5 r:2 | r | D3!:.5 r:1 D3!:.5 r:2 | r | Bb2!:2 D3 | C#3!:2 E3",
        Iron =
            "............x... | ................ | ............x... | ................ | "
            + "............x... | ................ | ............x... | X...............",
    };

    /// <summary>The same ground, and the brass has found its theme.</summary>
    public static readonly BattleSection Theme = Hunted with
    {
        Brass = "D3!:3 E3:1 | F3!:3 D3:1 | G3!:3 F3:1 | Eb3 | D3:2 A3! | A3:3 G3:1 | F3!:2 D3 | E3!:2 C#3",
    };

    /// <summary>
    /// The harmony changes every two bars: G minor over B flat, D minor over A, E flat over B flat,
    /// then A with its seventh. Bass, clock, cellos, violins and violas spell out the same chords,
    /// so a chord changed in one string has to be changed in the others, for the same bars. The
    /// brass moves on top in pairs of bars, a long note and a step down, and ends on the C sharp
    /// that leads home. In the last bar the heart and both drums grow denser to announce the next
    /// section.
    /// </summary>
    public static readonly BattleSection Answer = new()
    {
        Heart = "X.x...x.X.x..... | % | % | % | % | % | % | X.x.X.x.X.x.X.x.",
        Bass =
            "Bb1!:.5 Bb1 Bb1 Bb1! Bb1 Bb1 D2! Bb1 | % | A1!:.5 A1 A1 A1! A1 A1 D2! A1 | % | "
            + "Bb1!:.5 Bb1 Bb1 Bb1! Bb1 Bb1 D2! Bb1 | % | A1!:.5 A1 A1 A1! A1 A1 C#2! E2 | %",
        Clock =
            "D4!:.5 r Bb3 r G4 r Bb3 r | % | D4!:.5 r A3 r F4 r A3 r | % | "
            + "Eb4!:.5 r Bb3 r G4 r Bb3 r | % | C#4!:.5 r A3 r E4 r A3 r | C#4!:.5 E4 A3 r E4 r A3 G4",
        GreatDrum = "X..X..X.X..x..x. | % | % | % | % | % | % | X..X..X.XxxxXxxx",
        FrameDrum = "..x.X..x..x.X..o | % | % | % | % | % | % | ..x.X..xX.x.XxXx",
        Rattle = "xoooxoooxoooxooo | % | % | % | % | % | % | %",
        Cellos =
            "D3!:.5 D3 G3 F3! D3 Bb3 G3! F3 | % | D3!:.5 D3 F3 E3! D3 A3 F3! E3 | % | "
            + "Eb3!:.5 Eb3 G3 F3! Eb3 Bb3 G3! F3 | % | C#3!:.5 C#3 E3 D3! C#3 A3 E3! C#3 | %",
        Violins = "G4 | G4 | F4 | F4 | G4 | G4 | E4 | E4",
        HighViolas = "D4 | D4 | D4 | D4 | Eb4 | Eb4 | C#4 | C#4",
        LowViolas = "G3 | G3 | A3 | A3 | G3 | G3 | G3 | G3",
        Brass = "Bb3!:3 A3:1 | G3 | A3!:3 G3:1 | F3 | G3!:3 F3:1 | Eb3:2 G3 | A3!:3 G3:1 | E3:2 C#4!",
        Iron = "......X......... | % | % | % | % | % | % | X.....X.....X...",
    };

    /// <summary>Everybody holds their breath, then it rises.</summary>
    public static readonly BattleSection Calm = new()
    {
        Heart = "X.x............. | % | % | % | X.x.....X.x..... | % | X.x.X.x.X.x.X.x. | %",
        Bass = "D2!:2 D2 | % | % | % | % | % | D2!:1 D2 D2 D2 | A1!:.5 A1 A1 A1 A1! A1 A1! A1",
        Clock = "D4!:1 r A3 r | % | Eb4!:1 r Bb3 r | % | D4!:1 r A3 F4 | % | D4!:.5 r G4 r D4 r Bb3 r | C#4!:.5 E4 A3 E4 C#4 E4 A3 G4",
        GreatDrum =
            "X............... | ................ | X............... | ................ | "
            + "X.......X....... | X...X...X...X... | X.x.X.x.X.x.X.x. | oooooooxxxxxXXXX",
        FrameDrum = "................ | % | % | % | ............X... | ....X.......X... | ..x.X.x...x.X.x. | ................",
        Rattle = "o...o...o...o... | % | % | % | o.o.o.o.o.o.o.o. | % | xoooxoooxoooxooo | ................",
        Cellos = "r | r | r | r | D3:.5 r D3 r D3 r D3 r | % | D3:.5 D3 G3 D3 D3 G3 D3 G3 | C#3!:.5 C#3 E3 D3! C#3 A3 E3! C#3",
        Violins = "F4 | F4 | Eb4 | Eb4 | F4 | F4 | G4 | G4",
        HighViolas = "D4 | D4 | Bb3 | Bb3 | D4 | D4 | D4 | C#4",
        LowViolas = "A3 | A3 | G3 | G3 | A3 | Bb3 | Bb3 | A3",
        Brass = "r | r | r | r | D3 | F3 | G3 | A3:2 C#4!",
        Iron =
            "X............... | ................ | X............... | ................ | "
            + "X............... | ................ | X............... | ................",
    };

    /// <summary>Half as fast and twice as heavy: they come in rows.</summary>
    public static readonly BattleSection March = new()
    {
        Heart = "X.......X....... | X.......X...x.x. | X.......X....... | X.......X...x.x. | % | % | % | X...x...X.x.X.x.",
        Bass = "G1!:1.5 G1:.5 G1:1 D2 | % | D2!:1.5 D2:.5 D2:1 A1 | % | " + "Eb2!:1.5 Eb2:.5 Eb2:1 Bb1 | % | C2!:1.5 C2:.5 C2:1 G1 | A1!:1.5 A1:.5 C#2:1 E2",
        Clock = "r:1 D4! r D4:.5 G4 | % | r:1 D4! r D4:.5 F4 | % | r:1 Eb4! r Eb4:.5 G4 | % | r:1 C4! r Eb4:.5 G4 | r:1 C#4! E4 G4",
        GreatDrum = "X.....x.X....... | X.....x.X...x.xx | X.....x.X....... | X.....x.X...x.xx | % | % | % | X...X...X.x.xxXX",
        FrameDrum = "....X.......X... | ....X.......X.oo | ....X.......X... | ....X.......X.oo | % | % | % | ....X...xoxoXxXx",
        Rattle = "o...x...o...x... | % | % | % | o.o.x...o.o.x... | % | % | %",
        Cellos =
            "G3!:1 r:.5 G3 Bb3!:1 A3 | % | D3!:1 r:.5 D3 F3!:1 E3 | % | " + "Eb3!:1 r:.5 Eb3 G3!:1 F3 | % | C3!:1 r:.5 C3 Eb3!:1 D3 | A3!:1 r:.5 A3 C#4!:1 E3",
        Violins = "G4 | G4 | F4 | F4 | G4 | G4 | G4 | G4",
        HighViolas = "D4 | D4 | D4 | D4 | Eb4 | Eb4 | Eb4 | C#4",
        LowViolas = "Bb3 | Bb3 | A3 | A3 | Bb3 | Bb3 | C4 | A3",
        Brass = "G3!:2 D3 | Bb3!:3 A3:1 | F3!:2 D3 | A3! | G3!:2 Eb3 | Bb3!:3 G3:1 | G3!:2 Eb3 | E3!:2 C#4",
        Iron =
            "X............... | ................ | X............... | ................ | X............... | ................ | X............... | X.......X.......",
    };

    /// <summary>The bass walks down from D to A, four steps at a time, and nobody stops running.</summary>
    public static readonly BattleSection Chase = new()
    {
        Heart = "X...x...X...x... | % | % | % | % | % | % | X...X...X.x.X.x.",
        Bass =
            "D2!:.5 D3 D2 D3 D2! D3 D2 D3 | C2!:.5 C3 C2 C3 C2! C3 C2 C3 | Bb1!:.5 Bb2 Bb1 Bb2 Bb1! Bb2 Bb1 Bb2 | "
            + "A1!:.5 A2 A1 A2 A1! A2 C#2 E2 | D2!:.5 D3 D2 D3 D2! D3 D2 D3 | C2!:.5 C3 C2 C3 C2! C3 C2 C3 | "
            + "Bb1!:.5 Bb2 Bb1 Bb2 Bb1! Bb2 Bb1 Bb2 | A1!:.5 A2 A1 A2 A1! A2 C#2 E2",
        Clock =
            "D4!:.5 F4 A3 F4 D4! F4 A3 F4 | C4!:.5 E4 G3 E4 C4! E4 G3 E4 | D4!:.5 F4 Bb3 F4 D4! F4 Bb3 F4 | "
            + "C#4!:.5 E4 A3 E4 C#4! E4 A3 G4 | D4!:.5 F4 A3 F4 D4! F4 A3 F4 | C4!:.5 E4 G3 E4 C4! E4 G3 E4 | "
            + "D4!:.5 F4 Bb3 F4 D4! F4 Bb3 F4 | C#4!:.5 E4 A3 E4 C#4! E4 A3 G4",
        GreatDrum = "X..xX...X..xX.x. | % | % | X..xX...XxxxXxxx | X..xX...X..xX.x. | % | % | XxxxXxxxXxXxXXXX",
        FrameDrum = "..X...X...X...Xo | % | % | % | % | % | % | ..X...X.X.X.XoXo",
        Rattle = "xoxoxoxoxoxoxoxo | % | % | % | % | % | % | %",
        Cellos =
            "D3!:.25 F3 A3 D4 A3! F3 D3 F3 D3! F3 A3 D4 A3! F3 D3 E3 | C3!:.25 E3 G3 C4 G3! E3 C3 E3 C3! E3 G3 C4 G3! E3 C3 D3 | "
            + "Bb2!:.25 D3 F3 Bb3 F3! D3 Bb2 D3 Bb2! D3 F3 Bb3 F3! D3 Bb2 C3 | "
            + "A2!:.25 C#3 E3 A3 E3! C#3 A2 C#3 A2! C#3 E3 A3 E3! C#3 E3 G3 | "
            + "D3!:.5 D4 A3 D4 F3! D4 A3 D4 | C3!:.5 C4 G3 C4 E3! C4 G3 C4 | Bb2!:.5 Bb3 F3 Bb3 D3! Bb3 F3 Bb3 | "
            + "A2!:.5 A3 E3 A3 C#3! A3 E3 G3",
        Violins = "A4 | G4 | F4 | E4 | A4 | G4 | F4 | E4",
        HighViolas = "F4 | E4 | D4 | C#4 | F4 | E4 | D4 | C#4",
        LowViolas = "D4 | C4 | Bb3 | A3 | D4 | C4 | Bb3 | A3",
        Brass = "r:2 D4!:1 D4:.5 D4 | C4! | r:2 Bb3!:1 Bb3:.5 Bb3 | A3! | r:2 D4!:1 F4:.5 D4 | E4! | r:2 D4!:1 C4:.5 Bb3 | A3!:2 C#4",
        Iron =
            "................ | ....X........... | ................ | ....X.......X... | ................ | ....X........... | ................ | X...X...X...X...",
    };

    /// <summary>Three, three and two over a floor that never moves, while the chords above it press upwards.</summary>
    public static readonly BattleSection Siege = new()
    {
        Heart = "X.....X.....X... | % | % | % | % | % | % | X.....X.....X.x.",
        Bass = "D2!:1.5 D2! D2:1 | % | % | % | % | % | Bb1!:1.5 Bb1! C2:1 | A1!:1.5 A1! C#2:1",
        Clock =
            "A3!:.5 D4 F4 A3! D4 F4 A3! D4 | % | Bb3!:.5 Eb4 G4 Bb3! Eb4 G4 Bb3! Eb4 | % | "
            + "Bb3!:.5 E4 G4 Bb3! E4 G4 Bb3! E4 | % | Bb3!:.5 D4 F4 Bb3! D4 F4 C4! E4 | A3!:.5 C#4 E4 A3! C#4 E4 G4! E4",
        GreatDrum = "X..x..X..x..X.x. | % | % | % | % | % | % | X..X..X..X..XXXX",
        FrameDrum = "...x..o..x..X..o | % | % | % | % | % | % | ...x..X..x..XxXx",
        Rattle = "x.ox.ox.ox.ox.oo | % | % | % | % | % | % | %",
        Cellos =
            "D3!:.5 A3 D3 D3! A3 D3 D3! A3 | % | D3!:.5 Bb3 D3 D3! Bb3 D3 Eb3! Bb3 | % | "
            + "D3!:.5 Bb3 E3 D3! Bb3 E3 D3! G3 | % | Bb2!:.5 F3 Bb3 Bb2! F3 Bb3 C3! G3 | A2!:.5 E3 A3 A2! E3 A3 C#3! G3",
        Violins = "F4 | F4 | G4 | G4 | G4 | G4 | F4 | G4",
        HighViolas = "D4 | D4 | Eb4 | Eb4 | E4 | E4 | D4 | C#4",
        LowViolas = "A3 | A3 | Bb3 | Bb3 | Bb3 | Bb3 | Bb3 | A3",
        Brass = "D3!:1.5 D3! F3:1 | A3! | D3!:1.5 D3! G3:1 | Bb3! | E3!:1.5 E3! G3:1 | Bb3! | F3!:2 Bb3 | A3!:2 C#4",
        Iron = "................ | % | % | X.....X.....X... | ................ | % | % | X.....X.....X...",
    };
}
