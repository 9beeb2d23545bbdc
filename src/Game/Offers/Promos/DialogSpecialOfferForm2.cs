using SableFen.Engine;

namespace SableFen.Game.Offers;

/// <summary>The second form's dialog.</summary>
[Template("Prefab/UI/DialogSpecialOfferForm2")]
public sealed class DialogSpecialOfferForm2() : SpecialOfferDialog(SpecialOfferForm.Two);
