namespace SableFen.Game.Core;

public static partial class VUtil
{
    /// <summary>Minutes and seconds, as in "05 : 09".</summary>
    public static string SecondToShortString(int timeinsecond) => $"{timeinsecond / 60:00} : {timeinsecond % 60:00}";
}
