/*
 * Builds one side of the sync screen on a given plate and fills it with numbers. The constructor
 * lays out both faces of each slot in the same place: balances or a "no saved game" note, a button
 * or a "please wait" label. Show and ShowAction then pick one face each, so both must run before
 * the card is seen. The card keeps no numbers itself; SyncDataGui passes them in at each refresh.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Net;

/// <summary>One side of the sync screen: rank, gold and cash of a profile, and the button that makes it the one.</summary>
internal sealed class ProfileCard
{
    public const float Height = 256f;

    private const float RowHeight = 38f;
    private const int Unknown = -1;

    private readonly SceneObject groupInfo;
    private readonly Label level,
        golds,
        cashes,
        noDataInfo,
        waiting;
    private readonly Button button;

    public ProfileCard(SceneObject plate, string title, string buttonName, string action, Action clicked)
    {
        Area room = plate.Room().Inset(Metrics.Inset);
        // The top 28 hold the title and its line; the bottom 62 hold the 50 high button and a gap
        // of 12.
        Area middle = room.WithoutTop(28f).WithoutBottom(62f);
        plate.AddLabel("Title", title, TypeScale.Caption, room.TopPart(18f), Palette.Ash);
        plate.AddFill("Line", room.WithoutTop(23f).TopPart(1f), Palette.Edge, 0.6f);
        // Grouped so that one switch hides the rank and both balances together.
        groupInfo = plate.AddGroup("Info", middle).Object;
        Area rows = groupInfo.Room();
        level = groupInfo.AddLabel("Level", "", TypeScale.Headline, rows.WithoutBottom(2f * RowHeight));
        // The lowest 76 are two rows of 38: gold takes the upper one, cash the lower.
        golds = AddBalance("gold", rows.BottomPart(2f * RowHeight).TopPart(RowHeight));
        cashes = AddBalance("cash", rows.BottomPart(RowHeight));
        noDataInfo = plate.AddLabel("NoData", Say("No saved game"), TypeScale.Strong, middle, Palette.Faint, TextAlign.Centre);
        button = plate.AddButton(buttonName, action, room.BottomPart(50f), clicked, ButtonKind.Primary);
        waiting = plate.AddLabel(
            "Waiting",
            Say("Please wait"),
            TypeScale.Button,
            room.BottomPart(50f),
            Palette.Signal,
            TextAlign.Centre
        );
    }

    /// <summary>-1 stands for a number that is not known.</summary>
    public void Show(int rank, int gold, int cash)
    {
        // Only three unknown numbers make the card empty. With (12, -1, 300) the rows stay, and
        // gold reads "???".
        groupInfo.Active = (rank, gold, cash) != (Unknown, Unknown, Unknown);
        noDataInfo.Object.Active = !groupInfo.Active;
        button.SetKind(groupInfo.Active ? ButtonKind.Primary : ButtonKind.Second);
        level.Text = VUtil.ParseString(SyncDataGui.TextRank, [Figure(rank)]);
        golds.Text = Figure(gold);
        cashes.Text = Figure(cash);
    }

    public void ShowAction(bool isEnabled, bool isWaiting)
    {
        // Disabled and waiting are separate: while one side transfers, the other keeps its button
        // in view but disabled.
        button.IsInteractable = isEnabled;
        button.Object.Active = !isWaiting;
        waiting.Object.Active = isWaiting;
    }

    private static string Figure(int number) => number == Unknown ? "???" : VUtil.FormatNumberWithComma(number);

    private Label AddBalance(string currency, Area row)
    {
        groupInfo.AddIcon($"{currency}Icon", currency, row.LeftPart(34f).Centre(34f, 34f));
        return groupInfo.AddLabel(currency, "", TypeScale.Figure, row.WithoutLeft(44f));
    }
}
