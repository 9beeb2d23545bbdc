using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>A plain pause for scenes that have no menu of their own. The game's scenes have one, and leave it off.</summary>
public sealed partial class TransitionManager
{
    private const float PauseCover = 0.25f;

    public bool DetectPauseRequest;

    public Texture? PauseTexture;

    private SceneObject? pauseOverlay;

    /// <summary>Raised in every paused frame. Whoever listens shows a menu, and the picture stays away.</summary>
    public event Action? PauseMenu;

    public bool gamePaused => pauseOverlay != null;

    protected override void Enabled() => GameWindow.MinimisedChanged += PauseWhenMinimised;

    protected override void Disabled() => GameWindow.MinimisedChanged -= PauseWhenMinimised;

    private static bool AsksForPause() => Keyboard.ConsumePress(Key.Pause) || Keyboard.ConsumePress(Key.Menu);

    private void PauseWhenMinimised(bool isMinimised)
    {
        if (isMinimised && DetectPauseRequest && !gamePaused)
        {
            Pause();
        }
    }

    private void StepPause()
    {
        if (gamePaused)
        {
            PauseMenu?.Invoke();
        }

        if (!DetectPauseRequest || !(Keyboard.ConsumePress(Key.Escape) || (gamePaused ? Pointer.WasReleased() : AsksForPause())))
        {
            return;
        }

        if (pauseOverlay == null)
        {
            Pause();
            return;
        }

        pauseOverlay.Destroy();
        pauseOverlay = null;
        Clock.IsPaused = false;
    }

    private void Pause()
    {
        pauseOverlay = UiRoot.Create("Pause", PagesDepth).Object;
        pauseOverlay.SurvivesScenes = true;
        pauseOverlay.AddCover("Fading texture", PauseCover);
        if (PauseMenu == null)
        {
            pauseOverlay.AddPicture("Pause texture", pauseOverlay.Room(), texture: PauseTexture);
        }

        Clock.IsPaused = true;
    }
}
