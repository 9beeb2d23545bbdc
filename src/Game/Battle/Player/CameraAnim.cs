/*
 * Plays camera clips on one ClipPlayer, which Created fetches or adds and fills from the table of
 * moments, the walk and the rest clip; the other methods rely on that. A named moment cuts off
 * whatever plays, while walking is faded in and later faded out to the rest clip. Since all share
 * the one player, isPlayingAnim can tell by clip name whether the view is being moved.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>Shakes and sways the player's view. Who asks names the moment; the clip stands here.</summary>
public sealed class CameraAnim : Component
{
    public enum PosCamAnim
    {
        Center,
        Left,
        Right,
        BossCenter,
        BossLeft,
        BossRight,
        BossDead,
        GrenadesExplosion,
        PlayerLose,
        zarnTest,
        Venom,
        TrollHowl,
        TrollAttack,
        TrollPowAttack,
        ButcherRun,
        PlayerMove,
    }

    private const string Walk = "Cam_Player_Move",
        RestClip = "Cam_Behit_Idle_0001";

    /// <summary>
    /// Center, Left, Right, Venom and PlayerMove have no entry, so PlayCamAnim does nothing for
    /// them. Created loads the values found here, so a new entry needs no other change than a clip
    /// under Camera.
    /// </summary>
    private static readonly Dictionary<PosCamAnim, string> nameAnim = new()
    {
        [PosCamAnim.BossCenter] = "Z_Boss_0001_Attack_ThowStone_0001",
        [PosCamAnim.BossLeft] = "Z_Boss_0001_Attack_LHand_0001",
        [PosCamAnim.BossRight] = "Z_Boss_0001_Attack_RHand_0001",
        [PosCamAnim.BossDead] = "Cam_Z_Boss_0001_Die_0001",
        [PosCamAnim.GrenadesExplosion] = "CamThrowGrenade_0001",
        [PosCamAnim.PlayerLose] = "Cam_PlayerLose_0001",
        [PosCamAnim.zarnTest] = "Cam_Guns_ManyBullet_Loop_0001",
        [PosCamAnim.TrollHowl] = "Cam_ZBoss02_Idle_0002",
        [PosCamAnim.TrollAttack] = "Cam_ZBoss02_Attack_0002",
        [PosCamAnim.TrollPowAttack] = "Cam_ZBoss02_Attack_0001",
        [PosCamAnim.ButcherRun] = "Cam_XM1014_Shoot_0001",
    };

    private ClipPlayer anim = null!;

    public void PlayCamAnim(PosCamAnim posBehit)
    {
        // The player's setting silences these moments only; the two walking methods do not ask for
        // it.
        if (VSystem.instance.cameraAnim && nameAnim.TryGetValue(posBehit, out string? clip))
        {
            anim.Wrap = WrapMode.Default;
            // Stopped first, so that the same moment coming twice in a row starts its clip over.
            anim.Stop(clip);
            anim.Play(clip, StopMode.All);
        }
    }

    public void PlayCamPlayerMove()
    {
        float length = anim.LengthOf(Walk);
        // The fade never takes more than half of a short clip: one of 0.1 seconds is faded in over
        // 0.05, one of a second over 0.2.
        anim.CrossFadeQueued(Walk, length > 0.2f ? 0.2f : length / 2, QueueMode.Now);
    }

    public void StopCamPlayerMove()
    {
        anim.Wrap = WrapMode.Default;
        anim.CrossFade(RestClip, 0.2f);
    }

    /// <summary>Ends whatever plays, with the view straight at once.</summary>
    public void Rest()
    {
        anim.Stop();
        anim.Play(RestClip);
        // Without this the view would keep its last tilt until the player next samples the clip.
        anim.SampleNow();
    }

    /// <summary>Of every clip: rage slows them.</summary>
    public void SetAnimationSpeed(float speed)
    {
        foreach (ClipState state in anim.States)
        {
            state.Speed = speed;
        }
    }

    /// <summary>Blows, blasts and steps, that is; the shaking of shots does not count.</summary>
    public bool isPlayingAnim()
    {
        foreach (ClipState state in anim.States)
        {
            // The rest clip is in neither test, so a view at rest counts as still even while that
            // clip plays.
            if (state.IsPlaying && (state.Name == Walk || nameAnim.ContainsValue(state.Name)))
            {
                return true;
            }
        }

        return false;
    }

    protected override void Created()
    {
        anim = Object.GetOrAdd<ClipPlayer>();
        foreach (string clip in nameAnim.Values.Append(Walk).Append(RestClip))
        {
            // A clip that cannot be loaded is left out, and the others are still added.
            if (Clips.Load("Camera/" + clip) is { } found)
            {
                anim.Add(found);
            }
        }
    }
}
