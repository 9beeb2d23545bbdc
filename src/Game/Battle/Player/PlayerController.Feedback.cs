/*
 * Moves the view and marks the screen when the player is hit, loses or sees a boss fall. ShowHit
 * picks claws, splashes and shakes from the attacker's kind and its current attack, or hands over
 * to ShowImpact when only an impact is known. On defeat CameraLose aims the view near the killer's
 * head and sets updatecameradead; UpdateCameraDead then closes the rest of the angle frame by
 * frame and starts the fall. Both rely on lastzombieattack, which BeHit sets with each blow that
 * counts.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Battle.Player;

/// <summary>What the player's view does when things go badly, or very well.</summary>
public sealed partial class PlayerController
{
    /// <summary>
    /// TurnToKiller is the share of the remaining angle closed per second, and FacesKiller the
    /// degrees within which the view counts as facing him.
    /// </summary>
    private const float SplashTime = 5,
        TurnToKiller = 1.5f,
        FacesKiller = 0.25f,
        TurnToFall = 6f;

    /// <summary>
    /// Null after a blow without a known attacker, and its body may be gone by the time it is read.
    /// </summary>
    public ZombieBase? lastzombieattack { get; private set; }

    /// <summary>
    /// Kept as a point, so the view has somewhere to turn even if the head moves on or vanishes.
    /// </summary>
    private Vector3 lastzombieattackheadpos;
    /// <summary>
    /// True from CameraLose until the view faces the killer.
    /// </summary>
    private bool updatecameradead;

    /// <summary>Whoever falls there has decided the battle: the view goes there, and follows nobody's hand.</summary>
    private Vector3? watched;

    /// <summary>The view turns to whom dealt the last blow, and falls.</summary>
    public void CameraLose()
    {
        // Without an attacker or a head there is nothing to turn to, so the view falls at once.
        if (lastzombieattack.OrNone()?.headPart is not { } head)
        {
            cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.PlayerLose);
            return;
        }

        gun.ShowHandandGun(false);
        updatecameradead = true;
        lastzombieattackheadpos = head.Object.Position;
        Vector3 angles = Angles.From(Angles.LookRotation(lastzombieattackheadpos - Object.Position));
        // Aims three degrees beside the head, to a random side. UpdateCameraDead has to close that
        // gap before the fall, which takes about 1.7 seconds when looking level.
        Object.Rotation = Angles.ToRotation(angles.X, angles.Y + (Rng.OfLooks.Range(0, 100) < 51 ? -3 : 3));
    }

    /// <summary>The view turns to whom he should have protected, or to a boss, and no longer follows his hand.</summary>
    public void WatchFall(Vector3 point) => watched = point;

    /// <summary>The street shakes when a boss falls.</summary>
    public void CameraBossDead() => cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.BossDead);

    public void SetFogEffect(float fogDensity) =>
        Atmosphere.Current = Atmosphere.Current with { FogDensity = fogDensity, FogColor = Color.White };

    /// <summary>
    /// Only the density goes back to zero; the white fog colour stays.
    /// </summary>
    public void UnsetFogEffect() => Atmosphere.Current = Atmosphere.Current with { FogDensity = 0 };

    /// <summary>
    /// Meant to run once a frame while updatecameradead is set.
    /// </summary>
    private void UpdateCameraDead()
    {
        Vector3 direction = lastzombieattackheadpos - Object.Position;
        // The angle in degrees between the view and the killer. A point at the very same place
        // counts as faced, since a zero vector cannot be normalized. The clamp is needed because
        // rounding can push the product just over 1, where Acos gives NaN.
        float off =
            direction.LengthSquared() < 1e-8f
                ? 0
                : MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(direction), Object.Forward), -1, 1)) * 180 / MathF.PI;
        if (off > FacesKiller)
        {
            // A frame of 0.02 s closes 3% of what is left, so the turn slows towards its end. The
            // clamp keeps a long frame from turning past the head.
            Object.Rotation = Quaternion.Slerp(
                Object.Rotation,
                Angles.LookRotation(direction),
                Math.Clamp(Clock.Delta * TurnToKiller, 0, 1)
            );
            return;
        }

        // Cleared before the fall starts, so that it starts only once.
        updatecameradead = false;
        cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.PlayerLose);
    }

    /// <summary>Every kind leaves its own mark: claws from its side, splashes, and a shaken view after heavy blows.</summary>
    private void ShowHit(ZombieModel model, ZombieBase? attacker, SceneObject? thrown)
    {
        // The model number still tells the kind and so its impact; a kind that is not found leaves
        // no mark.
        if (attacker == null)
        {
            ShowImpact(ZombieKinds.Of(model)?.Impact ?? ImpactMark.None);
            return;
        }

        AnimAttackType attack = attacker.stateManager?.attackType ?? AnimAttackType.None;
        // Negative X in the player's own space is to his left. A crawler claws from below, but its
        // shake still follows the side it is on.
        bool isLeft = Object.ToLocal(attacker.Object.Position).X < 0;
        ePlayerBehit side =
            attacker.isCrawl() ? ePlayerBehit.Bottom
            : isLeft ? ePlayerBehit.Left
            : ePlayerBehit.Right;
        CameraAnim.PosCamAnim blow = isLeft ? CameraAnim.PosCamAnim.BossLeft : CameraAnim.PosCamAnim.BossRight;
        switch (attacker.Kind.Blow)
        {
            case BlowMark.FromAbove:
                Claw(ePlayerBehit.Top, attack);
                break;
            case BlowMark.Heavy:
                cameraAnim.PlayCamAnim(blow);
                Claw(side, attack);
                break;
            case BlowMark.FromBelow:
                Claw(ePlayerBehit.Bottom, attack);
                break;
            // Only these attacks shake the view, the downward blow with an animation of its own.
            // The claw from above comes with any attack.
            case BlowMark.Crushing:
                if (attack == AnimAttackType.RightHandDown)
                {
                    cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.TrollPowAttack);
                }
                else if (attack is AnimAttackType.RightHandUp or AnimAttackType.Knife1)
                {
                    cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.TrollAttack);
                }

                Claw(ePlayerBehit.Top, AnimAttackType.None);
                break;
            case BlowMark.SlashOrPoison:
                cameraAnim.PlayCamAnim(blow);
                // Claws only if nothing was thrown and the attack is no throw of poison; otherwise
                // venom covers the screen.
                if (thrown == null && attack != AnimAttackType.Throw_Poison)
                {
                    Claw(ePlayerBehit.Top, AnimAttackType.RightHandStick);
                }
                else
                {
                    MainUIEvent.Instance?.BehitVenom(SplashTime);
                }

                break;
            case BlowMark.Impact:
                ShowImpact(attacker.Kind.Impact);
                break;
            // Ordinary kinds shake the view only with RightHandStick, but claw with any attack.
            default:
                if (attack == AnimAttackType.RightHandStick)
                {
                    cameraAnim.PlayCamAnim(blow);
                }

                Claw(side, attack);
                break;
        }
    }

    /// <summary>Without anybody to see: a stone out of the dark, or a splash.</summary>
    private void ShowImpact(ImpactMark mark)
    {
        // Marks without a case, None among them, show nothing.
        switch (mark)
        {
            case ImpactMark.OrangeSplash:
                MainUIEvent.Instance?.BehitVenomOrange(SplashTime);
                break;
            case ImpactMark.GreenSplash:
                MainUIEvent.Instance?.BehitVenom(SplashTime);
                break;
            case ImpactMark.Slime:
                MainUIEvent.Instance?.BehitToad();
                break;
            // No side is known here, so the shake is the centred one.
            case ImpactMark.Heavy:
                Claw(ePlayerBehit.Top, AnimAttackType.None);
                cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.BossCenter);
                break;
            case ImpactMark.Claw:
                Claw(ePlayerBehit.Top, AnimAttackType.None);
                break;
        }
    }

    /// <summary>
    /// Does nothing while there is no GuiManager or no hit display. The attack goes on as its
    /// number, so the order of AnimAttackType matters to the receiver.
    /// </summary>
    private static void Claw(ePlayerBehit edge, AnimAttackType attack)
    {
        if (GuiManager.IsInstanceValid())
        {
            GuiManager.instance.playerBehitController.playerBehit?.CreateBehitEffect(edge, (int)attack);
        }
    }
}
