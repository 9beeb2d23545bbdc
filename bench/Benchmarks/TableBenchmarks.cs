/*
 * Times the parsing of two tab-separated tables, each by RecordFormat and by a hand-written Sep
 * loop, and the loading of all tables through ConfigManager. Read fetches the two texts once
 * before the timing, so those four benchmarks measure parsing without file access, while AllTables
 * does its loading inside the measured call. Each benchmark returns a count, which keeps its work
 * from being optimised away and lets the two readers of a table be compared.
 */
using BenchmarkDotNet.Attributes;
using nietras.SeparatedValues;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Benchmarks;

/// <summary>Reading the game's largest tables into typed rows: the game's own reader against Sep.</summary>
[MemoryDiagnoser]
public class TableBenchmarks
{
    private string waves = "",
        texts = "";

    [GlobalSetup]
    public void Read()
    {
        using var run = new Run();
        waves = Resources.Text("Config/Regions/ConfigMissionRegion_5.13")!;
        texts = Resources.Text("Config/ConfigResourceString")!;
    }

    [Benchmark]
    public int Waves() => RecordFormat<ConfigMissionRecord>.Instance.Read(waves, "").Count;

    [Benchmark]
    public int WavesBySep()
    {
        var rows = new List<ConfigMissionRecord>();
        // Sep takes the first line as a header unless told otherwise, so that line does not become
        // a row.
        using var reader = Sep.New('\t').Reader(Plain).FromText(waves);
        foreach (var row in reader)
        {
            // Cells are bound by position, not by header name: a column inserted into the table
            // shifts all those after it. Parse throws on a cell that does not fit its type, such
            // as 256 in a byte column.
            rows.Add(
                new ConfigMissionRecord
                {
                    ID = row[0].Parse<ushort>(),
                    Mission = row[1].Parse<int>(),
                    Wave = row[2].Parse<byte>(),
                    Alert = row[3].Parse<byte>(),
                    IDZombie = row[4].Parse<ushort>(),
                    Number = row[5].Parse<byte>(),
                    Position = row[6].Parse<byte>(),
                    Speed = row[7].Parse<float>(),
                    timeWaitingSpawn = row[8].Parse<float>(),
                    maxZombies = row[9].Parse<byte>(),
                    timeDelay = row[10].Parse<float>(),
                    strAction = row[11].ToString(),
                    spawnImmediately = row[12].Parse<byte>(),
                    highlightColor = row[13].ToString(),
                    baseScore = row[14].Parse<int>(),
                    bonusForAR = row[15].Parse<byte>(),
                }
            );
        }

        return rows.Count;
    }

    [Benchmark]
    public int Texts() => RecordFormat<ResourceStringConfig>.Instance.Read(texts, "").Count;

    [Benchmark]
    public int TextsBySep()
    {
        var rows = new List<ResourceStringConfig>();
        using var reader = Sep.New('\t').Reader(Plain).FromText(texts);
        foreach (var row in reader)
        {
            // Each language is turned into a string of its own, though only the count is returned;
            // without that Sep would be spared most of the work of filling a row.
            rows.Add(
                new ResourceStringConfig
                {
                    id = row[0].Parse<int>(),
                    English = row[1].ToString(),
                    German = row[2].ToString(),
                    Russian = row[3].ToString(),
                    French = row[4].ToString(),
                    Italian = row[5].ToString(),
                    Japanese = row[6].ToString(),
                    TChinese = row[7].ToString(),
                    SChinese = row[8].ToString(),
                    Spanish = row[9].ToString(),
                    Thai = row[10].ToString(),
                    Korean = row[11].ToString(),
                    Vietnamese = row[12].ToString(),
                    Portuguese = row[13].ToString(),
                    Turkish = row[14].ToString(),
                    Indonesia = row[15].ToString(),
                }
            );
        }

        return rows.Count;
    }

    /// <summary>Every table of the game, from its file to its typed and indexed rows.</summary>
    [Benchmark]
    public int AllTables()
    {
        // Made anew in each call, so setting it up and disposing of it are part of the measured
        // time.
        using var run = new Run();
        // Tables whose first file is absent are passed over. Count calls the accessor of each one
        // left, and that call is the work being measured.
        return TableSource
            .All.Values.Where(table => Resources.Has(table.Files.First().Path))
            .Count(table => table.Accessor.GetValue(ConfigManager.instance) != null);
    }

    /// <summary>
    /// Quotation marks count as ordinary characters, so a lone one in a text cannot swallow the
    /// tabs and line ends after it.
    /// </summary>
    private static SepReaderOptions Plain(SepReaderOptions options) => options with { DisableQuotesParsing = true };
}
