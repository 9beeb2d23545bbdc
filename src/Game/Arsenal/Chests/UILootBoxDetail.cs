using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal;

/// <summary>The panel over the world map's crate row. It only holds a crate; chests are opened from the chest bar.</summary>
public sealed class UILootBoxDetail : Component
{
    public UILootBox? uiLootBox { get; private set; }

    public static UILootBoxDetail Add(SceneObject parent, Area place)
    {
        SceneObject panel = parent.AddCard("Detail", place).Object;
        panel.AddSprite("BoxIcon", "chest.Free", panel.Room().Centre(125f, 100f));
        UILootBoxDetail detail = panel.Add<UILootBoxDetail>();
        panel.Get<Button>()!.Clicked += detail.Hide;
        panel.Active = false;
        return detail;
    }

    public void SetLootBox(UILootBox box) => uiLootBox = box;

    public void Hide()
    {
        GuiManager.instance.bigMap.MakeAllLootBoxBlack(false);
        Object.Active = false;
    }
}
