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
public sealed class FullyUpgradeGun : Component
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

    [Template("Prefab/UI/GuiManager/_UICamera/FullUpgradeGun")]
    private static SceneObject Build() => New<FullyUpgradeGun>("FullUpgradeGun");

    public void Show()
    {
        Object.Active = true;
        Turn(State.Talk);
        Object.Child("Frame")!.PopIn();
    }

    public void OnDialogClick()
    {
        if (state == State.Talk)
        {
            Turn(State.Gun);
            return;
        }

        VSystem.instance.EquipedItems(DataPlayerDefault.Default_SlotEqui1, GUNID.MP5);
        Object.Active = false;
        if (GuiManager.instance.guiRegionMapController.regionMap?.GetIcon(RegionMissionType.Special) is { } special)
        {
            GuiManager.instance.highlightNode.Show(special, Say("Select Spec Ops"));
        }

        PopupController.Instance.Pop();
    }

    protected override void Created()
    {
        Object.Get<Panel>()!.SortOrder = 5;
        Object.AddCover("Cover");
        Object.OnBack(OnDialogClick);
        SceneObject frame = Object.AddPlate("Frame", "panel", Object.Room().Centre(560f, 340f)).Object;
        frame.AddFill("Rim", frame.Room().TopPart(3f), Palette.Signal);
        Area column = frame.Room().Inset(Metrics.Margin);
        ItemConfig gun = ConfigManager.instance.configItem.GetConfigByID(GUNID.MP5)!;
        frame.AddLabel("Title", VUtil.GetString(gun.idName), TypeScale.Heading, column.TopPart(28f));

        Area page = column.WithoutTop(40f).WithoutBottom(62f);
        goTalk = frame.AddGroup("goTalk", page).Object;
        goTalk.AddIcon("Medal", "medal", goTalk.Room().LeftPart(150f).Centre(Metrics.IconLarge * 1.4f, Metrics.IconLarge * 1.4f));
        goTalk.AddText(
            "Text",
            Say(
                "Thirty nights, and the Old Quay still stands. The quartermaster has sat up with your gun. Every part of it is the best he has, and he wants nothing for it."
            ),
            goTalk.Room().WithoutLeft(160f).Inset(0f, 40f),
            Palette.Bone
        );
        goGun = frame.AddGroup("goGun", page).Object;
        GunTurntable.Add(goGun, "Gun", goGun.Room()).Show(gun);

        Button button = frame.AddButton("BtnDialog", " ", column.BottomPart(50f), OnDialogClick, ButtonKind.Primary);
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
