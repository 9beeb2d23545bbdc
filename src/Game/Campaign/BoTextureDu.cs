using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign;

/// <summary>Frees the map's large textures while a battle is fought. They come back from the disk cache when they are next drawn.</summary>
public sealed class BoTextureDu : Component
{
    /// <summary>The tutorial shows this one in battles too.</summary>
    private const string BossPicture = "Ui_PicBoss";

    public Texture?[] mapsMaterial = [];
    public List<reloadTexture> mapNeedReload = [];
    public bool enableUnload = true;

    /// <summary>The wait runs on the system object, because the map is hidden by now.</summary>
    public void boTexture1()
    {
        if (enableUnload)
        {
            VSystem.instance.StartRoutine(ReleaseLater());
        }
    }

    public void botTextCommand()
    {
        foreach (Texture texture in mapsMaterial.OfType<Texture>())
        {
            if (texture.Name != BossPicture || !VSystem.instance.IsStoryPlaying)
            {
                texture.Release();
            }
        }
    }

    /// <summary>Puts the listed textures back on their materials.</summary>
    public void reloadTextureWhenNeed()
    {
        foreach ((Material material, Texture? texture) in mapNeedReload)
        {
            material.Texture = texture ?? material.Texture;
        }
    }

    private IEnumerator<Wait> ReleaseLater()
    {
        yield return Wait.Seconds(1f);
        botTextCommand();
    }

    public sealed record reloadTexture(Material fromMaterial, Texture? texturePath);
}
