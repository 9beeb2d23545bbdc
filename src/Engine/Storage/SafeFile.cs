using System.Security.Cryptography;

namespace SableFen.Engine;

/// <summary>
/// A file that is never half-written: the new content goes to a file of its own, is flushed to disk and only then takes
/// the old one's place, which stays beside it as the previous copy. Writing happens on a thread of its own.
/// </summary>
internal sealed class SafeFile(string path)
{
    private const int ReadAttempts = 3;
    private const int MillisecondsBetweenAttempts = 50;
    private const int HeaderSize = 8 + SHA256.HashSizeInBytes;

    /// <summary>Tells people what the file is. Only the hash behind it is checked.</summary>
    private static readonly byte[] mark = "SFEN\u0001\0\0\0"u8.ToArray();

    private readonly string previous = path + ".previous";
    private readonly string fresh = path + ".new";
    private readonly List<string> damaged = [];
    private readonly Lock gate = new();
    private byte[]? pending;
    private Task? writing;
    private bool locked;

    /// <summary>The last writing did not reach the disk.</summary>
    public bool Failed { get; private set; }

    public LoadOutcome Outcome { get; private set; }

    /// <summary>
    /// The content of the file, or of its previous copy when the file is damaged; else none. Changes nothing on disk.
    /// </summary>
    public T? Load<T>(Func<byte[], T> read)
        where T : class
    {
        foreach (string candidate in (string[])[path, previous])
        {
            byte[]? bytes;
            try
            {
                bytes = ReadPatiently(candidate);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Log.Error($"{candidate} cannot be read now: {fault.Message}");
                Outcome = LoadOutcome.Unreadable;
                return null;
            }

            if (bytes == null)
            {
                continue;
            }

            try
            {
                T content = read(Open(bytes));
                if (candidate == previous)
                {
                    Log.Warning(
                        $"{path} could not be used; the previous copy of {File.GetLastWriteTime(previous):u} was read instead."
                    );
                    Outcome = LoadOutcome.PreviousCopy;
                }

                return content;
            }
            catch (Exception fault) when (fault is IOException or InvalidDataException or FormatException)
            {
                Log.Error($"{candidate} is damaged: {fault.Message}");
                Outcome = LoadOutcome.Damaged;
                damaged.Add(candidate);
            }
        }

        return null;
    }

    /// <summary>Moves the damaged copies aside, so that writing may begin. Nothing changes for a file that may be sound.</summary>
    public void AcceptLoss()
    {
        if (Outcome is LoadOutcome.PreviousCopy or LoadOutcome.Damaged)
        {
            damaged.ForEach(Quarantine);
            Outcome = LoadOutcome.Loaded;
        }
    }

    /// <summary>Has the content written soon. Of several that wait, only the last is written.</summary>
    public void Write(byte[] content)
    {
        lock (gate)
        {
            pending = content;
            writing ??= Task.Run(WritePending);
        }
    }

    /// <summary>Removes the file with all its copies, the oldest first: one that stayed would be read in its place.</summary>
    public void Delete()
    {
        Finish();
        try
        {
            var folder = new DirectoryInfo(Path.GetDirectoryName(path)!);
            FileInfo[] copies = folder.Exists ? folder.GetFiles(Path.GetFileName(path) + "*") : [];
            foreach (FileInfo copy in copies.OrderByDescending(copy => copy.Name.Length))
            {
                copy.Delete();
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be deleted: {fault.Message}");
        }
    }

    /// <summary>Waits until all is written. False when the last content did not reach the disk.</summary>
    public bool Finish()
    {
        Written().Wait();
        return !Failed;
    }

    /// <summary>Ends when nothing is left to write.</summary>
    public Task Written()
    {
        lock (gate)
        {
            return writing ?? Task.CompletedTask;
        }
    }

    private void WritePending()
    {
        while (true)
        {
            byte[] content;
            lock (gate)
            {
                if (pending == null)
                {
                    writing = null;
                    return;
                }

                content = pending;
                pending = null;
            }

            try
            {
                Replace(content);
                Failed = false;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Failed = true;
                Log.Error($"{path} could not be written: {fault.Message}");
            }
        }
    }

    private void Replace(byte[] content)
    {
        if (locked)
        {
            throw new IOException("what it holds could be neither read nor kept aside");
        }

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            stream.Write(mark);
            stream.Write(SHA256.HashData(content));
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
        {
            File.Replace(fresh, path, previous, ignoreMetadataErrors: true);
        }
        else
        {
            File.Move(fresh, path);
        }
    }

    /// <summary>None when there is no such file. Virus scanners and backups hold files for a moment.</summary>
    private static byte[]? ReadPatiently(string file)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                return File.ReadAllBytes(file);
            }
            catch (Exception absent) when (absent is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (IOException) when (attempt < ReadAttempts)
            {
                Thread.Sleep(MillisecondsBetweenAttempts);
            }
        }
    }

    private static byte[] Open(byte[] file)
    {
        if (file.Length < HeaderSize)
        {
            throw new InvalidDataException("it is cut off");
        }

        byte[] content = file[HeaderSize..];
        return file.AsSpan(mark.Length, SHA256.HashSizeInBytes).SequenceEqual(SHA256.HashData(content))
            ? content
            : throw new InvalidDataException("its content is damaged");
    }

    /// <summary>What this game cannot read it must not write over either.</summary>
    private void Quarantine(string candidate)
    {
        string aside = $"{candidate}.damaged";
        for (int n = 2; File.Exists(aside); n++)
        {
            aside = $"{candidate}.damaged{n}";
        }

        try
        {
            File.Move(candidate, aside);
            Log.Warning($"{candidate} is kept as {aside}.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            locked = true;
            Log.Error($"{candidate} cannot be kept aside ({fault.Message}), so nothing will be saved.");
        }
    }
}
