using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Hud;

/// <summary>The last kill of a won battle, in slow motion.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>It begins slowly and then quickens: whoever was shot lies on the ground before the result covers him.</summary>
    private const float SlowMotion = 0.2f,
        QuickenedMotion = 0.8f;
    private const float SecondsOfLastHit = 3.5f,
        QuickensAfter = 1.2f,
        SecondsToQuicken = 1f;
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

    /// <summary>Begins the last shot's slow motion; the battle's result follows it. True when it does.</summary>
    public bool SetLastHit()
    {
        if (lastHit is not (eLastHit.None or eLastHit.End))
        {
            return false;
        }

        lastHit = eLastHit.Start;
        OnFireBtnPressEvent(false);
        Gun.SetLastHit();
        HideAll();
        return true;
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
                Clock.Speed = System.isInPvpBattle() ? 1f : SlowMotion;
                VolumeBakup = SoundOutput.Volume;
                if (Clock.Speed < 1f)
                {
                    SoundManager.instance.SlowMotion();
                }

                SoundManager.instance.EndBattleMusic(SecondsOfLastHit, inGameTime: false);
                break;
            case eLastHit.Run:
                StepSlowMotion();
                break;
        }
    }

    private void StepSlowMotion()
    {
        SoundOutput.Volume = MathF.Max(0f, SoundOutput.Volume - FadePerSecond * Clock.Delta);
        timeLastHit += Clock.IsPaused ? 0f : Clock.SeenDelta;
        if (Clock.Speed < 1f)
        {
            float quickened = Math.Clamp((timeLastHit - QuickensAfter) / SecondsToQuicken, 0f, 1f);
            Clock.Speed = float.Lerp(SlowMotion, QuickenedMotion, quickened);
        }

        if (timeLastHit >= SecondsOfLastHit)
        {
            EndSlowMotion();
            Battle.EndFinale();
        }
    }

    private void EndSlowMotion()
    {
        if (lastHit == eLastHit.Run)
        {
            lastHit = eLastHit.End;
            Clock.Speed = 1f;
            SoundOutput.Volume = VolumeBakup;
        }
    }
}
