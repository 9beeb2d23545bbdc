namespace SableFen.Engine;

/// <summary>Marks a static function without parameters that lists templates which follow from data: each a path and what builds it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateListAttribute : Attribute;
