/*
 * Shows a short radio message before an AR mission, or starts the mission straight away. Show
 * picks the text by the saved count of starts and either opens the dialog or calls NPC_OnClick
 * itself, so both paths raise the same count and end in OpenARMission. BACK only closes: the count
 * stays, and a scripted line comes again next time.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>A word on the radio before an AR battle: the first three times, and later only now and then.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/NpcAR")]
public sealed class NPCTextController : GameScreen
{
    private const int ScriptedLines = 3;

    private static readonly int[] textIDs = [5555, 5567, 5568, 5569, 5570, 5571, 5572, 5573];

    /// <summary>Battles that begin without a word before the next random line.</summary>
    private int countStep = Rng.Range(2, 4);
    private int line;
    private Label words = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show()
    {
        line = Math.Max(0, VSystem.instance.userData.countClickAR);
        if (line < ScriptedLines)
        {
            Open();
        }
        else if (countStep > 0)
        {
            // With countStep at 2, two battles start in silence and the third one speaks.
            countStep--;
            NPC_OnClick();
        }
        else
        {
            countStep = Rng.Range(2, 4);
            // Until here line holds the raw count, which may lie past the end of textIDs. Refresh
            // uses it as an index, so it is replaced before Open; the draw starts at 3 to leave
            // out the scripted lines.
            line = Rng.Range(ScriptedLines, textIDs.Length);
            Open();
        }
    }

    public void NPC_OnClick()
    {
        Close();
        VSystem.instance.userData.countClickAR++;
        VSystem.instance.isGameResourceChanged = true;
        GuiManager.instance.bigMap.OpenARMission();
    }

    public override void Refresh() => words.Text = VUtil.GetString(textIDs[line]);

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Room sweep"), 480f, DialogFrame.Chrome + 84f);
        SceneObject well = frame.Object.AddPlate("Scanner", "well", frame.Body.LeftPart(84f)).Object;
        well.AddSymbol("Symbol", "scan", well.Room().Inset(Metrics.Inset), Palette.Sea);
        words = frame.Object.AddText("Words", "", frame.Body.WithoutLeft(84f + Metrics.Inset), Palette.Bone);
        Area[] buttons = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnLater", Say("BACK"), buttons[0], Close);
        frame.Object.AddButton("BtnSweep", Say("Go"), buttons[1], NPC_OnClick, ButtonKind.Primary);
    }
}
