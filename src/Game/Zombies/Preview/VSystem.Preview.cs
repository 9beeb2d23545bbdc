using SableFen.Game.Ui;
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>The zombies of the coming battle are being shown.</summary>
    public bool isOpenIntroNewZombie =>
        GuiManager.IsInstanceValid() && GuiManager.instance.Existing<UiZombie3D>() is { IsOpen: true };
}
