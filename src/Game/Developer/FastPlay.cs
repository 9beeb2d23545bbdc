/*
 * Builds the developers' panel and lets other code read its inputs through static properties.
 * Place adds the component during the first loading if cheats are on, and Created then stores it
 * for instance; before that the properties give 0 or false. Step shows the panel on the open map
 * only, ShowHide folds its functions in and out, and reports share one text, which Tell replaces.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

/// <summary>The developers' panel on the map. Without their switch it does not exist, and its inputs read as neutral.</summary>
public sealed partial class FastPlay : Component
{
    private const float RowHeight = 30f;

    /// <summary>
    /// The slot makes its value with a factory, so it holds an empty box, into which Created puts
    /// the component later.
    /// </summary>
    private static readonly RunSlot<System.Runtime.CompilerServices.StrongBox<FastPlay?>> current = new(() => new());

    private SceneObject goFastPlay = null!,
        goFunctions = null!;
    private Button btnShowHide = null!;
    private TextInput lbInput = null!,
        lbUserType = null!;
    private Toggle cbTrial = null!,
        cbAchievement = null!;
    private Label infoTextView = null!;

    public static FastPlay? instance => current.Value.Value.OrNone();

    /// <summary>The battle to play in place of the chosen mission's; 0 for none.</summary>
    public static int missionID => int.TryParse(instance?.lbInput.Text, CultureInfo.InvariantCulture, out int id) ? id : 0;

    /// <summary><see cref="missionID"/> names a gun trial.</summary>
    public static bool isGunTrial => instance?.cbTrial.IsChecked ?? false;

    /// <summary>Every achievement counts as reached.</summary>
    public static bool isCheatAchievement => instance?.cbAchievement.IsChecked ?? false;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    public void ShowHide()
    {
        // Flipped first, because the button's text is chosen from the new state and names what the
        // next press will do.
        goFunctions.Active = !goFunctions.Active;
        btnShowHide.SetText(goFunctions.Active ? "Hide Cheats" : "Show Cheats");
        Tell(Information());
    }

    protected override void Created()
    {
        current.Value.Value = this;
        goFastPlay = Object.AddPanel("FastPlay", Object.Room()).Object;
        goFunctions = goFastPlay.AddCover("Functions", 0.96f).Object;
        Area top = goFastPlay.Room().WithoutTop(TopBar.Height + Metrics.Small).TopPart(40f);
        btnShowHide = goFastPlay.AddButton("BtnShowHideCheats", " ", top.Centre(150f, 40f), ShowHide);

        Area room = goFunctions.Room().WithoutTop(TopBar.Height + 44f).Inset(Metrics.Margin);
        ScrollView view = goFunctions.AddScroll("Information", room.WithoutLeft(400f));
        infoTextView = view.Content.AddText("Text", "", view.Content.Room().WithoutRight(Metrics.Gap).TopPart(900f));
        lbInput = goFunctions.AddInput("MissionId", Cell(0), "Mission id");
        lbUserType = goFunctions.AddInput("UserType", Cell(1), "User type");
        cbTrial = AddSwitch("Trial", "Gun trial", Cell(2));
        cbAchievement = AddSwitch("Achievement", "All achieved", Cell(3));
        // Cells 0 to 3 hold the two inputs and two switches above. The commands follow in their
        // own order, and a new control up there has to raise this number.
        int cell = 4;
        foreach ((string name, Action run) in Commands)
        {
            SceneObject card = goFunctions
                .AddCard($"Cheat{name.Replace(" ", "", StringComparison.Ordinal)}", Cell(cell++), run)
                .Object;
            card.AddLabel("Label", name, TypeScale.Caption, card.Room().Inset(Metrics.Small, 0f));
        }

        // Replaces the button's blank text and fills in the information. It also flips the
        // functions from the state in which they were built.
        ShowHide();

        // Cells run left to right in two columns: index 5 is in row 5 / 2 = 2, so 2 * (30 + 6) =
        // 72 units down, and in the right column, as 5 % 2 is 1.
        Area Cell(int index) =>
            room.LeftPart(388f).TopPart(RowHeight).Move(0f, -(index / 2) * (RowHeight + 6f)).Columns(2, 6f)[index % 2];
    }

    protected override void Step()
    {
        // Switches the child panel and not this component's own object, so that Step goes on
        // running and can bring the panel back.
        goFastPlay.Active = Game is { gameCurState: GameState.GAME_STATE_MAP, subMapState: SubMapState.MAP_STATE_NONE };
        // Logs the name of whatever control is pressed, on other screens too, as this does not
        // depend on the panel being shown.
        if (Pointer.WasPressed() && Touches.At(Pointer.Position) is { } control)
        {
            Log.Info($"{control.Name} Detected ");
        }
    }

    [LoadingStep(typeof(FirstLoading), 99, Order = 20)]
    private static void Place()
    {
        // Without cheats none of the three components below is made, so the log is not kept
        // either.
        if (Game.isUseCheat)
        {
            SceneObject root = UiRoot.Create("Developer", depth: 20).Object;
            root.Add<GlobalData>();
            root.Add<FastPlay>();
            root.Add<BoxLogs>();
        }
    }

    /// <summary>
    /// A snapshot taken at the call; the text on the panel does not follow later changes. Only user
    /// type 1 reads as "PayingUser", and any other number, 2 included, as "FreeUser".
    /// </summary>
    private static string Information() =>
        $"""
            ** ServerInfo **
            buildflavor: {BuildInfo.BuildFlavor}
            buildVersion: {BuildInfo.BuildVersion}
            cdnurl: {Game.downloadmanagerUrl}

            ** System info **
            ...
            ** BuildInfo **
            new user version: {DataPlayerDefault.CUR_NEW_USER_VERSION}

            ** UserInfo **
            new user version: {Player.newUserVersion}
            country: {Game.countryAutoDetect}
            usertype: {(Player.userType == 1 ? "PayingUser" : "FreeUser")}
            purchaseMoney: {Player.purchasedmoney}
            ** EventInfos **
            crtBattlePassCode: {EventStatics.instance.currentEventCodeNumer}
            crtCrossbowCode: {Game.EventStatics.currentMonkeyEventCodeNumer}
            ** Firebase RemoteConfig **
            {VSystem.hellow}
            ** ABTestFromFirebase **
            {Game.AllCampaignName}
            ** ABTestFromUserData **
            {string.Join('\n', Player.firebaseAbTestingInfo.Select(test => $"{test.Key}:{test.Value}"))}
            """;

    private void Tell(string text) => infoTextView.Text = text;

    /// <summary>
    /// The title leaves 60 units free for a toggle of 58. The toggle starts unchecked, so a cheat
    /// is off until someone presses it.
    /// </summary>
    private Toggle AddSwitch(string name, string title, Area place)
    {
        goFunctions.AddLabel($"{name}Title", title, TypeScale.Caption, place.WithoutRight(60f), Palette.Ash);
        return goFunctions.AddToggle($"cb{name}", place.RightPart(58f), isChecked: false);
    }
}
