/*
 * Congratulates the player on a drone from the exchange: Build lays out the dialog with an empty
 * icon, and Show fills in the drone, plays the reward sound and opens it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>The exchange hands its drone over.</summary>
[Template("Prefab/UI/Mod/DroneReceivePopup")]
public sealed class DroneReceivePopup : GameScreen
{
    private const int TextReceived = 10543;

    private ModIcon droneIcon = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(int droneid)
    {
        // The id must have a row in configMod, since ModIcon.Show reads the record without a null
        // check. Build must have run by now, as it creates droneIcon.
        droneIcon.Show(ConfigManager.instance.configMod.GetModConfigById(droneid)!);
        SoundManager.instance.PlayAudio2D("Sound/Interface/Reward");
        Open();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("CONGRATULATIONS!"), 500f, 320f);
        droneIcon = ModIcon.Add(frame.Object, frame.Body.LeftPart(170f).Centre(170f, 170f));
        frame.Object.AddText("Text", VUtil.GetString(TextReceived), frame.Body.WithoutLeft(190f), Palette.Bone);
        frame.Object.AddButton("BtnOK", Say("OK"), frame.ButtonPlaces(1)[0], Close, ButtonKind.Primary);
    }
}
