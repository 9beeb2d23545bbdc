using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>A key of the keyboard, beside what it does.</summary>
public static class KeyCap
{
    private static TextStyle Face { get; } = new(FontWeight.SemiBold, 9.5f, 0.04f, Capitals: true);

    /// <param name="key">One letter stands for the key at its place on an American keyboard.</param>
    public static void AddKey(this SceneObject parent, string name, string key, Area place)
    {
        SceneObject cap = parent.AddSprite(name, "key", place).Object;
        cap.Get<Sprite>()!.Color = Palette.Ash;
        Label written = cap.AddLabel("Name", key, Face, cap.Room().Inset(2f, 0f), Palette.Ash, TextAlign.Centre);
        if (key.Length == 1)
        {
            written.Object.Add<KeyLetter>(letter => letter.Key = (Key)key[0]);
        }
    }
}
