namespace SableFen.Art.Sound.Music;

/// <summary>How a district plays the battle's music: in its own key and pace, and with an instrument that only it has.</summary>
/// <param name="Layer">The piece that joins there; see <see cref="BattleLayers"/>.</param>
/// <param name="HalfSteps">Above D minor. The whole orchestra is played slower or faster for it, so its weight changes as well.</param>
public sealed record BattleTheme(Piece Layer, int HalfSteps)
{
    public static readonly BattleTheme Quay = new(BattleLayers.Quay, 0),
        Saltmarket = new(BattleLayers.Saltmarket, -2),
        Fen = new(BattleLayers.Fen, -3),
        Railyard = new(BattleLayers.Railyard, 1),
        Hospital = new(BattleLayers.Hospital, -1),
        Prison = new(BattleLayers.Prison, 2);

    /// <summary>How fast everything is played.</summary>
    public float Speed => MathF.Pow(2f, HalfSteps / 12f);
}
