/*
 * Flips a label over to a new text in two quarter turns. Setting text stores the wish and marks
 * it, and the next Step starts the flip, so of several writes before that Step the last one
 * counts. With NONE the setter writes to the label directly and no flip follows.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Ui;

public enum TextChangeEffectType
{
    DirX,
    DirY,
    DirZ,
    NONE,
}

/// <summary>A label that flips over to its new text: turns away, changes, turns back in. Writes within a frame give one flip.</summary>
public sealed class TextChangeEffect : Component
{
    private string wanted = "";
    private bool isChanged;
    private ValueTween? tween1;
    private ValueTween? tween2;

    public TextChangeEffectType myType { get; set; }

    /// <summary>Seconds for both halves.</summary>
    public float timeChange { get; set; } = 0.2f;

    /// <summary>What turns; its own object unless set.</summary>
    public SceneObject? targetOB { get; set; }

    /// <summary>
    /// Reads back the text asked for, which the label may not show until the flip is halfway.
    /// </summary>
    public string text
    {
        get => wanted;
        set
        {
            wanted = value;
            isChanged = myType != TextChangeEffectType.NONE;
            if (!isChanged)
            {
                lb?.Text = value;
            }
        }
    }

    private Label? lb => Object.Get<Label>();

    private SceneObject Target => targetOB ?? Object;

    protected override void Step()
    {
        if (!isChanged)
        {
            return;
        }

        isChanged = false;
        // A new text may arrive during a flip: the second half is brought to its end and the first
        // is stopped before a new turn begins.
        tween2?.Complete();
        tween1?.Kill();
        if (lb is not { } label || label.Text == wanted)
        {
            // The stopped first half may have left the target tilted, so it is set upright even
            // though no flip follows.
            Target.LocalRotation = Quaternion.Identity;
            return;
        }

        Vector3 axis = myType switch
        {
            TextChangeEffectType.DirX => Vector3.UnitX,
            TextChangeEffectType.DirY => Vector3.UnitY,
            _ => Vector3.UnitZ,
        };
        tween1 = Rotate(Quaternion.CreateFromAxisAngle(axis, MathF.PI / 2f))
            .Then(() =>
            {
                // The jump from 90 to -90 degrees lets the second half go on in the same
                // direction; about X or Y the label is edge-on then, which hides the change of
                // text.
                Target.LocalRotation = Quaternion.CreateFromAxisAngle(axis, -MathF.PI / 2f);
                label.Text = wanted;
                tween2 = Rotate(Quaternion.Identity);
            });
    }

    private ValueTween Rotate(Quaternion to)
    {
        // Each half takes half of timeChange: 0.1 s for the default of 0.2.
        ValueTween half = ValueTween.Rotate(Target, to, timeChange / 2f, Ease.Linear);
        half.Owner = this;
        return half;
    }
}
