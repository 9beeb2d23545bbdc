namespace SableFen.Server.Content;

/// <summary>
/// The file Server/offers.json: special offers of both forms, each form in turns. An offer that comes again has another code, so it
/// can be bought again.
/// </summary>
internal sealed record OfferCalendar(DateOnly Begins, IReadOnlyList<OfferTurn> First, IReadOnlyList<OfferTurn> Second)
{
    public const string File = "Server/offers.json";

    /// <summary>Below these are the codes of offers with a date of their own, in Server/startup.json.</summary>
    private const int FirstCode = 100,
        Codes = 400;

    public SpecialOffer? FirstAt(DateTime now) => At(First, now);

    public SpecialOffer? SecondAt(DateTime now) => At(Second, now);

    private SpecialOffer? At(IReadOnlyList<OfferTurn> turns, DateTime now)
    {
        if (Rotation.At(Begins, [.. turns.Select(turn => turn.Days + turn.Rest)], now) is not var (place, number, start))
        {
            return null;
        }

        OfferTurn turn = turns[place];
        return new SpecialOffer(start, start.AddDays(turn.Days), Rotation.Code(number, FirstCode, Codes))
        {
            Packs = turn.Packs,
            ByPayment = turn.ByPayment,
        };
    }
}
