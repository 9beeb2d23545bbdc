/*
 * Creates the cross-promotion controller together with the VSystem that owns it.
 */
using SableFen.Game.Services;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    public CrossPromotionController crosspromotionController { get; } = new();
}
