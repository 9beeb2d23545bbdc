using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>Lucy says a line. One click finishes the typing, the next goes on.</summary>
public sealed class INodeNPCTalk : INode
{
    /// <summary>In the control id of every spoken line.</summary>
    public const string Mark = "NPCTALK";

    private NPCGirl? npcGirl;
    private bool isCompleteTextEffect,
        keepsPanel;

    public override void Active(ConfigStoryLine table)
    {
        npcGirl = GuiManager.instance.Get<NPCGirl>();
        ListenForLife(npcGirl.tweenTextMatrix, nameof(TweenTextMatrix.OnComplete), OnCompleteTextEffect);
        ListenForLife(npcGirl, nameof(NPCGirl.Clicked), OnClickNPC);
        StoryLineConfig row = table.GetConfigByIdControl(controlId)!;
        npcGirl.Show(row.stringTipId, isAbove: row.sideText == "T");
        base.Active(table);
    }

    /// <summary>A change of language destroys the panel. The engine then places a new node.</summary>
    protected override void Step()
    {
        if (isActive && !npcGirl.Exists())
        {
            Remove();
        }
    }

    protected override void Destroyed()
    {
        if (!keepsPanel)
        {
            npcGirl.OrNone()?.Close();
        }

        base.Destroyed();
    }

    private void OnCompleteTextEffect() => isCompleteTextEffect = true;

    private void OnClickNPC()
    {
        if (!isCompleteTextEffect)
        {
            npcGirl!.tweenTextMatrix.CompleteEff();
        }
        else if (isActive)
        {
            keepsPanel = Stories.IsSameTypeNPCGirl(this, Mark);
            End(false);
        }
    }
}
