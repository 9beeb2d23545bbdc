using System.Globalization;

namespace SableFen.Game.Core;

public static partial class VUtil
{
    private const NumberStyles Decimal = NumberStyles.Float;

    /// <summary>A number written with a point or a comma.</summary>
    public static float FloatParse(string sValue) => float.Parse(sValue.Replace(',', '.'), Decimal, CultureInfo.InvariantCulture);
}
