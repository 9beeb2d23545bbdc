/*
 * Takes down, at the moment a sound begins, what cannot be read from the recording later: whether
 * a boss is about, and how loud the source plays. SoundKind and AudibleFigures sort the sounds by
 * it.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Battle.Mix;

/// <summary>A sound of a recording.</summary>
internal sealed class HeardSound
{
    /// <param name="frame">Of the recording: now.</param>
    public HeardSound(int frame, string path, TakeForm form)
    {
        (Frame, Path, Form) = (frame, path, form);
        IsBesideBoss =
            VSystem.instance?.zombilePool?.zombiesSpawned.Exists(zombie => zombie.IsRunning && zombie.IsBoss()) == true;
        // Of several sources that play this clip, the one that has played least is the newest.
        // Without any, full volume counts.
        Volume = SoundManager
            .instance.Object.GetAllBelow<SoundSource>()
            .Where(source => source.IsPlaying && source.Clip!.Name == path)
            .MinBy(source => source.PlayedSeconds)
            ?.Volume
            ?? 1f;
    }

    public int Frame { get; }

    public string Path { get; }

    public TakeForm Form { get; }

    public bool IsBesideBoss { get; }

    public float Volume { get; }
}
