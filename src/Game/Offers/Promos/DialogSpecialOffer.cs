using SableFen.Engine;

namespace SableFen.Game.Offers;

/// <summary>The first form's dialog. The offers also reach the player by the promo dialog and in the bank.</summary>
[Template("Prefab/UI/DialogSpecialOffer")]
public sealed class DialogSpecialOffer() : SpecialOfferDialog(SpecialOfferForm.One);
