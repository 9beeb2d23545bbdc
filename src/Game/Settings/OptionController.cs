using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>The settings. What is changed acts at once; closing puts back what was there before.</summary>
[Template("Prefab/UI/Options")]
public sealed partial class OptionController : GameScreen
{
    private Kept before;

    /// <summary>As they were in the last frame.</summary>
    private Kept seen;

    /// <summary>What closing without accepting puts back.</summary>
    private readonly record struct Kept(
        bool Music,
        bool Sound,
        bool Notices,
        int Damage,
        float Sensitivity,
        PerformanceLevel Graphics,
        bool FullScreen
    )
    {
        public static Kept From(UserData data) =>
            new(
                data.isEnableSoundBG,
                data.isEnableSoundEffect,
                data.isUseNotification,
                data.showDamageType,
                data.sensitivity,
                DeviceInfo.instance.performanceLevel,
                GameWindow.IsFullScreen
            );

        public void PutBack(UserData data)
        {
            data.isEnableSoundBG = Music;
            data.isEnableSoundEffect = Sound;
            data.isUseNotification = Notices;
            data.showDamageType = Damage;
            data.sensitivity = Sensitivity;
            GameWindow.IsFullScreen = FullScreen;
            if (DeviceInfo.instance.performanceLevel != Graphics)
            {
                DeviceInfo.instance.performanceLevel = Graphics;
            }
        }
    }

    private static VSystem System => VSystem.instance;

    private static bool IsInBattle => System.gameCurState is GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_IGM;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override SubMapState MapState => SubMapState.MAP_STATE_OPTION;

    public void ShowMe() => Open();

    public void HideMe() => Close();

    public bool isOptionChanged() => before != Kept.From(System.userData);

    /// <summary>Keeps what was changed.</summary>
    public void OnAcceptClick()
    {
        Keep();
        Close();
        SoundManager.instance.SetEnableSoundBG();
    }

    public void OnCloseClick()
    {
        before.PutBack(System.userData);
        Close();
        SoundManager.instance.SetEnableSoundBG();
    }

    /// <summary>Back into the battle. Shaders that are still being compiled would make it stutter, so it waits for them.</summary>
    public void OnResumeClick()
    {
        if (Renderer.IsQualityChanging)
        {
            StartRoutine(ResumeWhenDrawn());
            return;
        }

        OnAcceptClick();
        System.ResumeFromMenu();
    }

    public void OnExitClick() => System.AskToLeaveBattle(Close);

    private void Keep()
    {
        if (isOptionChanged())
        {
            System.SaveSettings();
            before = Kept.From(System.userData);
        }
    }

    private IEnumerator<Wait> ResumeWhenDrawn()
    {
        VMessageBox.instance.Show(VMessageType.Blank, Say("Graphics"), Say("Please wait"), isShowLoading: true);
        while (Renderer.IsQualityChanging)
        {
            yield return Wait.Frame;
        }

        VMessageBox.instance.Hide();
        OnResumeClick();
    }

    protected override void Opening()
    {
        before = seen = Kept.From(System.userData);
        pages.Select((int)SettingsPage.Game);
        if (IsInBattle)
        {
            SoundManager.instance.PauseSoundBack();
        }
    }

    /// <summary>
    /// A battle's menu has no way to take changes back, and the game may end while it is open: each is saved as soon as it has come
    /// to rest.
    /// </summary>
    protected override void Step()
    {
        Kept now = Kept.From(System.userData);
        if (IsInBattle && now == seen)
        {
            Keep();
        }

        seen = now;
    }

    protected override void OnBack()
    {
        if (IsInBattle)
        {
            OnResumeClick();
        }
        else
        {
            OnCloseClick();
        }
    }
}
