namespace SableFen.Engine;

/// <summary>Marks a static function without parameters that builds a scene object: the template at this resource path.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Marks a <see cref="ScenePlan"/>: the scene of this number and name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SceneAttribute(int number, string name) : Attribute
{
    public int Number { get; } = number;

    public string Name { get; } = name;
}
