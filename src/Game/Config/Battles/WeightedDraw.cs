namespace SableFen.Game.Config;

/// <summary>Draws a row by its weight, in whole units. Nothing when the weights add up to less than one.</summary>
internal static class WeightedDraw
{
    public static T? From<T>(List<T> rows, Func<T, float> weightOf)
        where T : class
    {
        int roll = ConfigManager.instance.game.random.Range(0, (int)rows.Sum(weightOf));
        float sum = 0f;
        return rows.Find(row => roll < (sum += weightOf(row)));
    }
}
