/*
 * Builds nine extra pieces that have the same length and the same order of sections as the battle,
 * so that they can run beside it. Each is given as a few Players, whose Figures are written in
 * numbers or drum strokes and span eight bars. Layer lays every Figure over each section of
 * Battle.Form in turn, and puts the results into a copy of Battle.Piece. Changing the order of the
 * battle's sections thus rewrites these pieces too, and their figures can stay as they are.
 */
namespace SableFen.Art.Sound.Music;

/// <summary>
/// What joins <see cref="Battle"/> in a place or at a moment, and runs beside it bar by bar. They are kept in one channel,
/// since each is one colour in a full orchestra.
/// </summary>
public static class BattleLayers
{
    /// <summary>A song from the taverns, whenever it remembers how it went.</summary>
    public static readonly Piece Quay = Layer(
        "Quay",
        -27,
        [
            new(
                "concertina",
                HarbourInstruments.Concertina,
                new Figure("2:1.5 1:.5 2:1 3:1 | 4:2 3:1 2:1 | 2:1.5 1:.5 0:1 1:1 | 2:3 r:1 | 3:1.5 2:.5 3:1 4:1 | 5:2 4:1 3:1 | 2:1 3 2 1 | 0:3 r:1")
            ),
            new("its left hand", HarbourInstruments.Concertina, new Figure("r:1 0:.5 r r:1 0:.5 r | % | % | % | % | % | % | r")),
        ]
    );

    /// <summary>A chorale under the vaults.</summary>
    public static readonly Piece Saltmarket = Layer(
        "Saltmarket",
        -27,
        [
            new("harmonium", HarbourInstruments.Harmonium, new Figure("2:2 1 | 2:2 3 | 4:4 | 3:2 2 | 5:2 4 | 3:4 | 2:2 1 | 2:4")),
            new("its pedals", HarbourInstruments.Harmonium, new Figure("b:4 | b | b | b | b | b | b | b", 1)),
        ]
    );

    /// <summary>
    /// The whistle leaves room: its third bar is all rest, and the first, fourth and seventh begin
    /// with one. The lengths still add up to four beats in each bar, as in the first with 1 + 2.5 +
    /// 0.5.
    /// </summary>
    public static readonly Piece Fen = Layer(
        "Fen",
        -28,
        [new("whistle", HarbourInstruments.Whistle, new Figure("r:1 4:2.5 3:.5 | 4:4 | r:4 | r:2 2:1 3:1 | 5:3 4:1 | 3:4 | r:2 1:.5 2:.5 1:1 | 2:3 r:1", 1))]
    );

    /// <summary>Wheels over joints, and a gang that drives in spikes.</summary>
    public static readonly Piece Railyard = Layer(
        "Railyard",
        -27,
        [
            new(
                "rails",
                HarbourInstruments.Rail,
                new Figure(
                    "0!:.5 3 2 3 0! 3 2 4 | 0!:.5 3 2 3 0! 3 1 2 | % | 0!:.5 3 2 3 5! 4 3 2 | 0!:.5 3 2 3 0! 3 2 4 | % | 0!:.5 3 2 3 0! 3 1 2 | 5!:1 4 3 2"
                )
            ),
            new("wheels", Drums.FrameDrum, new Figure("x.o.x.o.x.o.x.o. | % | % | % | % | % | % | %")),
        ]
    );

    /// <summary>
    /// The run of eight half beats in the first bar comes back in the third and fifth. In the
    /// seventh, rests take every other place, and the eighth is silent before the figure starts
    /// again over the next section.
    /// </summary>
    public static readonly Piece Hospital = Layer(
        "Hospital",
        -29,
        [
            new(
                "music box",
                HarbourInstruments.MusicBox,
                new Figure(
                    "5:.5 4 3 4 5 4 3 2 | 3:1 r:.5 4 5:1 r | 5:.5 4 3 4 5 4 3 2 | 1:1 r:3 | 5:.5 4 3 4 5 4 3 2 | 3:.5 4 5 r 5:1 r | 4:.5 r 3 r 2 r 1 r | r",
                    1
                )
            ),
        ]
    );

    /// <summary>
    /// The first tier moves between 1 and 4 while the third keeps to 0 and 1 beneath it. The gates
    /// are written on a grid of sixteen strokes to a bar: they fall on the first beat in bars two
    /// and seven, and on the second beat in bars four to six.
    /// </summary>
    public static readonly Piece Prison = Layer(
        "Prison",
        -26,
        [
            new("first tier", HarbourInstruments.Choir, new Figure("2:4 | 3 | 2:2 1 | 2:4 | 4 | 3 | 2:2 3 | 2:4", -1)) { Players = 3 },
            new("third tier", HarbourInstruments.Choir, new Figure("0:4 | 1 | 0 | 0 | 1 | 1 | 0 | 0", -1)) { Players = 3 },
            new(
                "gates",
                Drums.Iron,
                new Figure("................ | X............... | ................ | ....X........... | % | % | X............... | ................")
            ),
        ]
    );

