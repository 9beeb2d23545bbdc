/*
 * Shows a gun's own picture and its damage in a region that the player can step through, with an
 * optional button that takes the skin off. SetData stores gun, mode and first region before it
 * opens the screen, because Refresh reads them. Stepping changes only CurRegion and redraws.
 * BtnUseClick is the one path that writes the player's data, and it then closes this screen and
 * the skin page and brings the shop up to date.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Skins;

/// <summary>A gun in its own look, with the damage that it has when it comes in a chosen region.</summary>
[Template("Prefab/UI/BigShop/SkinDetail")]
public sealed class ItemSkinDetail : GameScreen
{
    private DialogFrame frame = null!;
    private Sprite gunPic = null!;
    private Label curRegionText = null!;
    private ControlWeaponStats statDmg = null!;
    private Button btnUse = null!,
        btnClose = null!;
    private ItemConfig itemConfig = null!;
    private bool isViewOnly;

    /// <summary>
    /// At least 1: SetData raises a lower value to 1, and StepRegion clamps to it.
    /// </summary>
    public int CurRegion { get; private set; } = 1;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>Opens at the furthest region that the player has reached.</summary>
    public void SetData(ItemConfig gun, bool viewOnly)
    {
        (itemConfig, isViewOnly, CurRegion) = (gun, viewOnly, Math.Max(1, RegionManager.GetCurrentMaxUnlockedRegion()));
        Open();
    }

    public void NextRegionDmg() => StepRegion(1);

    public void PrevRegionDmg() => StepRegion(-1);

    /// <summary>Takes the gun's skin off.</summary>
    public void BtnUseClick()
    {
        // Index 0 is the gun's own look.
        VSystem.instance.userData.gunSkinData[itemConfig.picName].CurrentIndex = 0;
        VSystem.instance.isGameResourceChanged = true;
        Close();
        // The skin page need not exist, in which case there is nothing to close.
        GuiManager.instance.Existing<ControlItemSkin>()?.Close();
        GuiManager.instance.controlShop.RefreshAllItem();
        GuiManager.instance.controlShop.ctrInfoItemShop.PlayPicEff();
    }

    public override void Refresh()
    {
        SkinData looks = VSystem.instance.userData.gunSkinData[itemConfig.picName];
        frame.Title = VUtil.GetString(itemConfig.idName);
        gunPic.SpriteName = itemConfig.picName;
        gunPic.Object.Active = VUtil.CheckAtlatHaveSprite(gunPic);
        // Greyed out when the gun already wears its own look.
        btnUse.IsInteractable = looks.CurrentIndex != 0;
        // Both buttons were built on the same foot area, so Arrange has to place them by which
        // ones are shown.
        frame.Arrange((btnClose, true), (btnUse, !isViewOnly && looks.IsEnable(0)));
        curRegionText.Text = $"R{CurRegion}";
        // The signal colour marks the furthest unlocked region, so the player sees when a step
        // leaves it.
        curRegionText.Color = CurRegion == RegionManager.GetCurrentMaxUnlockedRegion() ? Palette.Signal : Palette.Bone;
        statDmg.SetData(itemConfig.idItem, CurRegion);
    }

    protected override void Build()
    {
        frame = AddFrame("", 600f, DialogFrame.Chrome + 260f);
        SceneObject stage = Stage.Add(frame.Object, frame.Body.WithoutBottom(Metrics.TouchSize + Metrics.Gap));
        gunPic = stage.AddSprite("GunPic", "", stage.Room().WithoutBottom(Stage.FootHeight / 2f).Centre(420f, 150f));
        Area row = frame.Body.BottomPart(Metrics.TouchSize);
        // Room for three squares of touch size and the two gaps between them: minus, region, plus.
        Area[] stepper = row.RightPart(3f * Metrics.TouchSize + 2f * Metrics.Hair).Columns(3, Metrics.Hair);
        statDmg = ControlWeaponStats.Add(frame.Object, ControlWeaponStats.GunStats.Damage, row.WithoutRight(164f));
        frame.Object.AddButton("BtnPrev", "−", stepper[0], PrevRegionDmg);
        curRegionText = frame.Object.AddLabel("CurRegion", "", TypeScale.Heading, stepper[1], align: TextAlign.Centre);
        frame.Object.AddButton("BtnNext", "+", stepper[2], NextRegionDmg);
        btnClose = frame.Object.AddButton("BtnClose", Say("Close"), frame.Foot, Close);
        btnUse = frame.Object.AddButton("BtnUse", Say("USE"), frame.Foot, BtnUseClick, ButtonKind.Primary);
    }

    private void StepRegion(int step)
    {
        // At region 1 a step back stays at 1. The upper end is MaxRegion, not the furthest
        // unlocked region, so damage in locked regions can be viewed. Math.Clamp throws if the
        // maximum is below the minimum, so MaxRegion must be 1 or more.
        CurRegion = Math.Clamp(CurRegion + step, 1, VSystem.instance.regionManager.MaxRegion);
        Refresh();
    }
}
