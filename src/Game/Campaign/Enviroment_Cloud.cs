/*
 * Keeps a few clouds drifting from left to right over the chart. Add makes the band, measures its
 * edges and hands over the view's object; Created then notes where the view starts. Step refills
 * the band and shifts it against the view's movement. A cloud destroys itself when its tween ends,
 * which frees a place for the next one.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign;

/// <summary>A band of clouds that drift across the world map, while the map's cloud switch is on.</summary>
public sealed class Enviroment_Cloud : Component
{
    public const int MAX_CLOUD = 3;

    private const string CloudTemplate = "Prefab/UI/BigMap/Cloud";

    /// <summary>The edges of the band, from its middle.</summary>
    public float Top,
        Bottom,
        Left,
        Right;

    /// <summary>The parent of the clouds, and the point of the map that the view is over.</summary>
    public SceneObject Container = null!,
        ViewCamera = null!;

    private Vector3 CameraPos;

    public static Enviroment_Cloud Add(SceneObject chart, SceneObject viewCamera)
    {
        Area room = chart.Room();
        SceneObject band = chart.AddGroup("Clouds", room).Object;
        return band.Add<Enviroment_Cloud>(clouds =>
        {
            (clouds.Top, clouds.Bottom, clouds.Left, clouds.Right) = (
                room.Height / 2f,
                -room.Height / 2f,
                -room.Width / 2f,
                room.Width / 2f
            );
            clouds.Container = band;
            clouds.ViewCamera = viewCamera;
        });
    }

    /// <summary>
    /// The zero point for the shift in Step, so ViewCamera must be set before this runs.
    /// </summary>
    protected override void Created() => CameraPos = ViewCamera.LocalPosition;

    protected override void Step()
    {
        // Starts at the number of clouds present: with one left, it adds indexes 1 and 2. Turning
        // the switch off stops new clouds, while those already drifting finish their way.
        for (int i = Container.Children.Count; VSystem.instance.useMapEffect_Cloud && i < MAX_CLOUD; i++)
        {
            AddCloud(i);
        }

        Object.LocalPosition = CameraPos - ViewCamera.LocalPosition;
    }

    [Template(CloudTemplate)]
    private static SceneObject BuildCloud() =>
        new SceneObject("Cloud").Add<Sprite>(sprite => sprite.Show(Sprite.InterfaceAtlas, "Cloud_1")).Object;

    private void AddCloud(int index)
    {
        Pcg32 random = Rng.OfLooks;
        SceneObject cloud = Templates.Create(CloudTemplate)!;
        cloud.SetParent(Container);
        cloud.LocalPosition = new Vector3(Left - 250f, float.Lerp(Top - 100f, Bottom + 100f, random.Value()), 0f);
        cloud.LocalScale = new Vector3(1f + random.Value());
        Sprite sprite = cloud.Get<Sprite>()!;
        sprite.SpriteName = $"Cloud_{random.Range(0, CloudSprites.Count) + 1}";
        sprite.TakeNaturalSize();
        cloud.Add<TweenPosition>(drift =>
        {
            drift.From = cloud.LocalPosition;
            drift.To = cloud.LocalPosition with { X = Right + 750f };
            drift.Duration = 50 + random.Range(0, 20);
            // Staggers a first filling: indexes 0, 1 and 2 get delays of 20, 10 and 0. A single
            // replacement in a band that still holds two gets index 2 and no delay.
            drift.Delay = (MAX_CLOUD - 1 - index) * 10f;
            drift.Ended = () => cloud.Destroy();
        });
    }
}
