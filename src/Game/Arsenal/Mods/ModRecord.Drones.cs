using SableFen.Game.Arsenal;

namespace SableFen.Game.Config;

public sealed partial class ModRecord
{
    public bool IsDrone => Type == (int)ModType.Companion;
}
