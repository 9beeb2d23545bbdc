using SableFen.Engine;

namespace SableFen.Art.Interface;

/// <summary>What the live event's screens show. An event's own download may bring others under the same names.</summary>
public static class EventSprites
{
    /// <summary>It comes with the event's download.</summary>
    public const string Atlas = "UI_Event_CDN";

    private const string Token = "EventToken";

    /// <summary>The token is also shown before the download: in battles and quests.</summary>
    [SpriteAtlas(Sprite.InterfaceAtlas)]
    public static IEnumerable<SpriteRecipe> Packed() => [Icon(Token, Token)];

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() => [Icon(Token, Token)];

    private static SpriteRecipe Icon(string name, string item) =>
        new(name, Metrics.IconMedium, Metrics.IconMedium, (canvas, room, _) => Icons.Draw(item, canvas, room));
}
