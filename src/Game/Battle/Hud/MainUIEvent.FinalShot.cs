using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>The last kill of a won battle, in slow motion.</summary>
public sealed partial class MainUIEvent
{
    private const float SlowMotion = 0.2f;
    private const float SecondsOfLastHit = 3.5f;
    private const float FadePerSecond = 2.5f;

    private float timeLastHit;

    public enum eLastHit
    {
        None,
        Start,
        Run,
        End,
    }

    public eLastHit lastHit;

    /// <summary>The loudness to return to after the last shot.</summary>
    public float VolumeBakup { get; set; }

    /// <summary>Begins the last shot's slow motion; the battle is won when it ends.</summary>
    public void SetLastHit()
    {
        if (lastHit is eLastHit.None or eLastHit.End)
        {
            lastHit = eLastHit.Start;
            OnFireBtnPressEvent(false);
            Gun.SetLastHit();
            HideAll();
        }
    }

    /// <summary>False once the last shot's slow motion is over.</summary>
    public bool IsRunLastHit() => lastHit != eLastHit.End;

    private void StepFinalShot()
    {
        switch (lastHit)
        {
            // A ridden bullet has a slow motion of its own, and comes first.
            case eLastHit.Start
                when Battle.playingLastShotSniperStep is not (Player.SniperBullet.Flying or Player.SniperBullet.Arrived):
                lastHit = eLastHit.Run;
                timeLastHit = 0f;
                Clock.Scale = System.isInPvpBattle() ? 1f : SlowMotion;
                VolumeBakup = SoundOutput.Volume;
                break;
            case eLastHit.Run:
                StepSlowMotion();
                break;
            case eLastHit.End:
                SoundOutput.Volume = VolumeBakup;
                break;
        }
    }

    private void StepSlowMotion()
    {
        SoundOutput.Volume = MathF.Max(0f, SoundOutput.Volume - FadePerSecond * Clock.Delta);
        timeLastHit += Clock.Scale > 0f ? Clock.Delta / Clock.Scale : 0f;
        if (timeLastHit >= SecondsOfLastHit)
        {
            timeLastHit = 0f;
            Clock.Scale = 1f;
            lastHit = eLastHit.End;
            Battle.Win("");
        }
    }
}
