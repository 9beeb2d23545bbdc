/*
 * Turns off the renderers of chosen parts of the battle, and sets sound and music from the same
 * panel. OK runs RefreshGameBySetting, which restores what the last run hid, then asks SwitchOf
 * which switch governs each renderer.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Developer;

public sealed class UIShowHideModelControl() : OverlayController<UIShowHideModel>("ShowHideModel");

/// <summary>Stops drawing parts of the battle, to see what each costs. They go on acting.</summary>
public sealed class UIShowHideModel : DeveloperPanel
{
    /// <summary>
    /// Holds just the renderers this panel turned off, so that restoring does not switch on one
    /// that was off for another reason.
    /// </summary>
    private readonly List<Component> hidden = [];
    private Toggle btnzombie = null!,
        btngun = null!,
        btnfence = null!,
        btnwall = null!,
        btnsoundeff = null!,
        btnsoundbkg = null!;

    public void RefreshGameBySetting()
    {
        // Restoring comes first because the filter below passes only renderers that are on; a part
        // that is to stay hidden must be picked again.
        hidden.ForEach(renderer => renderer.OrNone()?.On = true);
        hidden.Clear();
        IEnumerable<Component> drawn = [.. Find.All<MeshRenderer>(), .. Find.All<SkinnedRenderer>()];
        hidden.AddRange(drawn.Where(renderer => renderer.On && !SwitchOf(renderer.Object).IsChecked));
        hidden.ForEach(renderer => renderer.On = false);
        Game.userData.isEnableSoundEffect = btnsoundeff.IsChecked;
        Game.userData.isEnableSoundBG = btnsoundbkg.IsChecked;
        SoundManager.instance.SetEnableSoundBG();
    }

    protected override void Build()
    {
        btnzombie = AddSwitch("ZombieOKBtn", "Zombies", true);
        btngun = AddSwitch("GunOKBtn", "Gun", true);
        btnfence = AddSwitch("FenceOKBtn", "Gates", true);
        btnwall = AddSwitch("WallOKBtn", "Place", true);
        btnsoundeff = AddSwitch("SoundEffOKBtn", "Sound", Game.userData.isEnableSoundEffect);
        btnsoundbkg = AddSwitch("SoundBkgOKBtn", "Music", Game.userData.isEnableSoundBG);
        AddButton("OptionOKBtn", "OK", () =>
        {
            RefreshGameBySetting();
            BackToBattle(GuiManager.instance.uiShowHideModelControl);
        });
    }

    [Template("Prefab/UI/ShowHideModel")]
    private static SceneObject Make() => UiScreen.New<UIShowHideModel>("ShowHideModel");

    /// <summary>
    /// Climbs through the parents until one carries a known component; whatever reaches the top
    /// without one counts as the place. A mesh two levels below its ObstacleBase thus answers to
    /// btnfence.
    /// </summary>
    private Toggle SwitchOf(SceneObject? thing) =>
        thing == null ? btnwall
        : thing.Get<ZombieBase>() != null ? btnzombie
        : thing.Get<PlayerController>() != null ? btngun
        : thing.Get<ObstacleBase>() != null ? btnfence
        : SwitchOf(thing.Parent);
}
