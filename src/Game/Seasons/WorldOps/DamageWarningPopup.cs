using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The gun is too weak for the difficulty: upgrade it, or go anyway.</summary>
[Template("Prefab/UI/WorldOps/DamageWarningPopup")]
public sealed class DamageWarningPopup : GameScreen
{
    private BattleRequireItem damRequiredItem2 = null!;
    private Sprite picture = null!;
    private int gunId;
    private Action? goAnyway;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(ItemConfig gun, BattleRequirement damage, Action play)
    {
        (gunId, goAnyway) = (gun.idItem, play);
        Open();
        picture.SpriteName = GunSprites.SpriteName(gun.picName);
        damRequiredItem2.SetUp(damage, showName: true);
    }

    public void UpgradeGunOnClick()
    {
        Close();
        GuiManager.instance.controlShop.ShowShop(gunId);
        GuiManager.instance.controlShop.ShowUpgradePart(true, null, GunPartType.Ammo);
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Damage too low"), 540f, 340f);
        frame.AddCloseButton(Close);
        picture = frame.Object.AddSprite("Gun", "", frame.Body.TopPart(90f).Centre(234f, 83f));
        frame.Object.AddText(
            "Text",
            Say("This gun is weak for what waits out there. Better parts would help."),
            frame.Body.WithoutTop(96f).TopPart(46f),
            Palette.Ash
        );
        damRequiredItem2 = BattleRequireItem.Add(frame.Object, "Damage", frame.Body.BottomPart(40f));
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnGoAnyway", Say("Go anyway"), places[0], () =>
        {
            Close();
            goAnyway?.Invoke();
        });
        frame.Object.AddButton("BtnUpgradeGun", Say("UPGRADE"), places[1], UpgradeGunOnClick, ButtonKind.Primary);
    }
}
