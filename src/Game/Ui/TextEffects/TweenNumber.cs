using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Ui;

/// <summary>Counts its object's label up from 0 to the number that stands in it.</summary>
public sealed class TweenNumber : Component
{
    private ValueTween? tweenNum;

    /// <summary>Seconds before the count, and of the count.</summary>
    public float delay { get; set; }

    public float dur { get; set; } = 0.5f;

    /// <summary>Its own character in the code.</summary>
    public int indexCode { get; set; }

    /// <param name="code">One character for each of a screen's numbers; "0" leaves that one alone.</param>
    public void Play(string code)
    {
        if (
            code[indexCode] != '0'
            && Object.ActiveInScene
            && Object.Get<Label>() is { } label
            && int.TryParse(label.Text, out int number)
        )
        {
            label.Text = "";
            StartRoutine(CountUp(label, number));
        }
    }

    private IEnumerator<Wait> CountUp(Label label, int number)
    {
        yield return Wait.Seconds(delay);
        SoundManager.instance.PlayInBurst(VUtil.GetPathEffByID(EffectID.TitTitTit));
        tweenNum?.Complete();

        // A float does not hold every large number, so the last value is written from the integer.
        tweenNum = ValueTween
            .Run(0f, number, dur, value => label.Text = VUtil.GetStringFormatNum((int)value))
            .Then(() => label.Text = VUtil.GetStringFormatNum(number));
        tweenNum.Owner = this;
    }
}
