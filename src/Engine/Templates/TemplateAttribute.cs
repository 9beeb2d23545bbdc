namespace SableFen.Engine;

/// <summary>
/// Marks the template at this resource path: a static function without parameters that builds a scene object, or a component
/// class, whose template is an object with just that component.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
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
