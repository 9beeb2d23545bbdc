/*
 * Reads the options after --mix, records a battle for each gun and prints its figures, returning
 * true only when no figure is beyond its limit. Run settles guns, battle and folder and hands them
 * to Measure, which starts a server in this process, points each run's network settings at it and
 * works through the guns in parallel. Each MixRun is judged by a MixFigures, whose faults are
 * added up across threads. With a folder given, Write saves what was heard.
 */
using SableFen.Art.Sound.Synthesis;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Net;
using SableFen.Game.Tests.Battle.Mix;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks.Mix;

/// <summary>Measures what the player hears: one automatic battle for each gun, its result, and the map after it.</summary>
internal static class MixBench
{
    private const int DefaultBattle = 1102,
        BattlesAtOnce = 3;

    private const string Usage = """
        --mix [GUN,GUN...] [--battle ID|endless|first] [--wav FOLDER]   guns by the name of their animations, as in M1911; all when none is named
                                                                        battles 2001 and 2002 are matches between players, fought with MP5,M3S90
                                                                        the first battle is a new player's, with M1911
        --sounds FOLDER [PART]                                    writes every sound whose path holds PART
        """;

    /// <summary>Whether everything was within its limits.</summary>
    public static bool Run(ReadOnlySpan<string> options)
    {
        string[] guns = [.. Guns.All.Select(gun => gun.Name)];
        int battle = DefaultBattle;
        string? folder = null;
        // Each case cuts what it has read off the front, until nothing is left. "MP5 --wav out"
        // takes one word, then two. A later option overrides an earlier one.
        while (options.Length > 0)
        {
            switch (options)
            {
                // A number that cannot be parsed leaves 0 in battle, but the words "endless" and
                // "first" set it again below, and anything else ends in the usage text.
                case ["--battle", var number, ..] when int.TryParse(number, out battle):
                    options = options[2..];
                    break;
                case ["--battle", "endless", ..]:
                    battle = StraightToBattle.Endless;
                    options = options[2..];
                    break;
                // This replaces the guns too, so names given before it are lost, while names given
                // after it still count.
                case ["--battle", "first", ..]:
                    (battle, guns) = (MixRun.FirstBattle, ["M1911"]);
                    options = options[2..];
                    break;
                case ["--wav", var path, ..]:
                    folder = path;
                    options = options[2..];
                    break;
                // One unknown name rejects the whole list. "--help" is no gun either and so
                // reaches the usage text.
                case [var names, ..] when names.Split(',').All(name => Guns.Find(name) != null):
                    guns = names.Split(',');
                    options = options[1..];
                    break;
                default:
                    Console.WriteLine($"{Usage}\nGuns: {string.Join(", ", guns)}");
                    return false;
            }
        }

        return Measure(guns, battle, folder);
    }

    private static bool Measure(string[] guns, int battle, string? folder)
    {
        // Taken before the console is silenced, because Console.Out is the null writer from then
        // on. This writer is synchronized, so lines from parallel battles do not mix.
        TextWriter output = Console.Out;
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        Log.Logged += (level, text) =>
        {
            if (level == LogLevel.Error)
            {
                output.WriteLine(text);
            }
        };
        using var server = new GameServer(new ServerSettings(), waits: true);
        NetworkSettings network = server.FillIn(NetworkSettings.FromEnvironment());
        server.BeginServing();
        output.WriteLine(MixFigures.Header);
        int faults = 0;
        int atOnce = battle == StraightToBattle.Endless ? 1 : BattlesAtOnce; // Five minutes of sound take 3 GB.
        // Rows appear in the order in which battles finish, not in that of the guns. The faults
        // need Interlocked because several threads add to them.
        Parallel.ForEach(guns, new ParallelOptions { MaxDegreeOfParallelism = atOnce }, gun =>
        {
            var run = new MixRun(gun, battle, _ => NetworkInfos.Use(network));
            var figures = new MixFigures(run);
            Interlocked.Add(ref faults, figures.Faults);
            output.WriteLine(figures);
            // The gun's name begins the file names and is no folder: M1911 gives M1911.txt,
            // M1911.wav and one more WAV for each stem.
            if (folder != null)
            {
                Write(run.Recording, Path.Combine(folder, gun));
            }
        });
        output.WriteLine(faults == 0 ? "All within limits." : $"! {faults} beyond their limits: {MixFigures.Limits}");
        return faults == 0;
    }

    /// <summary>The mix, and beside it each kind of sound, as WAV files whose names begin like this, and a list of all that began.</summary>
    private static void Write(MixRecording heard, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // One line for each sound, separated by tabs, with its frame turned into seconds: frame 90
        // becomes 1.50.
        File.WriteAllLines(
            path + ".txt",
            heard.Sounds.Select(sound =>
                FormattableString.Invariant(
                    $"{sound.Frame / 60.0:0.00}\t{sound.Path}\t{sound.Form.Take}\t{sound.Form.Speed:0.000}"
                )
            )
        );
        Signal[] mix = heard.Mix(..);
        WavFile.Write(path + ".wav", mix[0].ToSamples(mix[1]), channels: 2);
        // A slash in a stem's name would point into another folder, so it becomes a hyphen.
        foreach (string stem in heard.Stems)
        {
            WavFile.Write($"{path}-{stem.Replace('/', '-')}.wav", heard.Stem(stem, ..)[0].ToSamples(), channels: 1);
        }
    }
}
