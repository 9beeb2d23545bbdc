namespace SableFen.Engine.Tests.Storage;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("log-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_new_run_keeps_the_log_of_the_one_before()
    {
        foreach (string run in (string[])["first", "second", "third"])
        {
            using var file = new LogFile(folder);
            Log.Info($"the {run} run");
        }

        Assert.Contains("the third run", Read(LogFile.Name));
        Assert.Contains("the second run", Read(LogFile.PreviousName));
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void A_full_log_gives_up_its_oldest_lines()
    {
        const int Capacity = 4096;
        using var file = new LogFile(folder, Capacity);
        for (int i = 0; i < 500; i++)
        {
            Log.Info($"line {i}.");
            Assert.InRange(new FileInfo(Path.Combine(folder, LogFile.Name)).Length, 1, Capacity);
        }

        Log.Info(new string('x', 3 * Capacity));
        Log.Info("the last line");
        string text = Read(LogFile.Name);
        Assert.InRange(text.Length, 1, Capacity);
        Assert.DoesNotContain("line 1.", text);
        Assert.Contains("the last line", text);
    }

    private string Read(string name)
    {
        using var stream = new FileStream(Path.Combine(folder, name), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return new StreamReader(stream).ReadToEnd();
    }
}
