using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>The layout of the battle's display.</summary>
internal static class HudTemplate
{
    [Template("Prefab/UI/MainUI")]
    private static SceneObject Build() => UiScreen.New<MainUIEvent>("MainUI");
}
