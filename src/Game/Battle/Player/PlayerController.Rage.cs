namespace SableFen.Game.Battle.Player;

public sealed partial class PlayerController
{
    /// <summary>Rage is on, and was used in this life.</summary>
    public bool pow, powed;

    public bool IsPow() => pow;

    public void PlayerPow() => pow = powed = true;

    public void PlayerUnPow() => pow = false;
}
