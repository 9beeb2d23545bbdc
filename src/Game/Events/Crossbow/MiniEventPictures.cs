using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Crossbow;

/// <summary>Pictures of the mini events' download. Without it their places stay empty.</summary>
public static class MiniEventPictures
{
    public static void ShowMiniEvent(this Sprite sprite, string name)
    {
        GuiManager gui = GuiManager.instance;
        foreach (string? atlas in (string?[])[gui.uiAtlasMonkeyEvent, gui.uiAtlasMonkeyEventStatics])
        {
            if (atlas != null && Atlases.Has(atlas, name))
            {
                sprite.Show(atlas, name);
                return;
            }
        }

        sprite.SpriteName = "";
    }
}
