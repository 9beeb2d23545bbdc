/*
 * Notes the object's rotation as the intro begins, sets the first angles when the start time comes
 * and tweens to the second; Done halts the tween and may put the noted rotation back.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Cutscenes;

/// <summary>Turns an object between two sets of angles.</summary>
public sealed class CutSceneObjActionRotate : CutSceneObjAction
{
    public Vector3 from,
        to;
    public float duration;
    public TweenStyle style;

    private Quaternion OriginalRotation;
    private TweenRotation? rotate;

    public override void Action()
    {
        // Noted before the base call, which runs Act at once when StartTime is 0 or less.
        OriginalRotation = Obj.LocalRotation;
        base.Action();
    }

    public override void Done()
    {
        rotate?.On = false;
        if (isStoreOriginal)
        {
            Obj.LocalRotation = OriginalRotation;
        }
    }

    protected override void Act()
    {
        Obj.LocalAngles = from;
        if (from != to)
        {
            rotate = Tween.Of<TweenRotation>(Obj);
            (rotate.From, rotate.To, rotate.Duration, rotate.Style, rotate.IsRealTime) = (from, to, duration, style, false);
            rotate.ResetToBeginning();
            rotate.PlayForward();
        }
    }
}
