/*
 * Makes a still figure from any clip: Pose builds the skeleton, has a callback dress the renderer
 * and stops the clip at one moment, while Walker looks up a walker's clip and dress by kind and
 * look.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Bodies frozen in one frame of a clip, without a zombie's mind.</summary>
internal static class Figures
{
    public static SceneObject Walker(WalkerKind kind, int look, Vector3 position, float yaw, string clip, float time) =>
        Pose(WalkerClips.Find(clip)!, position, yaw, time, (renderer, armature) =>
            Walkers.Of(kind)[look].Wear(renderer, armature)
        );

    public static SceneObject Pose(Clip clip, Vector3 position, float yaw, float time, Action<SkinnedRenderer, Armature> dress)
    {
        var figure = new SceneObject(clip.Name) { LocalPosition = position, LocalAngles = new Vector3(0f, yaw, 0f) };
        Armature armature = figure.Add<Armature>(added => added.Skeleton = clip.Skeleton);
        figure.Add<SkinnedRenderer>(renderer => dress(renderer, armature));
        ClipPlayer player = figure.Add<ClipPlayer>();
        ClipState state = player.Add(clip, "shown");
        player.Play("shown");
        (state.Time, state.Speed, state.Wrap) = (MathF.Min(time, clip.Seconds - 0.002f), 0f, WrapMode.Clamp);
        // Speed is 0, so the pose is sampled by hand, after the time is set.
        player.SampleNow();
        return figure;
    }
}
