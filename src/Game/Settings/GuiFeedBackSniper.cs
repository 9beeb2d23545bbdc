/*
 * Asks for stars on four questions in a dialog and remembers that it has done so. Show queues the
 * dialog for the world map, Opening clears the rows, and OnBtnSubmit copies the stars to
 * dataScore. Skip and OK both close the screen, and Closed then marks the player as asked, saves,
 * and takes the icon off the map.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Settings;

/// <summary>Four questions after the last sniper mission, asked once.</summary>
[Template("Prefab/UI/FeedBackSniper")]
public sealed class GuiFeedBackSniper : GameScreen
{
    /// <summary>
    /// The questions' texts have consecutive ids, 5491 to 5494, and Title follows at 5495. A fifth
    /// question would therefore show the title's text.
    /// </summary>
    private const int FirstQuestion = 5491,
        Questions = 4,
        Title = 5495,
        Text = 5496;

    private QuestionSniper[] question = [];

    /// <summary>The stars that were submitted; 0 for a question left open.</summary>
    public int[] dataScore { get; private set; } = new int[Questions];

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public static bool IsShowFeedBackSniper() => !VSystem.instance.userData.isFeedBackSniper;

    /// <summary>It waits for the map.</summary>
    public static void Show()
    {
        // Keeps a second call from queuing the same popup while one is waiting.
        if (!PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.FEEDBACKSNIPER))
        {
            PopupController.Instance.Push(
                _ => GuiManager.instance.feedBackSniper.Open(),
                POPUP_NAME.FEEDBACKSNIPER,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }
    }

    public void OnBtnSubmit()
    {
        // A copy of the rows' scores at this moment. Skip does not come here, so it leaves
        // dataScore as it was.
        dataScore = [.. question.Select(row => row.score)];
        Close();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(VUtil.GetString(Title), 520f, 380f);
        frame.Object.AddLabel("txtDis", VUtil.GetString(Text), TypeScale.Body, frame.Body.TopPart(24f), Palette.Ash);
        question =
        [
            .. frame
                .Body.WithoutTop(34f)
                .Rows(Questions, Metrics.Hair)
                .Select((place, i) => QuestionSniper.Add(frame.Object, $"Question{i}", place)),
        ];
        for (int i = 0; i < Questions; i++)
        {
            question[i].txtQuest.Text = VUtil.GetString(FirstQuestion + i);
        }

        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnNo", Say("Skip"), places[0], Close);
        frame.Object.AddButton("BtnSubmit", Say("OK"), places[1], OnBtnSubmit, ButtonKind.Primary);
    }

    protected override void Opening() => Array.ForEach(question, row => row.OnBtnUncheckClick(""));

    protected override void Closed()
    {
        // Runs after Skip as well, so a player who skipped is not asked again. The flags are set
        // before SaveGame so that the save contains them.
        VSystem game = VSystem.instance;
        game.userData.isFeedBackSniper = game.isGameResourceChanged = true;
        game.SaveGame();
        GuiManager.instance.bigMap.RemoveSniperIcon();
    }
}
