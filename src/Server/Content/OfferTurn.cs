namespace SableFen.Server.Content;

/// <param name="Days">How long the offer is on sale.</param>
/// <param name="Rest">The days after it, without an offer.</param>
/// <param name="Packs">See <see cref="SpecialOffer.Packs"/>.</param>
internal sealed record OfferTurn(int Days, int Rest, int Packs = 0, bool ByPayment = false);
