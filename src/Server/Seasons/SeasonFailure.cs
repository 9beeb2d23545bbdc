namespace SableFen.Server.Seasons;

/// <summary>A refusal that the game understands: a fail code and the id of the text to show, -1 for none.</summary>
internal sealed record SeasonFailure(int Code, int Text, long BanSeconds = 0)
{
    public static readonly SeasonFailure TooOld = new(101, 10671),
        Silent = new(102, -1),
        NotAccepted = new(102, 10672);

    public static SeasonFailure Ban(long seconds) => new(100, 10670, seconds);
}
