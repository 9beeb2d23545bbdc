using SableFen.Game.Battle.Preview;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>The zombies of the coming battle are being shown.</summary>
    public bool isOpenIntroNewZombie =>
        GuiManager.IsInstanceValid() && GuiManager.instance.Existing<UiZombie3D>() is { IsOpen: true };
}
