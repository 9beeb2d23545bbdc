/*
 * Asks for a rating, routes the answer, and opens pages and mails outside the game. ShowRatingGame
 * queues a popup, AskForRating shows the star box when its turn comes, and Rate leads to
 * OpenStoreToRate or OpenMailToFeedback. Both end in OpenURL, which tells the player if no program
 * takes the address.
 */
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Asking what the player thinks: five stars lead to the store's page, fewer to a mail.</summary>
public sealed partial class VSystem
{
    /// <summary>
    /// Ids of texts, looked up with VUtil.GetString.
    /// </summary>
    private const int TitleRating = 5324;
    private const int TextRating = 5339;
    private const int TextWriteHere = 5327;
    private const int AllStars = 5;

    /// <summary>
    /// OpenURL and VUtil.CheckPackageAppIsPresent both go through this, so replacing it changes how
    /// the game opens addresses and finds programs.
    /// </summary>
    public IApps Apps { get; set; } = new DesktopApps();

    /// <summary>The id that servers, feedback and crash reports know the player by.</summary>
    public string GetUserId() => userData.IsGGIDNull() ? userData.udid : userData.ggid;

    /// <summary>Opens an address in another program. Where there is none, the player can at least read it.</summary>
    public void OpenURL(string address) =>
        Apps.Open(address, () =>
            GuiManager.instance.Notify.Show(
                string.Format(
                    UiScreen.Say("Cannot open {0}"),
                    address.StartsWith("mailto:", StringComparison.Ordinal) ? address.Split('?')[0] : address
                )
            )
        );

    /// <summary>For an address from a link or a server: anything but a web page is dropped.</summary>
    public void OpenWebPage(string? address)
    {
        // TryCreate is false for null, empty and relative addresses, so these are dropped too. The
        // test of the scheme keeps out absolute addresses of other kinds, such as file or mailto.
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? link) && link.Scheme is "http" or "https")
        {
            OpenURL(address);
        }
    }

    public void OpenStoreToRate() => OpenURL(NetworkInfos.StorePage);

    public void ShowRatingGame()
    {
        // Checked when the popup is queued, and not again when it is shown.
        if (ServerConfigManager.instance.AllowShowRating)
        {
            PopupController.Instance.Push(
                _ => AskForRating(),
                POPUP_NAME.GAMERATING,
                POPUP_TYPE.MESSAGEBOX,
                DISPLAY_TYPE.REGIONMAP
            );
        }
    }

    public void OpenMailToFeedback()
    {
        string rule = new('-', 42);
        string body = $"""
            {VUtil.GetString(TextWriteHere)} ...



            {rule}
            We'd love to know how we make Sable Fen better.{" "}

            {rule}
            Sent from {DeviceInfo.Model}
            OS Version: {DeviceInfo.OperatingSystem}
            Id: {GetUserId()}
            Country :{countryAutoDetect}
            Game Lang :{(Country_Use_Lang)userData.langUse}
            Version: {buildVersionStr}

            """;
        // Subject and body are escaped, because a raw & or line break in them would cut the query
        // short. The line endings become \n first, so that the escaped body does not depend on how
        // the source text was saved.
        OpenURL(
            $"mailto:{NetworkInfos.Settings.FeedbackAddress}?subject={VUtil.MyEscapeURL("Feedback Sable Fen")}&body={VUtil.MyEscapeURL(body.ReplaceLineEndings("\n"))}"
        );
    }

    /// <summary>The feedback screen's text as the mail service takes it.</summary>
    public string RawStrToServerStr(string userInputStr, string emailAddress) =>
        string.Join(
            '#',
            userInputStr,
            $"Level: {level};Golds: {payMoney};Cashes: {gameMoney}",
            $"{DeviceInfo.Model}; RAM:{DeviceInfo.MemoryMegabytes}",
            GetUserId(),
            emailAddress.Contains('@', StringComparison.Ordinal) ? emailAddress : "na"
        );

    private void AskForRating()
    {
        ControlMap2D map = GuiManager.instance.bigMap;
        VMessageBox box = VMessageBox.instance;
        // Stays set while the box is up. Both buttons end in the local Close, which clears it.
        map.isOpenningRateAppDialog = true;
        box.Show(
            VMessageType.CustomRateApp,
            VUtil.GetString(TitleRating),
            VUtil.GetString(TextRating),
            Rate,
            Close,
            txtYes: "OK",
            txtNo: "Close"
        );

        void Rate()
        {
            // Read before Close, while the box still shows the player's choice.
            int stars = box.CountHilightStar();
            if (stars == AllStars)
            {
                OpenStoreToRate();
            }
            else
            {
                OpenMailToFeedback();
            }

            Close();
            // Set after OK with any number of stars; closing the box without OK leaves it as it
            // was.
            userData.isRate5OK = true;
            isGameResourceChanged = true;
            TrackingManager.LogRatingGame(stars, AllStars, LogDashboard.FACEBOOK | LogDashboard.APPSFLYER);
        }

        void Close()
        {
            box.OnCloseRatingPopup();
            box.Hide();
            map.isOpenningRateAppDialog = false;
        }
    }
}
