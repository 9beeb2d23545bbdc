using SableFen.Engine;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>Says which boost an entry of a list stands for.</summary>
public sealed class BoostItemID : Component
{
    public BoostItems ItemID;
}
