using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Marks;

/// <summary>Where a point of the battle lies on the interface.</summary>
public static class SceneMark
{
    /// <summary>Far outside the screen.</summary>
    public static readonly Vector3 Away = new(0f, 1000f, 0f);

    /// <summary>In the interface's own space. What is behind the player is away.</summary>
    public static Vector3 OnScreen(Camera camera, Vector3 point)
    {
        Vector3 pixel = camera.ToScreen(point);
        return pixel.Z < 0f ? Away : Display.ToScene(new Vector2(pixel.X, pixel.Y));
    }

    /// <summary>It lies within the picture, though something may stand before it.</summary>
    public static bool IsSeen(Camera camera, Vector3 point)
    {
        Vector3 view = camera.ToViewport(point);
        return view is { Z: >= 0f, X: >= 0f and <= 1f, Y: >= 0f and <= 1f };
    }

    /// <summary>The first object of this name below another, hidden ones too.</summary>
    public static SceneObject? Below(this SceneObject place, string name)
    {
        foreach (SceneObject child in place.Children)
        {
            if (child.Name == name)
            {
                return child;
            }

            if (child.Below(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
