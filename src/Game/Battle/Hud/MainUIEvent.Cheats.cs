/*
 * Gives developers switches and shortcuts inside a battle. SetUpCheats decides whether the panel
 * shows and writes its labels; clicks arrive from OnClick through OnCheat, which is called only
 * while cheats are on. Most cases flip a flag or call Battle directly, and those with a label
 * redraw it through ShowSwitch or by hand. ArmCheats decides separately whether the panel's areas
 * take touches, so a visible button may still be deaf.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Developer;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Hud;

/// <summary>Buttons of developers. Without their switch none of them answers.</summary>
public sealed partial class MainUIEvent
{
    internal SceneObject cheatPanel = null!;

    /// <summary>The muzzle's light is switched off.</summary>
    private bool denTat;

    /// <summary>
    /// The setting flips even if the button has no status label to show it.
    /// </summary>
    public void BtnAutoOnClick(SceneObject obj)
    {
        System.autoPlay.isAutoPlayBattle = !System.autoPlay.isAutoPlayBattle;
        if (obj.Child("Status")?.Get<Label>() is { } status)
        {
            status.Text = System.autoPlay.isAutoPlayBattle ? "ON" : "OFF";
        }
    }

    /// <summary>
    /// The label doesn't follow the flag by itself, so this has to be called after the flag
    /// changes.
    /// </summary>
    public void UpdateCheatBoostRewardEndlessLabel() =>
        ShowSwitch("BtnEndlessRewardBoostCheat/Label", "Boost", System.isUseCheatEndlessBoostRewardRating);

    private void UpdateCheatImmortalLabel() => ShowSwitch("BtnMovingSetting/Label", "NoHit", System.isUseCheatPlayerImmortal);

    private void SetUpCheats()
    {
        cheatPanel.Active = System.isUseCheat && !System.IsChinaTownMap();
        UpdateCheatBoostRewardEndlessLabel();
        UpdateCheatImmortalLabel();
        ArmCheats();
    }

    /// <summary>Their buttons stand where a held fire button may still click when the window lets go of the pointer.</summary>
    private void ArmCheats()
    {
        // Hidden areas are included, so that those shown later already have the right state.
        foreach (TouchArea area in cheatPanel.GetAllBelow<TouchArea>(hidden: true))
        {
            area.On = pointsAtCheats;
        }
    }

    private void OnCheat(string button, SceneObject clicked)
    {
        switch (button)
        {
            case "UpBtn":
                System.ClearData();
                player.StepFoward();
                break;
            case "DownBtn":
                player.StepBack();
                break;
            case "LeftBtn":
                player.StepLeft();
                Battle.Lose("StepLeft");
                break;
            case "RightBtn" or "BtnCheatWin":
                WinNow();
                break;
            case "BtnPlayerSetting":
                DeveloperPanel.Open(GuiManager.instance.uiPlayerSettingController);
                break;
            case "BtnSpawnZombie":
                DeveloperPanel.Open(GuiManager.instance.guiSpawnZombieController);
                break;
            case "BtnShowHideSetting":
                DeveloperPanel.Open(GuiManager.instance.uiShowHideModelControl);
                break;
            case "BtnMinus":
                Battle.RemoveZombie();
                break;
            case "BtnLight":
                SwitchLight(clicked);
                break;
            case "BtnOffBullet":
                hitEffects.tatBullet = !hitEffects.tatBullet;
                break;
            case "BtnCameraAnim":
                System.cameraAnim = !System.cameraAnim;
                break;
            case "BtnMovingSetting":
                System.isUseCheatPlayerImmortal = !System.isUseCheatPlayerImmortal;
                UpdateCheatImmortalLabel();
                break;
            case "BtnEndlessRewardBoostCheat":
                Battle.CheatEndlessBoostRewardRating();
                break;
            case "BtnEndlessNextWave":
                Battle.CheatEndCurrentWaveEndless();
                break;
            case "BtnEndlessNextReward":
                Battle.CheatNextRewardEndless();
                break;
            case "BtnAuto":
                BtnAutoOnClick(clicked);
                break;
            // Makes the power ready at once: the used mark is cleared, both rage values are full,
            // and the bar is drawn at full scale. The button appears even with a gun for which
            // BtnChangeGunOnClick hides it, until that runs again. The row is laid out last, when
            // the button is already active.
            case "BtnCheatPow":
                player.powed = false;
                bonusRage = bonusRageTemp = 1f;
                btnPow.Active = true;
                powBar.Object.LocalScale = Vector3.One;
                supplies.Reposition();
                break;
        }
    }

    /// <summary>A World Ops battle pays as if it had been fought to its end.</summary>
    private void WinNow()
    {
        if (IsWorldOps)
        {
            // What was earned so far goes first, so the maximum replaces it instead of being
            // added: with 30 earned and a maximum of 200 the reward is 200, not 230. Both steps
            // must come before Battle.Win, so that the reward is complete when the battle is won.
            Battle.totalReward.RemoveAll(reward => reward.typeGift == eTypeLuckyGift.DNA);
            Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.DNA, number = worldOpsMaxScore });
        }

        player.StepRight();
        Battle.Win("");
    }

    private void SwitchLight(SceneObject button)
    {
        // The field says that the light is off, so it is negated for the gun. The label reads N
        // when off and L when on.
        denTat = !denTat;
        Gun.SetMuzzleLight(!denTat);
        button.Child("Label")!.Get<Label>()!.Text = denTat ? "N" : "L";
    }

    private void ShowSwitch(string path, string name, bool isOn)
    {
        // A panel without this label is passed over.
        if (cheatPanel.Child(path)?.Get<Label>() is { } label)
        {
            label.Text = isOn ? $"{name} ON" : $"{name} OFF";
            label.Color = isOn ? Palette.Sea : Palette.Bone;
        }
    }
}
