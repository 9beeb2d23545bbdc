using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tutorial;

/// <summary>Waits for a click, a drag or a press on its own object.</summary>
public sealed class INodeUIInteractive : INode
{
    public bool isSendMessage;

    /// <summary>The action that follows, if it is sent; or a check that ends the whole story on a click.</summary>
    public string _message = "";
    public INTERACTIVE interactive;

    /// <summary>Its x is how far one drag event must go.</summary>
    public Vector2 valueDrag;
    public bool isActiveDarkNode,
        isEnableBoxCol;
    public TouchArea? box;

    private TutorialDarkNode? overlay;

    public enum INTERACTIVE
    {
        ONCLICK,
        ONDRAG,
        ONPRESS,
    }

    public override void Active(ConfigStoryLine table)
    {
        if (isActiveDarkNode)
        {
            overlay = TutorialManager.tutorialDarkNode;
            overlay.Show(box, table.GetConfigByIdControl(controlId)!);
        }

        if (isEnableBoxCol)
        {
            box?.On = true;
        }

        base.Active(table);
    }

    public void OnClick()
    {
        if (Awaits(INTERACTIVE.ONCLICK))
        {
            Finish(
                _message switch
                {
                    nameof(CheckHaveShotGun) => CheckHaveShotGun(),
                    nameof(CheckHaveRiffleGun) => CheckHaveRiffleGun(),
                    nameof(CheckUpdateGun) => CheckUpdateGun(),
                    _ => false,
                }
            );
        }
    }

    public void OnDrag(Vector2 delta)
    {
        if (delta.X >= valueDrag.X && Awaits(INTERACTIVE.ONDRAG))
        {
            Finish(false);
        }
    }

    public void OnPress(bool pressed)
    {
        if (pressed && Awaits(INTERACTIVE.ONPRESS))
        {
            Finish(false);
        }
    }

    protected override void Destroyed()
    {
        overlay.OrNone()?.Close();
        base.Destroyed();
    }

    private bool Awaits(INTERACTIVE kind) => isActive && interactive == kind;

    private void Finish(bool isEndStory) => End(isEndStory, isSendMessage ? _message : "");
}
