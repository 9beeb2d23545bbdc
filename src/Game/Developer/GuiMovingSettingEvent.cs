/*
 * Lets a developer choose one of three aim smoothings: Build makes the switches and an OK button,
 * and OK writes the choice to the player's InputManager before the overlay closes.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

public sealed class GuiMovingSettingController() : OverlayController<GuiMovingSettingEvent>("MovingSetting");

/// <summary>Picks how the aim is smoothed.</summary>
public sealed class GuiMovingSettingEvent : DeveloperPanel
{
    private const int Group = 72;

    protected override void Build()
    {
        Toggle[] types = [.. Enumerable.Range(1, 3).Select(type => AddSwitch($"Type{type}", $"Smoothing {type}", false, Group))];
        AddButton("BtnOK", "OK", () =>
        {
            // FindIndex gives -1 when no switch is on, which leaves smoothType as it was;
            // otherwise the zero-based index is added to SMOOTH_TYPE_1, so the second switch adds
            // 1.
            if (Array.FindIndex(types, toggle => toggle.IsChecked) is >= 0 and var chosen)
            {
                Game.player!.Object.Get<InputManager>()!.smoothType = SmoothType.SMOOTH_TYPE_1 + chosen;
            }

            BackToBattle(GuiManager.instance.uiMovingSettingController);
        });
    }

    [Template("Prefab/UI/MovingSetting")]
    private static SceneObject Make() => UiScreen.New<GuiMovingSettingEvent>("MovingSetting");
}
