namespace SableFen.Art.Sound;

/// <summary>Marks a static array of recipes that <see cref="SoundLibrary"/> takes in without being told.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SoundsAttribute : Attribute;
