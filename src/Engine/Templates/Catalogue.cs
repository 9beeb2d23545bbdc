using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace SableFen.Engine;

/// <summary>Finds the templates and scenes in all assemblies that are built on this engine. They are code, the same for every run.</summary>
internal static class Catalogue
{
    private static readonly Lock guard = new();
    private static readonly AssemblyName engine = typeof(Catalogue).Assembly.GetName();

    /// <summary>Also those that hold nothing: to ask an assembly for its references takes long, and makes much garbage.</summary>
    private static readonly HashSet<Assembly> known = [];

    /// <summary>Several runs may ask while another assembly is being read.</summary>
    public static ConcurrentDictionary<string, Func<SceneObject>> Templates { get; } = [];

    public static ConcurrentDictionary<int, (string Name, Type Plan)> Scenes { get; } = [];

    private static readonly List<(string Folder, Func<string, Clip?> Find)> clipFolders = [];

    /// <summary>The most particular folder first.</summary>
    public static (string Folder, Func<string, Clip?> Find)[] ClipFolders()
    {
        lock (guard)
        {
            Update();
            return [.. clipFolders.OrderByDescending(entry => entry.Folder.Length)];
        }
    }

    private static readonly List<(string Folder, Func<string, object?> Find)> assetFolders = [];

    public static (string Folder, Func<string, object?> Find)[] AssetFolders()
    {
        lock (guard)
        {
            Update();
            return [.. assetFolders];
        }
    }

    public static void Update()
    {
        lock (guard)
        {
            // Only our own load context: a second copy of an assembly would replace templates with ones of its own types.
            foreach (Assembly assembly in AssemblyLoadContext.GetLoadContext(typeof(Catalogue).Assembly)!.Assemblies)
            {
                ReadWithReferences(assembly);
            }
        }
    }

    /// <summary>An assembly that nobody has called into is not loaded yet, but what it holds can be asked for all the same.</summary>
    private static void ReadWithReferences(Assembly assembly)
    {
        if (
            assembly.IsDynamic
            || assembly.IsCollectible // A second copy, loaded to be inspected, must not replace the templates of the first.
            || !known.Add(assembly)
            || !Array.Exists(assembly.GetReferencedAssemblies(), name => name.Name == engine.Name)
        )
        {
            return;
        }

        Read(assembly);
        string family = engine.Name!.Split('.')[0] + ".";
        foreach (AssemblyName reference in assembly.GetReferencedAssemblies())
        {
            if (reference.Name!.StartsWith(family, StringComparison.Ordinal) && reference.Name != engine.Name)
            {
                ReadWithReferences(Assembly.Load(reference));
            }
        }
    }

    private static void Read(Assembly assembly)
    {
        foreach (Type type in assembly.GetTypes())
        {
            if (type.GetCustomAttribute<SceneAttribute>() is { } scene)
            {
                Scenes[scene.Number] = (scene.Name, type);
            }

            foreach (TemplateAttribute template in type.GetCustomAttributes<TemplateAttribute>())
            {
                Templates[template.Path] = () => Bearing(type, Path.GetFileName(template.Path));
            }

            const BindingFlags Declared =
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (MethodInfo method in type.GetMethods(Declared))
            {
                foreach (AssetFolderAttribute assets in method.GetCustomAttributes<AssetFolderAttribute>())
                {
                    assetFolders.Add((assets.Folder, method.CreateDelegate<Func<string, object?>>()));
                }

                foreach (ClipFolderAttribute clips in method.GetCustomAttributes<ClipFolderAttribute>())
                {
                    clipFolders.Add((clips.Folder, method.CreateDelegate<Func<string, Clip?>>()));
                }

                if (method.IsDefined(typeof(TemplateListAttribute)))
                {
                    foreach (
                        (string path, Func<SceneObject> build) in method.CreateDelegate<
                            Func<IEnumerable<(string, Func<SceneObject>)>>
                        >()()
                    )
                    {
                        Templates[path] = build;
                    }
                }

                if (method.ReturnType != typeof(SceneObject))
                {
                    continue;
                }

                foreach (TemplateAttribute template in method.GetCustomAttributes<TemplateAttribute>())
                {
                    Templates[template.Path] = method.CreateDelegate<Func<SceneObject>>();
                }
            }
        }
    }

    private static SceneObject Bearing(Type component, string name)
    {
        var bearer = new SceneObject(name);
        bearer.Attach((Component)Activator.CreateInstance(component)!);
        return bearer;
    }
}
