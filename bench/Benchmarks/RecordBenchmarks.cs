/*
 * Holds two sets of BenchmarkDotNet measurements. RecordBenchmarks encodes the same guns in both
 * formats during setup, then times writing and reading each. SavingBenchmarks starts an engine run
 * on a temporary folder and times saving the profile of a VSystem placed in it.
 */
using BenchmarkDotNet.Attributes;
using MessagePack;
using MessagePack.Resolvers;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Protocol;

namespace SableFen.Benchmarks;

/// <summary>Round trip of a well-filled arsenal: the tagged record of saves and server against MessagePack.</summary>
[MemoryDiagnoser]
public class RecordBenchmarks
{
    private const int Guns = 40;

    /// <summary>
    /// The contractless resolver needs no attributes on InfoGun and writes member names as keys.
    /// </summary>
    private static readonly MessagePackSerializerOptions plain = ContractlessStandardResolver.Options;

    private readonly List<InfoGun> arsenal = [];
    private byte[] tagged = [],
        packed = [];

    [GlobalSetup]
    public void Fill()
    {
        for (int i = 0; i < Guns; i++)
        {
            // The remainders vary the levels from gun to gun: gun 7 gets 1, 1, 3, 2, 5, 1.
            arsenal.Add(new InfoGun { gun_id = i, part_levels = [1, i % 6, 3, 2, 5, i % 3] });
        }

        // The reading benchmarks need both arrays filled. Each read returns the sum of the ids, 0
        // to 39, which makes 780.
        tagged = WriteTagged();
        packed = WriteMessagePack();
        if (ReadTagged() != ReadMessagePack())
        {
            throw new InvalidOperationException("Both must hold the same.");
        }
    }

    /// <summary>
    /// Results are returned so that the work cannot be optimized away.
    /// </summary>
    [Benchmark(Baseline = true)]
    public byte[] WriteTagged()
    {
        var record = new FBEncode(1024);
        for (int i = 0; i < arsenal.Count; i++)
        {
            record.addBinary(i, arsenal[i].ToBinary());
        }

        return record.toByteArray();
    }

    [Benchmark]
    public byte[] WriteMessagePack() => MessagePackSerializer.Serialize(arsenal, plain);

    [Benchmark]
    public int ReadTagged()
    {
        var record = new FBDecode();
        record.decode(tagged);
        int sum = 0;
        // Uses the list index as the key, just as WriteTagged did.
        for (int i = 0; i < Guns; i++)
        {
            var gun = new InfoGun();
            gun.LoadFromBinary(record.getBinary(i));
            sum += gun.gun_id;
        }

        return sum;
    }

    [Benchmark]
    public int ReadMessagePack() => MessagePackSerializer.Deserialize<List<InfoGun>>(packed, plain).Sum(gun => gun.gun_id);
}

/// <summary>Saving the whole profile, as the main thread pays for it.</summary>
[MemoryDiagnoser]
public class SavingBenchmarks
{
    private Run run = null!;
    private VSystem game = null!;

    [GlobalSetup]
    public void Begin()
    {
        // The run comes first, as the scene object is made within it.
        run = new Run(new RunSettings { DataFolder = Directory.CreateTempSubdirectory("profile").FullName });
        game = new SceneObject("System").Add<VSystem>();
    }

    [GlobalCleanup]
    public void End()
    {
        run.Dispose();
        Directory.Delete(run.Settings.DataFolder!, true);
    }

    [Benchmark]
    public void SaveProfile()
    {
        // Changes the profile, so no save repeats the one before.
        game.userData.payMoney++;
        game.SaveGameLocal(true);
    }
}
