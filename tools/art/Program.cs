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
try
{
    (string Name, Action Work)[] jobs;
    using (var run = new Run())
    {
        InitGame.Begin(isFirstPlay: true);
        StepUntil(() => VSystem.instance is { } game && game.goSuperMenu.Exists());
        VSystem.instance.SuperMenuPlay();
        StepUntil(() => VSystem.instance.gameCurState == GameState.GAME_STATE_LOADING_SENCE);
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
    File.Delete(file);
    ZipFile.CreateFromDirectory(folder, file, CompressionLevel.SmallestSize, includeBaseDirectory: false);
    return 0;
}
finally
{
    Directory.Delete(folder, recursive: true);
}
