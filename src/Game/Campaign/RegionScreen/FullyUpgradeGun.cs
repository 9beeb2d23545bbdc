/*
 * Presents the MP5 in two steps within one dialog: a talk page, then the turning gun. Build makes
 * both pages and the one button they share. Opening starts on the talk page, and Turn changes the
 * state, the visible page and the button's caption together. The second click closes the dialog
 * and, if the region map has an icon for special missions, points the highlight at it.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Brings the gun that was upgraded for free, and then shows what it is meant for.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/FullUpgradeGun")]
public sealed class FullyUpgradeGun : GameScreen
{
    private SceneObject goTalk = null!,
        goGun = null!;
    private Label lbTextBtn = null!;
    private State state;

    private enum State
    {
        Talk,
        Gun,
    }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override bool ShowsGun3D => true;

    public void Show() => Open();

    public void OnDialogClick()
    {
        // The first click only turns the page; the return keeps the same click from closing the
        // dialog as well.
        if (state == State.Talk)
        {
            Turn(State.Gun);
            return;
        }

        Close();
        // Without a map, or without such an icon on it, the dialog just closes.
        if (GuiManager.instance.guiRegionMapController.regionMap?.GetIcon(RegionMissionType.Special) is { } special)
        {
            GuiManager.instance.highlightNode.Show(
                special,
                new Vector3(special.Get<Widget>()!.Size, 0f),
                0,
                Say("Select Spec Ops")
            );
        }
    }

    /// <summary>
    /// Each opening starts with the talk, since state would otherwise still be Gun from the last
    /// time.
    /// </summary>
    protected override void Opening() => Turn(State.Talk);

    /// <summary>
    /// Back acts as the button does, so on the talk page it leads on to the gun and does not close.
    /// </summary>
    protected override void OnBack() => OnDialogClick();

    protected override void Build()
    {
        ItemConfig gun = ConfigManager.instance.configItem.GetConfigByID(GUNID.MP5)!;
        DialogFrame frame = AddFrame(VUtil.GetString(gun.idName), 560f, 340f);
        goTalk = frame.Object.AddGroup("goTalk", frame.Body).Object;
        goTalk.AddIcon("Medal", "medal", goTalk.Room().LeftPart(150f).Centre(Metrics.IconLarge * 1.4f, Metrics.IconLarge * 1.4f));
        goTalk.AddText(
            "Text",
            Say(
                "Thirty nights, and the Old Quay still stands. The quartermaster has sat up with your gun. Every part of it is the best he has, and he wants nothing for it."
            ),
            goTalk.Room().WithoutLeft(160f).Inset(0f, 40f),
            Palette.Bone
        );
        goGun = frame.Object.AddGroup("goGun", frame.Body).Object;
        GunTurntable.Add(goGun, "Gun", goGun.Room()).Show(gun);

        // The caption is blank only until Turn writes it; the label below the button's face is
        // kept for that.
        Button button = frame.Object.AddButton("BtnDialog", " ", frame.Foot, OnDialogClick, ButtonKind.Primary);
        lbTextBtn = button.Face!.Child("Label")!.Get<Label>()!;
    }

    private void Turn(State next)
    {
        state = next;
        goTalk.Active = state == State.Talk;
        goGun.Active = state == State.Gun;
        lbTextBtn.Text = Say(state == State.Talk ? "Get it FOR FREE" : "EQUIP NOW");
    }
}
