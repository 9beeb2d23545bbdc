using SableFen.Engine;
using Xunit;

namespace SableFen.Support;

/// <summary>A test that needs these words drawn. Where no font has their letters it is left out, and says so.</summary>
public sealed class FontFactAttribute : FactAttribute
{
    public FontFactAttribute(params string[] words)
    {
        string[] missing = Array.FindAll(words, word => !Fonts.CanWrite(word));
        Skip =
            missing.Length == 0 ? null : $"No font here can write {string.Join(", ", missing)}: tests leave such languages out.";
    }
}
