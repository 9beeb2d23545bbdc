/*
 * Switches rage on and off. While pow is set, UpdateCamera and AlwaysRotateObject leave the look
 * alone, and Fire notes shots as fired in rage.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Player;

/// <summary>Rage: the world loses its colours while it lasts.</summary>
public sealed partial class PlayerController
{
    private const float GreyOfRage = 0.85f;

    /// <summary>Rage is on, and was used in this life.</summary>
    public bool pow,
        powed;

    public bool IsPow() => pow;

    public void PlayerPow()
    {
        pow = powed = true;
        ValueTween.Run(ImageEffects.Current.Grey, GreyOfRage, 0.2f, value => ImageEffects.Current.Grey = value);
    }

    public void PlayerUnPow()
    {
        pow = false;
        // Endless clears powed here; in other missions it stays set until Init.
        powed = powed && game.missiontype != MissionType.Endless;
        dameTake = 0;
        ValueTween.Run(ImageEffects.Current.Grey, 0, 0.3f, value => ImageEffects.Current.Grey = value);
        // Takes the present facing as the goal, so that the view does not swing off to an older
        // one when easing resumes.
        destinationRot = Object.LocalRotation;
        if (!game.dailyQuestManager.ShootWhileRage)
        {
            game.dailyQuestManager.Counter(DailyQuestType.NoShootWhileRage);
        }
    }
}
