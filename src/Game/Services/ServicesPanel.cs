/*
 * Builds a hidden board of test controls and live readings, which exists only when cheats are on.
 * Created lays out the left column row by row, then the state text beneath it and the event list
 * to the right. Step toggles the board and, while it is open, rewrites the state and refreshes the
 * list when the events differ. The controls reach the local services by casting what the game
 * currently uses, so with another implementation in place they do nothing.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>The developers' switchboard for the local stand-ins, on F9: what they were told, and what they can be made to answer.</summary>
public sealed class ServicesPanel : Component
{
    private const float RowHeight = 34f;
    private const float LeftWidth = 330f;
    private const float LineHeight = 44f;

    private SceneObject board = null!;
    private Label state = null!;
    private ScrollView events = null!;
    private WidgetList<Label> lines = null!;
    /// <summary>
    /// The events now on display, newest first; Step compares against them to see whether the list
    /// must be rebuilt.
    /// </summary>
    private string[] shown = [];
    /// <summary>
    /// Rows handed out so far in the left column; it only grows, and NextRow is what advances it.
    /// </summary>
    private int rows;

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Null when the game uses another attribution service; callers must allow for that, as they
    /// must with House.
    /// </summary>
    private static LocalAttribution? Attribution => Game.appsflyerManager.Service as LocalAttribution;

    private static MediationManager Ads => Game.adsController.mediationManager;

    private static HouseAds? House => Ads.Sdk as HouseAds;

    [LoadingStep(typeof(FirstLoading), 99, Order = 21)]
    public static void Place()
    {
        if (Game.isUseCheat)
        {
            SceneObject root = UiRoot.Create("Services", depth: 21).Object;
            root.Add<GlobalData>();
            root.Add<ServicesPanel>();
        }
    }

    protected override void Created()
    {
        board = Object.AddPanel("Switchboard", Object.Room()).Object;
        board.AddFill("Ground", board.Room(), Palette.Plate).Object.Add<TouchArea>();
        AddInput("Link", "Open a link (JSON)", data => Attribution?.OpenLink(data));
        AddInput("Push", "Push message (key=value;...)", data =>
            (Game.firebaseMsgController.Service as LocalPushMessages)?.Deliver(data)
        );
        // Passing isImmediately sets the age limit to zero, so an edited configuration file is
        // read at once instead of the stored copy.
        AddButtons(
            ("Fetch config", () => Game.RequestFetchAndApplyRemoteConfig(isImmediately: true)),
            ("Clear events", () => Attribution?.Clear())
        );
        AddButtons(
            ("Country", () => AskCountry(LocaleCountry.Fault.None)),
            ("Error", () => AskCountry(LocaleCountry.Fault.Error)),
            ("No JSON", () => AskCountry(LocaleCountry.Fault.NoJson))
        );
        AddSwitch("CloudMissing", "Cloud services fail at next start", LocalCloudServices.IsMissing, isOn =>
            LocalCloudServices.IsMissing = isOn
        );
        // Steps through the faults and wraps from the last to the first: with four values, 3 + 1
        // gives 0. This relies on the enum being numbered from 0 without gaps. Without HouseAds
        // nothing is evaluated or assigned.
        AddButtons(
            ("Next ad fault", () => House?.Fault = (HouseAdFault)(((int)House.Fault + 1) % Enum.GetValues<HouseAdFault>().Length))
        );
        AddSwitch("Privacy", "Privacy options required", Ads.isPrivacyOptionsRequired(), isOn =>
            (Ads.Consent as LocalAdConsent)?.PrivacyOptions = isOn
                ? PrivacyOptionsStatus.Required
                : PrivacyOptionsStatus.NotRequired
        );

        Area room = board.Room().Inset(Metrics.Gap);
        // Placed below the rows by their count, so every input, button row and switch must be
        // added before this; a row added later would overlap the text.
        state = board.AddText(
            "State",
            "",
            room.LeftPart(LeftWidth).WithoutTop(rows * (RowHeight + Metrics.Hair) + Metrics.Small)
        );
        Area right = room.WithoutLeft(LeftWidth + Metrics.Inset);
        board.AddSection("EventsTitle", "Attribution events, newest first", right.TopPart(24f));
        events = board.AddScroll("Events", right.WithoutTop(30f));
        // The list calls this for a row by its number; the offset is negative because rows run
        // downwards, each one line height and a hair below the last.
        lines = new(row =>
            events.Content.AddText(
                $"Event{row}",
                "",
                events.Content.Room().TopPart(LineHeight).Move(0f, -row * (LineHeight + Metrics.Hair)),
                Palette.Bone
            )
        );
        // Hidden only once it is fully built, so the board starts closed.
        board.Active = false;
    }

    protected override void Step()
    {
        // The exclusive or flips the board on a press and leaves it alone otherwise. The component
        // sits on the parent object, not on the board, so it still sees the key while the board is
        // hidden.
        board.Active ^= Keyboard.ConsumePress(Key.F9);
        // State and Attribution go through the game instance, so nothing below may run without
        // one.
        if (!board.Active || VSystem.instance == null)
        {
            return;
        }

        state.Text = string.Join('\n', State());
        string[] latest = [.. (Attribution?.Events ?? []).Reverse()];
        // Rebuilding only on a difference keeps the scroll position; a reset at each step would
        // make the list impossible to scroll.
        if (!latest.SequenceEqual(shown))
        {
            lines.Show(shown = latest, (line, text) => line.Text = text);
            events.Reset();
        }
    }

    private static IEnumerable<string> State() =>
        [
            $"Ad fault: {House?.Fault}",
            $"Country: {Game.countryAutoDetect}",
            $"Cloud services ready: {FirebaseManager.Instance.IsReady}",
            $"Remote keys: {string.Join(", ", FirebaseManager.Instance.RemoteConfig.Keys)}",
            .. Game.userData.firebaseAbTestingInfo.Select(test => $"Group in {test.Key}: {test.Value}"),
            Game.userData.abTestingManager.Summary,
            $"Pushed: {Game.firebaseMsgController.bonusTitle} {Game.firebaseMsgController.bonusRawData}",
            .. Game.notificationManager.mapIntervals.Select(reminder =>
                FormattableString.Invariant($"Reminder {reminder.Key}: {reminder.Value:ddd HH:mm:ss}")
            ),
        ];

    /// <summary>
    /// The fault is set before the request and stays until another button replaces it; "Country"
    /// passes None and so clears an earlier one.
    /// </summary>
    private static void AskCountry(LocaleCountry.Fault fault)
    {
        (AutoDetectCountry.instance.Service as LocaleCountry)?.Failure = fault;
        AutoDetectCountry.instance.StartGetCountryCode();
    }

    private void AddInput(string name, string hint, Action<string> submitted) =>
        board.AddInput(name, NextRow(), hint, submitted).MaxLength = 1000;

    /// <summary>
    /// The buttons share one row, split into as many columns as there are buttons. Object names
    /// drop the spaces: "Fetch config" becomes "BtnFetchconfig", so captions should differ by more
    /// than spaces.
    /// </summary>
    private void AddButtons(params (string Caption, Action Run)[] buttons)
    {
        foreach (((string caption, Action run), Area place) in buttons.Zip(NextRow().Columns(buttons.Length, Metrics.Hair)))
        {
            board.AddButton($"Btn{caption.Replace(" ", "", StringComparison.Ordinal)}", caption, place, run);
        }
    }

    /// <summary>
    /// The label gives up 62 on the right for a toggle 58 wide, which leaves a gap of 4. isOn is
    /// only the starting position: a change made elsewhere does not move the toggle.
    /// </summary>
    private void AddSwitch(string name, string title, bool isOn, Action<bool> changed)
    {
        Area row = NextRow();
        board.AddLabel($"{name}Title", title, TypeScale.Strong, row.WithoutRight(62f), Palette.Ash);
        board.AddToggle(name, row.RightPart(58f), isOn, changed);
    }

    /// <summary>
    /// Each call uses up a row: the first lies at offset 0, the second at 34 plus a hair further
    /// down. Call it once per row and keep the result, as AddSwitch does for its two parts.
    /// </summary>
    private Area NextRow() =>
        board.Room().Inset(Metrics.Gap).LeftPart(LeftWidth).TopPart(RowHeight).Move(0f, -rows++ * (RowHeight + Metrics.Hair));
}
