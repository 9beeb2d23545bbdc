using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Battle.Hud;

/// <summary>Words in the middle of the view, and what is spat at it.</summary>
public sealed partial class MainUIEvent
{
    private const float PulseTime = 0.5f;

    /// <summary>A splash that asks for so many seconds goes by itself.</summary>
    private const float OwnTime = 5f;

    private static readonly Vector3 Swollen = new(2f, 2f, 1f);

    internal StencilAlert alert = null!;
    internal SceneObject titles = null!;

    private ValueTween? tweenerAlert;

    /// <summary>Pulses of the alert still to come.</summary>
    private int dem;

    /// <summary>Effects on the view; empty for none.</summary>
    public string effectBehitVenom = ScreenSplashes.AcidGreen,
        effectBehitVenomOrgange = ScreenSplashes.AcidOrange,
        effectBehitToad = ScreenSplashes.ToadSlime;

    /// <summary>A word in the middle of the view that swells so many times, a second each.</summary>
    /// <param name="str">In the player's language already.</param>
    /// <param name="color">Hex digits.</param>
    /// <param name="y">Interface units over the origin of the titles' place.</param>
    public void ActiveAlert(int time, string str, int size, string color, float y)
    {
        tweenerAlert?.Kill();
        dem = time;
        alert.Show(str, size, Color.FromHex(color, Color.Red));
        alert.Object.LocalPosition = alert.Object.LocalPosition with { Y = y };
        Swell();
    }

    public void BehitVenom(float time) => Splash(effectBehitVenom, time);

    public void BehitVenomOrange(float time) => Splash(effectBehitVenomOrgange, time);

    public void BehitToad() => Splash(effectBehitToad, OwnTime);

    /// <summary>Grows for half a pulse, holds for the other half.</summary>
    private void Swell()
    {
        alert.Object.LocalScale = Vector3.One;
        tweenerAlert = ValueTween
            .Scale(alert.Object, Swollen, PulseTime, Ease.OutSine)
            .Then(() => tweenerAlert = ValueTween.Run(0f, 1f, PulseTime, static _ => { }).Then(EndPulse));
        tweenerAlert.Owner = this;
    }

    private void EndPulse()
    {
        if (--dem > 0)
        {
            Swell();
        }
        else
        {
            alert.Object.LocalScale = Shrunk;
        }
    }

    private void Splash(string effect, float time)
    {
        if (effect.Length == 0 || EffectPoolManager.instance.SpawnEff(effect) is not { } splash)
        {
            return;
        }

        splash.Active = false;
        splash.Get<Panel>()!.Size = Display.Size;
        splash.Position = targetPanel.Object.Position;
        splash.Active = true;
        if (time != OwnTime)
        {
            EffectPoolManager.instance.DeSpawnEffByTime(splash, time);
        }
    }
}
