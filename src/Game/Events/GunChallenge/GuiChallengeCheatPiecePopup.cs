/*
 * Lets a developer type in how many pieces of one skin the player has. Show takes the gun, the
 * skin's index and the total, from which Refresh makes the picture and the count. Applying writes
 * the number into the gun's SkinData and redraws the dialog, which stays open. Leaving it, by
 * button or by back, also brings an open challenge screen up to date.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.GunChallenge;

/// <summary>For developers: sets the collected pieces of a skin.</summary>
[Template("Prefab/UI/ChallengeCheatPiecePopup")]
public sealed class GuiChallengeCheatPiecePopup : GameScreen
{
    private SkinPicture skin = null!;
    private Label numofpiece = null!;
    private TextInput inputpiece = null!;
    private string gunname = "";
    private int skinindex,
        totalpiece;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    public void Show(string gun, int index, int total)
    {
        (gunname, skinindex, totalpiece) = (gun, index, total);
        // Refresh reads the three fields, so they are set before the screen opens.
        Open();
        inputpiece.Text = "";
    }

    /// <summary>Anything but a number changes nothing.</summary>
    public void OnBtnApplyClick()
    {
        // Both must hold: the text is a whole number that fits an int, and the player has skin
        // data for this gun. An empty text or "12a" fails at the first, and nothing is written.
        if (
            int.TryParse(inputpiece.Text, CultureInfo.InvariantCulture, out int pieces)
            && Game.userData.gunSkinData.TryGetValue(gunname, out SkinData? looks)
        )
        {
            looks.SetPart(skinindex, pieces);
            Game.isGameResourceChanged = true;
            Refresh();
        }
    }

    public void OnBtnExitClick()
    {
        Close();
        // A challenge screen that is open goes to its page of skins and redraws, so its rows
        // follow the new count. Otherwise there is nothing to update.
        if (GuiManager.instance.Existing<GuiChallengeEvent>() is { IsOpen: true } screen)
        {
            screen.Update_Screen_Skin();
        }
    }

    public override void Refresh()
    {
        skin.Show($"{gunname}_{skinindex}");
        numofpiece.Text = $"{Game.GetCurrentSkinPiece(gunname, skinindex)}/{totalpiece}";
    }

    protected override void OnBack() => OnBtnExitClick();

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Pieces"), 480f, 360f);
        Area body = frame.Body;
        skin = SkinPicture.Add(frame.Object, "skin", body.TopPart(100f).Centre(208f, 74f));
        numofpiece = frame.Object.AddLabel(
            "numofpiece",
            "",
            TypeScale.Figure,
            body.WithoutTop(104f).TopPart(28f),
            align: TextAlign.Centre
        );
        inputpiece = frame.Object.AddInput("inputpiece", body.BottomPart(Metrics.TouchSize), Say("Input num of pieces"));
        Area[] buttons = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnExit", Say("Cancel"), buttons[0], OnBtnExitClick);
        frame.Object.AddButton("BtnApply", Say("OK"), buttons[1], OnBtnApplyClick, ButtonKind.Primary);
    }
}
