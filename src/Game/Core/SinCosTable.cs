namespace SableFen.Game.Core;

/// <summary>Sine and cosine in steps of a tenth of a degree.</summary>
public static class SinCosTable
{
    public const int TABLE_SIZE = 3600;
    public const float TABLE_CONSTANT = 572.957763671875f;

    private static readonly float[] sinTable = Fill(MathF.Sin);
    private static readonly float[] cosTable = Fill(MathF.Cos);

    public static float Sin(float radians) => sinTable[Index(radians)];

    public static float Cos(float radians) => cosTable[Index(radians)];

    private static int Index(float radians)
    {
        int index = (int)(radians * TABLE_CONSTANT) % TABLE_SIZE;
        return index < 0 ? index + TABLE_SIZE : index;
    }

    private static float[] Fill(Func<float, float> curve)
    {
        var table = new float[TABLE_SIZE];
        for (int i = 0; i < TABLE_SIZE; i++)
        {
            table[i] = curve(i * (MathF.Tau / TABLE_SIZE));
        }

        return table;
    }
}
