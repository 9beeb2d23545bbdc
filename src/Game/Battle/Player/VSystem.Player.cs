using SableFen.Engine;
using SableFen.Game.Battle.Player;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    private PlayerController? _player;

    /// <summary>The player in the present battle; none outside battles.</summary>
    public PlayerController? player
    {
        get => _player.OrNone();
        set => _player = value;
    }

    /// <summary>Developer switches: views shake, and nothing hurts the player.</summary>
    public bool cameraAnim = true,
        isUseCheatPlayerImmortal;
}