    /// <summary>Somebody has come who is heavier than the street.</summary>
    public static readonly Piece Boss = Layer(
        "Boss",
        -24,
        [
            new(
                "trombones",
                Instruments.Brass,
                new Figure("b!:1.5 b!:.5 r:1 b!:1 | b!:4 | b!:1.5 b!:.5 r:1 b!:1 | b!:2 b! | b!:1.5 b!:.5 r:1 b!:1 | b!:4 | b!:1 b! b! b! | b!:4", 1)
            )
            {
                // Overrides the single player that Player assumes. Layer hands the number on to
                // the Part, while the level here stays at its default of 1.
                Players = 3,
            },
            new("choir", HarbourInstruments.Choir, new Figure("2:4 | 2 | 1 | 1 | 2 | 2 | 3 | 2")) { Players = 2, Level = 0.6 },
            new(
                "great drum",
                Drums.GreatDrum,
                new Figure(
                    "X.......X..X.... | X.......x....... | % | X...X...X...X... | X.......X..X.... | X.......x....... | X...X...X...X... | X.X.X.X.XXXXXXXX"
                )
            )
            {
                Level = 1.4,
            },
        ]
    );

    /// <summary>The bell tells the quarter that it is now or never.</summary>
    public static readonly Piece LastWave = Layer(
        "LastWave",
        -26,
        [
            new("tocsin", HarbourInstruments.Tocsin, new Figure("3!:1 2 3! 2 | % | % | % | % | % | % | 4!:.5 3 4! 3 4! 3 4! 3")),
            new(
                "high strings",
                Instruments.ShortString,
                new Figure("3!:.25 3 3 3 3! 3 3 3 4! 4 4 4 4! 4 4 4 | % | % | % | 4!:.25 4 4 4 4! 4 4 4 5! 5 5 5 5! 5 5 5 | % | % | %")
            )
            {
                Players = 2,
                Level = 0.8,
            },
        ]
    );

    /// <summary>No harmony, only blood: eight bars that fit everywhere.</summary>
    public static readonly Piece Rage = Layer(
        "Rage",
        -24,
        [
            new("heart", Drums.Heart, new Figure("X.x.X.x.X.x.X.x. | % | % | % | % | % | % | %")) { Level = 1.1 },
            new("frame drums", Drums.FrameDrum, new Figure("XoxXoxXoXoxXoxXo | % | % | XoxXoxXoXXxXXxXX | XoxXoxXoXoxXoxXo | % | % | XXXXXXXXXXXXXXXX"))
            {
                Players = 2,
            },
            new("great drum", Drums.GreatDrum, new Figure("X.....X.....X... | % | % | % | % | % | % | X...X...X.X.XXXX")) { Level = 1.2 },
        ]
    );

    /// <summary>
    /// Has to stay below the layers it lists, since static fields are initialised from top to
    /// bottom and a layer declared later would still be null here. A new layer must be added by
    /// hand.
    /// </summary>
    public static readonly Piece[] All = [Quay, Saltmarket, Fen, Railyard, Hospital, Prison, Boss, LastWave, Rage];

    /// <summary>
    /// Starts from a copy of Battle.Piece, so whatever is not set here, such as the number of bars
    /// and SectionBars, stays equal to the battle's; that is what keeps the two in step. The path
    /// is put below the battle's own, as in "Sound/Music/Battle/Quay". Each figure of eight bars is
    /// laid over the sixteen sections and joined with bar lines as in Battle.Score, which again
    /// gives 128 bars.
    /// </summary>
    private static Piece Layer(string name, double loudness, Player[] players) =>
        Battle.Piece with
        {
            Path = $"{Battle.Piece.Path}/{name}",
            Loudness = loudness,
            IsBackground = true,
            Parts =
            [
                .. players.Select(player => new Part(player.Name, name, player.Instrument, string.Join(" | ", Battle.Form.Select(player.Figure.Over)))
                {
                    // Level and Players come from the Player, while Hall is the same for the whole
                    // layer. Whatever else a Part can be given keeps its default.
                    Level = player.Level,
                    Players = player.Players,
                    Hall = 0.35,
                }),
            ],
        };

    /// <summary>
    /// A Part before its score is known: it carries a Figure, since the notes can only be written
    /// out once Layer has the sections to lay it over.
    /// </summary>
    private sealed record Player(string Name, Instrument Instrument, Figure Figure)
    {
        /// <summary>
        /// One unless the layer says otherwise; the choirs and trombones, among others, ask for two
        /// or three.
        /// </summary>
        public int Players { get; init; } = 1;

        /// <summary>
        /// Passed to the Part unchanged. The values set above range from 0.6 for the choir to 1.4
        /// for the great drum, both in Boss.
        /// </summary>
        public double Level { get; init; } = 1;
    }
}
