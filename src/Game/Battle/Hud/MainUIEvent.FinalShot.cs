namespace SableFen.Game.Battle.Hud;

/// <summary>The last kill of a won battle, in slow motion.</summary>
public sealed partial class MainUIEvent
{
    public enum eLastHit { None, Start, Run, End }

    public eLastHit lastHit;

    /// <summary>The loudness to return to after the last shot.</summary>
    public float VolumeBakup { get; set; }

    /// <summary>Begins the last shot's slow motion; the battle is won when it ends.</summary>
    public void SetLastHit() => lastHit = eLastHit.Start;

    /// <summary>False once the last shot's slow motion is over.</summary>
    public bool IsRunLastHit() => lastHit != eLastHit.End;
}
