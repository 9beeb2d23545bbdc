using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The market corner without a battle, to show other things in.</summary>
public static class Street
{
    private static readonly PlaceModel model = new(new CityCorner());

    public static SceneObject Instantiate() => model.Instantiate();
}
