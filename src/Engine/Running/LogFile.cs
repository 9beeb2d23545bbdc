using System.Globalization;
using System.Text;

namespace SableFen.Engine;

/// <summary>
/// Keeps what this process logs in a file that a player can send, and beside it the file of the run before. Every line is handed
/// to the system at once, so a crash loses none. A file that cannot be written never disturbs the game.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";
    public const string PreviousName = "log-previous.txt";

    private readonly Lock gate = new();
    private readonly long capacity;
    private FileStream? file;

    /// <param name="capacity">Bytes. A full file gives up its older half.</param>
    public LogFile(string folder, int capacity = 1 << 20)
    {
        this.capacity = capacity;
        try
        {
            Directory.CreateDirectory(folder);
            string path = Path.Combine(folder, Name);
            if (File.Exists(path))
            {
                File.Move(path, Path.Combine(folder, PreviousName), overwrite: true);
            }

            file = new FileStream(
                path,
                FileMode.Create,
                FileAccess.ReadWrite,
                FileShare.ReadWrite | FileShare.Delete,
                bufferSize: 0
            );
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"No log file is kept in {folder}: {error.Message}");
        }

        Log.Logged += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    public void Dispose()
    {
        Log.Logged -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    private void WriteCrash(object sender, UnhandledExceptionEventArgs crash) =>
        Write(LogLevel.Error, $"The game has crashed. {crash.ExceptionObject}");

    private void Write(LogLevel level, string text)
    {
        string time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        byte[] line = Encoding.UTF8.GetBytes($"{time} {level}: {text}{Environment.NewLine}");
        ReadOnlySpan<byte> kept = line.AsSpan(0, (int)Math.Min(line.Length, capacity / 2));
        lock (gate)
        {
            try
            {
                if (file != null && file.Length + kept.Length > capacity)
                {
                    DropOlderHalf(file);
                }

                file?.Write(kept);
            }
            catch (IOException)
            {
                // The disk is full or gone; logging that would lead back here.
                file?.Dispose();
                file = null;
            }
        }
    }

    private void DropOlderHalf(FileStream full)
    {
        byte[] newer = new byte[Math.Min(full.Length, capacity / 2)];
        full.Seek(-newer.Length, SeekOrigin.End);
        full.ReadExactly(newer);
        int lineStart = Array.IndexOf(newer, (byte)'\n') + 1;
        full.SetLength(0);
        full.Write(newer.AsSpan(lineStart));
    }
}
