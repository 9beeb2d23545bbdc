using SableFen.Engine;

namespace SableFen.Game.Config;

/// <summary>Makes loaded tables of asset paths ("Config/Zombie/ConfigZombie") and keeps failures from its callers.</summary>
public static partial class ConfigLoader
{
    /// <summary>
    /// A table of the files, or of the variants that the player's test groups call for. It is never nothing: after a failure it is
    /// an empty table, and the log holds the reason.
    /// </summary>
    public static T LoadDataConfig<T>(params string[] dataPaths)
        where T : class, IConfigDataTable, new()
    {
        var spare = new T();
        var (paths, campaign) = ChooseVariants(dataPaths);
        try
        {
            return LoadDataConfigWithoutTryCatch<T>(paths);
        }
        catch (Exception error)
        {
            Log.Error(Describe("Load Config ", spare, error));
        }

        if (campaign is null)
        {
            return spare;
        }

        LeaveTest(campaign);
        try
        {
            return LoadDataConfigWithoutTryCatch<T>(dataPaths);
        }
        catch (Exception error)
        {
            Log.Error(Describe("Load Config [2nd] ", spare, error));
            return spare;
        }
    }

    public static T LoadDataConfigWithoutTryCatch<T>(params string[] dataPaths)
        where T : class, IConfigDataTable, new()
    {
        T? table = null;
        LoadDataConfigWithoutTryCatch(ref table, dataPaths);
        return table!;
    }

    /// <summary>Fills a slot that is still empty. After a failure the slot holds an empty table until someone empties it.</summary>
    public static void LoadDataConfig<T>(ref T? configTable, params string[] dataPaths)
        where T : class, IConfigDataTable, new()
    {
        try
        {
            LoadDataConfigWithoutTryCatch(ref configTable, dataPaths);
        }
        catch (Exception error)
        {
            Log.Error(Describe("Load Config ", configTable!, error));
            configTable!.Clear();
        }
    }

    public static void LoadDataConfigWithoutTryCatch<T>(ref T? configTable, params string[] dataPaths)
        where T : class, IConfigDataTable, new()
    {
        if (configTable is not null)
        {
            return;
        }

        configTable = new T();
        configTable.BeginLoadAppend();
        foreach (var path in dataPaths)
        {
            configTable.LoadFromAssetPath(path);
        }

        configTable.EndLoadAppend();
    }

    /// <summary>One line, however deep the error came from: the message already names file, line and column.</summary>
    private static string Describe(string what, IConfigDataTable table, Exception error)
    {
        var where = error.StackTrace?.Split('\n')[0].Trim();
        return $"{what}{table.GetName()} Error = {error.Message}; Stack = {where}";
    }
}
