/*
 * Takes a message and an optional e-mail address from the player and sends both to the server in
 * one string. OnBtnYes refuses a blank message, shows the waiting notice and sends. The callback
 * closes the screen on success; otherwise it leaves the screen open with its text, so that the
 * player can try again.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>Mails what the player writes to the game server. It closes once that has arrived.</summary>
[Template("Prefab/UI/FeedBack")]
public sealed class GuiFeedBack : GameScreen
{
    private const int TextArrived = 5415,
        TextEmail = 320003;
    private const int MaxLength = 500;

    private TextInput fbInput = null!,
        emailInput = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void ShowFeedbackPopup() => Open();

    public void OnBtnYes()
    {
        if (string.IsNullOrWhiteSpace(fbInput.Text))
        {
            VSystem.Tell(fbInput.Hint);
            return;
        }

        VSystem.ShowPleaseWait();
        // RawStrToServerStr adds level, device and player id, with # between the fields. An e-mail
        // address without @ goes out as "na".
        HttpClient.instance!.RequestSentEmail(VSystem.instance.RawStrToServerStr(fbInput.Text, emailInput.Text), (code, _) =>
        {
            bool hasArrived = code == HttpClient.Ok;
            VSystem.Tell(hasArrived ? VUtil.GetString(TextArrived) : Say("Your message has not arrived. Try again later."));
            if (hasArrived)
            {
                // Only the message is cleared; the e-mail address stays in its input.
                fbInput.Text = "";
                Close();
            }
        });
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Feedback"), 560f, 380f);
        fbInput = frame.Object.AddInput(
            "fbInput",
            frame.Body.WithoutBottom(Metrics.TouchSize + Metrics.Small),
            Say("Enter your feedback")
        );
        fbInput.MaxLength = MaxLength;
        // The label that AddInput made is hidden before the property points to a new one inside
        // the box. The other way round, the new label would be hidden and the old one would stay.
        fbInput.Label!.Object.Active = false;
        fbInput.Label = fbInput.Object.AddText("Text", fbInput.Hint, fbInput.Object.Room().Inset(Metrics.Gap), Palette.Faint);
        emailInput = frame.Object.AddInput("emailInput", frame.Body.BottomPart(Metrics.TouchSize), VUtil.GetString(TextEmail));
        fbInput.Allows = emailInput.Allows = letter => letter != '#'; // It parts the mail's fields.
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnNo", Say("Cancel"), places[0], Close);
        frame.Object.AddButton("BtnSend", Say("Send"), places[1], OnBtnYes, ButtonKind.Primary);
    }
}
