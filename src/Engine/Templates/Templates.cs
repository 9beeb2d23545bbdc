using System.Runtime.CompilerServices;

namespace SableFen.Engine;

/// <summary>Makes copies of templates by resource path. A copy is another call of the function that builds it.</summary>
public static class Templates
{
    private static readonly RunSlot<HashSet<string>> used = new(() => []);
    private static readonly Lock guard = new();
    private static bool read;

    /// <summary>Every registered path, for checks.</summary>
    public static IEnumerable<string> Paths
    {
        get
        {
            Read();
            return Catalogue.Templates.Keys;
        }
    }

    /// <summary>Those that this run has made copies of, for checks.</summary>
    public static IReadOnlySet<string> Used => used.Value;

    public static bool Has(string path)
    {
        Read();
        return Catalogue.Templates.ContainsKey(path);
    }

    /// <summary>A copy named after its template. Null, and a line in the log, when there is no such template.</summary>
    public static SceneObject? Create(
        string path,
        SceneObject? parent = null,
        [CallerMemberName] string caller = "",
        [CallerFilePath] string file = ""
    )
    {
        if (!Has(path))
        {
            Log.WarnOnce($"No template \"{path}\", asked for by {Path.GetFileNameWithoutExtension(file)}.{caller}.");
            return null;
        }

        used.Value.Add(path);
        return Run.Current.Objects.Build(() =>
        {
            SceneObject copy = Catalogue.Templates[path]();
            if (!copy.Name.EndsWith("(Clone)", StringComparison.Ordinal))
            {
                copy.Name += "(Clone)";
            }

            copy.SetParent(parent, keepPose: false);
            return copy;
        });
    }

    /// <summary>
    /// Makes the meshes and textures that a template shows. For threads without a run: it builds a copy, which never wakes,
    /// in a run of its own.
    /// </summary>
    public static void Prepare(string path)
    {
        if (!Has(path))
        {
            return;
        }

        using var scratch = new Run();
        SceneObject copy = Build(() =>
        {
            SceneObject made = Catalogue.Templates[path]();
            made.Active = false;
            return made;
        });
        foreach (object asset in Assets.ShownBy(copy))
        {
            Assets.Prepare(asset);
        }
    }

    /// <summary>Builds a tree by hand as one piece: nothing in it wakes before all of it stands.</summary>
    public static SceneObject Build(Func<SceneObject> build) => Run.Current.Objects.Build(build);

    private static void Read()
    {
        lock (guard)
        {
            if (!read)
            {
                Catalogue.Update();
                AppDomain.CurrentDomain.AssemblyLoad += (_, _) => read = false;
                read = true;
            }
        }
    }
}
