using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Services;

/// <summary>Five kinds of trouble, each of which begins a mail that says who is writing.</summary>
[Template("Prefab/UI/CustomerSupport")]
public sealed class CustomerSupport : GameScreen
{
    private const string crlf = "\r\n";
    private const float RowHeight = 52f;

    /// <summary>Made for the first mail of a run. It outlasts the screen, which a change of language destroys.</summary>
    private static readonly RunSlot<string> mailbody = new(CreateMailBody);

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show() => Open();

    public void Hide() => Close();

    public static void SendMailToCS(string title)
    {
        (string address, string body) = (NetworkInfos.Settings.SupportAddress, mailbody.Value);
        VSystem.instance.Apps.Open($"mailto:{address}?subject={VUtil.MyEscapeURL(title)}&body={VUtil.MyEscapeURL(body)}", () =>
            GuiManager.instance.Get<MailDraft>().Show(address, title, body)
        );
    }

    protected override void Build()
    {
        (string Name, string Caption, string Subject)[] topics =
        [
            ("BtnDataError", Say("My progress is lost or wrong"), "Data error"),
            ("BtnPaymentError", Say("A purchase went wrong"), "Payment error"),
            ("BtnBug", Say("I found a bug"), "Other bug"),
            ("BtnGamePlayHelp", Say("I need help playing"), "Gameplay help"),
            ("BtnImproveGame", Say("I have an idea"), "Idea to improve game"),
        ];
        DialogFrame frame = AddFrame(Say("Support"), 480f, 124f + topics.Length * (RowHeight + Metrics.Gap));
        frame.AddCloseButton(Hide);
        frame.Object.AddText("Hint", Say("Choose a topic to write to us."), frame.Content.TopPart(30f));
        foreach ((int row, (string name, string caption, string subject)) in topics.Index())
        {
            Area place = frame.Content.WithoutTop(38f + row * (RowHeight + Metrics.Gap)).TopPart(RowHeight);
            frame.Object.AddButton(name, caption, place, () => SendMailToCS($"[SABLE FEN] {subject}"));
        }
    }

    private static string CreateMailBody()
    {
        VSystem game = VSystem.instance;
        return $"""



            ---------------------------------
            Id :{game.GetUserId()}
            Device: {DeviceInfo.Model}
            OS Version: {DeviceInfo.OperatingSystem}
            Lang :{LocaleCountry.OfUser.LanguageName}
            Game Lang :{(Country_Use_Lang)game.userData.langUse}
            Country :{game.countryAutoDetect}
            Version: {game.buildVersionStr}
            ----------DO NOT DELETE----------

            """.ReplaceLineEndings(crlf);
    }
}
