/*
 * Presents a feature in a dialog that scales in and out, and can lead the player to it. Show
 * stores the feature and opens the screen, and Refresh takes the texts, symbol and button from it.
 * Go and Hide both start the shrinking, and Leave runs when that ends: it closes the screen and,
 * if Go was chosen, opens the mission through bigMap.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>Announces the gun trial or the endless mode, and leads there.</summary>
[Template("Prefab/UI/NewFeaturePopup")]
public sealed class NewFeaturePopup : GameScreen
{
    private const float ScaleSeconds = 0.25f,
        BannerWidth = 150f;

    private DialogFrame frame = null!;
    private Label Des = null!;
    private Sprite Banner = null!;
    private Button go = null!;
    private NewFeature newfeature;
    private bool isHide,
        willopen;

    public enum NewFeature
    {
        GunTrial,
        Endless,
    }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>
    /// A gun trial needs a non-zero MissionTrialId; without one the button reads OK and Go merely
    /// closes the popup.
    /// </summary>
    private bool LeadsSomewhere => newfeature == NewFeature.Endless || VSystem.instance.userData.MissionTrialId != 0;

    public void Show(NewFeature feature)
    {
        (newfeature, isHide, willopen) = (feature, false, false);
        Open();
        // Comes after Open because frame is null until Build has run.
        TweenScale.Play(frame.Object, 0f, 1f, ScaleSeconds, Ease.OutCubic);
    }

    public void Go()
    {
        // Leave reads this only when the shrinking ends, so Go still counts if Hide has already
        // begun.
        willopen = true;
        Hide();
    }

    public void Hide()
    {
        // A second call during the shrinking would start another tween; the flag stays set until
        // the next Show.
        if (!isHide)
        {
            isHide = true;
            TweenScale.Play(frame.Object, 1f, 0f, ScaleSeconds, Ease.OutCubic).Ended = Leave;
        }
    }

    public override void Refresh()
    {
        (int title, int firstLine, string symbol) =
            newfeature == NewFeature.GunTrial ? (5429, 5423, "gun") : (5430, 5426, "endless");
        frame.Title = VUtil.GetString(title);
        // Three consecutive texts with a blank line between them: 5423 to 5425 for the gun trial,
        // 5426 to 5428 for the endless mode.
        Des.Text = string.Join("\n\n", Enumerable.Range(firstLine, 3).Select(line => VUtil.GetString(line)));
        Banner.SpriteName = Symbols.SpriteName(symbol);
        go.SetText(LeadsSomewhere ? Say("Go") : Say("OK"));
    }

    protected override void Build()
    {
        frame = AddFrame("", 560f, DialogFrame.Chrome + 150f);
        SceneObject well = frame.Object.AddPlate("Banner", "well", frame.Body.LeftPart(BannerWidth)).Object;
        Banner = well.AddSymbol("Symbol", "gun", well.Room().Inset(Metrics.Margin), Palette.Signal);
        Des = frame.Object.AddText("Des", "", frame.Body.WithoutLeft(BannerWidth + Metrics.Inset), Palette.Bone);
        go = frame.Object.AddButton("BtnGo", Say("Go"), frame.ButtonPlaces(1)[0], Go, ButtonKind.Primary);
        frame.AddCloseButton(Hide);
    }

    protected override void OnBack() => Hide();

    private void Leave()
    {
        Close();
        if (willopen && newfeature == NewFeature.Endless)
        {
            GuiManager.instance.bigMap.GotoEndlessMission();
        }
        else if (willopen && LeadsSomewhere)
        {
            GuiManager.instance.bigMap.GotoGunTrialMission();
        }
    }
}
