/*
 * Shows a mail as plain text in a dialog and copies it to the clipboard. Show composes the text
 * into one string and opens the screen, Refresh writes that string into the label, and Copy hands
 * out the same string, so what is read and what is copied agree.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <summary>A mail that no mail program took, for the player to copy into his own.</summary>
[Template("Prefab/UI/MailDraft")]
public sealed class MailDraft : GameScreen
{
    private Label draft = null!;
    private Button copy = null!;
    private string mail = "";

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(string address, string subject, string body)
    {
        // The body's line endings all become \n. With no address and no subject the text would
        // begin with three line breaks, which TrimStart removes.
        mail = $"{address}\n{subject}\n\n{body.Trim().ReplaceLineEndings("\n")}".TrimStart();
        Open();
    }

    public override void Refresh()
    {
        draft.Text = mail;
        // Undoes the caption that Copy leaves behind.
        copy.SetText(Say("Copy"));
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Support"), 600f, 500f);
        frame.Object.AddText("Hint", Say("No mail program opened. Copy this into an e-mail."), frame.Body.TopPart(44f));
        SceneObject well = frame.Object.AddPlate("Well", "well", frame.Body.WithoutTop(48f)).Object;
        draft = well.AddText("Draft", "", well.Room().Inset(Metrics.Gap), Palette.Bone);
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnClose", Say("Close"), places[0], Close);
        copy = frame.Object.AddButton("BtnCopy", Say("Copy"), places[1], Copy, ButtonKind.Primary);
    }

    private void Copy()
    {
        Keyboard.Copy(mail);
        copy.SetText(Say("Copied"));
    }
}
