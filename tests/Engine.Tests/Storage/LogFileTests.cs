/*
 * Writes through the global Log while a LogFile is open on a temporary folder, then reads the
 * files back. The tests cover the hand-over from one run to the next, the size limit and a console
 * that fails. Each test has its own folder, deleted with its contents at the end.
 */
using System.Text;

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
        // The log of the first run is gone: only the current and the previous one stay.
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
            // Checked after each line, so the file may not exceed its limit even for a moment
            // between two lines.
            Assert.InRange(new FileInfo(Path.Combine(folder, LogFile.Name)).Length, 1, Capacity);
        }

        // A single entry of three times the capacity must neither break the limit nor block the
        // line after it.
        Log.Info(new string('x', 3 * Capacity));
        Log.Info("the last line");
        string text = Read(LogFile.Name);
        Assert.InRange(text.Length, 1, Capacity);
        Assert.DoesNotContain("line 1.", text);
        Assert.Contains("the last line", text);
    }

    /// <summary>A closed terminal, or a full disk behind the session's error file.</summary>
    [Fact]
    public void Output_that_cannot_be_written_ends_nothing()
    {
        (TextWriter output, TextWriter errors) = (Console.Out, Console.Error);
        using var file = new LogFile(folder);
        try
        {
            Console.SetOut(new FullDisk());
            Console.SetError(new FullDisk());
            Log.Info("some news");
            Log.Warning("a warning");
        }
        finally
        {
            // The console belongs to the whole process, so later tests would otherwise write to
            // the full disk.
            Console.SetOut(output);
            Console.SetError(errors);
        }

        string text = Read(LogFile.Name);
        Assert.Contains("some news", text);
        Assert.Contains("a warning", text);
    }

    private string Read(string name)
    {
        // The log may still be open for writing here; without sharing for both, opening it a
        // second time can fail.
        using var stream = new FileStream(Path.Combine(folder, name), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return new StreamReader(stream).ReadToEnd();
    }

    private sealed class FullDisk : TextWriter
    {
        public override Encoding Encoding => Encoding.UTF8;

        /// <summary>
        /// The other overloads of TextWriter end in this one, so one override makes all output
        /// fail.
        /// </summary>
        public override void Write(char value) => throw new IOException("No space left on device");
    }
}
