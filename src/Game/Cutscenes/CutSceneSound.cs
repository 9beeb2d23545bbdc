using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Cutscenes;

/// <summary>A sound, so many seconds after a beginning.</summary>
public sealed record CutSceneSound(EffectID soundid, float time)
{
    /// <summary>Silent when the intro is over by then.</summary>
    public IEnumerator<Wait> Play(float after = 0f)
    {
        yield return Wait.Seconds(after + time);
        if (CutSceneManager.isPlayingCutScene)
        {
            SoundManager.instance.PlayAudio2D(VUtil.GetPathEffByID(soundid));
        }
    }
}
