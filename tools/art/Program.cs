/*
 * Steps a game from its first start to the loading state, collects the prefetch jobs there, runs
 * them with a temporary folder as recipe cache, and zips that folder's files. The cache's folder
 * and build are set before the run begins. The archive's comment repeats the build id.
 */
using System.IO.Compression;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;

// Writes the art.zip that lies beside a published program: all that BattlePrefetch.AllSoFar lists.
if (args is not [string file])
{
    Console.Error.WriteLine("Usage: FirstArt <file>");
    return 2;
}

string folder = Directory.CreateTempSubdirectory("sable-fen-art-").FullName;
RecipeCache.Folder = folder;
RecipeCache.Build = Guid.NewGuid().ToString("N");
try
{
    (string Name, Action Work)[] jobs;
    using (var run = new Run())
    {
        InitGame.Begin(isFirstPlay: true);
        StepUntil(() => VSystem.instance is { } game && game.goSuperMenu.Exists());
        VSystem.instance.SuperMenuPlay();
        StepUntil(() => VSystem.instance.gameCurState == GameState.GAME_STATE_LOADING_SENCE);
        // The spread lists the jobs while the run still lives; their work starts after its
        // disposal.
        jobs = [.. BattlePrefetch.AllSoFar()];

        void StepUntil(Func<bool> condition)
        {
            while (!condition())
            {
                run.Step();
            }
        }
    }

    Parallel.ForEach(jobs, job => job.Work());
    // Opening in Create mode throws if the file exists.
    File.Delete(file);
    using ZipArchive archive = ZipFile.Open(file, ZipArchiveMode.Create);
    archive.Comment = RecipeCache.Build;
    foreach (string piece in Directory.EnumerateFiles(folder))
    {
        archive.CreateEntryFromFile(piece, Path.GetFileName(piece), CompressionLevel.SmallestSize);
    }

    return 0;
}
finally
{
    Directory.Delete(folder, recursive: true);
}
