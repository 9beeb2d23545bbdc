/*
 * Collects sprite recipes from the loaded assemblies that reference the engine, by calling their
 * marked static methods, and finds them by atlas and name. A loading assembly only raises a count;
 * the next lookup sees that it differs from the count at the last reading and reads the new
 * assemblies under a lock. Lookups themselves take no lock: each reading fills a copy of the
 * dictionary and then swaps it in, so a published one no longer changes.
 */
using System.Reflection;

namespace SableFen.Engine;

/// <summary>All sprites by atlas and name. They are code, the same for every run.</summary>
public static class Atlases
{
    private static readonly Lock guard = new();
    private static readonly HashSet<Assembly> read = [];
    private static volatile Dictionary<(string Atlas, string Name), SpriteRecipe> sprites = [];

    /// <summary>Assemblies that have come since the start, and how many had come when all were last read.</summary>
    private static volatile int loaded,
        known = -1;

    static Atlases() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => Interlocked.Increment(ref loaded);

    public static bool Has(string atlas, string name) => Find(atlas, name) != null;

    public static SpriteRecipe? Find(string atlas, string name)
    {
        if (known != loaded)
        {
            Read();
        }

        return sprites.GetValueOrDefault((atlas, name));
    }

    /// <summary>The names in an atlas, for checks and contact sheets.</summary>
    public static IEnumerable<string> Names(string atlas)
    {
        Read();
        // The query is lazy but holds the dictionary of this moment, so a later reading does not
        // disturb it.
        return sprites.Keys.Where(key => key.Atlas == atlas).Select(key => key.Name);
    }

    private static void Read()
    {
        lock (guard)
        {
            // Taken before the assemblies are listed: one that loads meanwhile leaves the count
            // higher than this, and the next lookup reads again.
            int now = loaded;
            if (known == now)
            {
                return;
            }

            string engine = typeof(Atlases).Assembly.GetName().Name!;
            var all = new Dictionary<(string, string), SpriteRecipe>(sprites);
            foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
            {
                if (
                    !assembly.IsDynamic
                    && read.Add(assembly)
                    && Array.Exists(assembly.GetReferencedAssemblies(), name => name.Name == engine)
                )
                {
                    ReadFrom(assembly, all);
                }
            }

            // Recipes first, then the count: a lookup that finds the counts equal without the lock
            // must find the new recipes too.
            sprites = all;
            known = now;
        }
    }

    private static void ReadFrom(Assembly assembly, Dictionary<(string, string), SpriteRecipe> all)
    {
        const BindingFlags Declared =
            BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (Type type in assembly.GetTypes())
        {
            foreach (MethodInfo method in type.GetMethods(Declared))
            {
                if (
                    method.ReturnType != typeof(IEnumerable<SpriteRecipe>)
                    || method.GetCustomAttribute<SpriteAtlasAttribute>() is not { } atlas
                )
                {
                    continue;
                }

                foreach (SpriteRecipe sprite in method.CreateDelegate<Func<IEnumerable<SpriteRecipe>>>()())
                {
                    // A later sprite of the same atlas and name replaces the earlier one.
                    all[(atlas.Name, sprite.Name)] = sprite;
                }
            }
        }
    }
}
