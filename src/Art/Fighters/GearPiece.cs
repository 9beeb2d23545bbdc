using System.Numerics;
using SableFen.Art.Characters;

namespace SableFen.Art.Fighters;

/// <summary>One sheet of one slot. Later pieces of a slot cover its earlier ones.</summary>
/// <param name="Keeps">Which part of the sculpture belongs to the slot; none for all of it.</param>
public sealed record GearPiece(SkinSlot Slot, Layer Layer, Func<Vector3, bool>? Keeps = null);
