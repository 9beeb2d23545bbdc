namespace SableFen.Engine;

/// <summary>A file that other threads and games may read meanwhile: it appears whole or not at all.</summary>
internal static class CacheFile
{
    public static void Write(string path, params byte[][] parts)
    {
        string temporary = $"{path}.{Guid.NewGuid():N}";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (FileStream stream = File.Create(temporary))
            {
                foreach (byte[] part in parts)
                {
                    stream.Write(part);
                }
            }

            File.Move(temporary, path, overwrite: true);
        }
        finally
        {
            File.Delete(temporary); // Still there when the disk is full.
        }
    }
}
