using System.Reflection;

namespace SableFen.Engine;

/// <summary>Finds the templates and scenes in all assemblies that are built on this engine. They are code, the same for every run.</summary>
internal static class Catalogue
{
    private static readonly Lock guard = new();
    private static readonly HashSet<Assembly> read = [];

    public static Dictionary<string, Func<SceneObject>> Templates { get; } = [];

    public static Dictionary<int, (string Name, Type Plan)> Scenes { get; } = [];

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

    public static void Update()
    {
        lock (guard)
        {
            string engine = typeof(Catalogue).Assembly.GetName().Name!;
            foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
            {
                if (!assembly.IsDynamic && !read.Contains(assembly)
                    && Array.Exists(assembly.GetReferencedAssemblies(), name => name.Name == engine))
                {
                    Read(assembly);
                }
            }
        }
    }

    private static void Read(Assembly assembly)
    {
        read.Add(assembly);
        foreach (Type type in assembly.GetTypes())
        {
            if (type.GetCustomAttribute<SceneAttribute>() is { } scene)
            {
                Scenes[scene.Number] = (scene.Name, type);
            }

            const BindingFlags Declared = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (MethodInfo method in type.GetMethods(Declared))
            {
                foreach (ClipFolderAttribute clips in method.GetCustomAttributes<ClipFolderAttribute>())
                {
                    clipFolders.Add((clips.Folder, method.CreateDelegate<Func<string, Clip?>>()));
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
}
