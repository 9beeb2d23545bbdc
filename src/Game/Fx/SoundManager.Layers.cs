using SableFen.Art.Sound.Music;
using SableFen.Engine;
using BattleMusic = SableFen.Art.Sound.Music.Battle;

namespace SableFen.Game.Fx;

/// <summary>Each place plays the battle's music in its own way, and bosses, rage and the last wave bring players of their own.</summary>
public sealed partial class SoundManager
{
    /// <summary>Seconds in which a layer comes in, and in which it leaves.</summary>
    private const float LayerJoins = 1.5f,
        LayerLeaves = 4f;

    private readonly SoundSource?[] layers = new SoundSource?[Enum.GetValues<BattleLayer>().Length];
    private readonly bool[] areWanted = new bool[Enum.GetValues<BattleLayer>().Length];
    private readonly float[] layerLevels = new float[Enum.GetValues<BattleLayer>().Length];

    private BattleTheme? theme;

    /// <summary>Of the place that is being loaded.</summary>
    public void SetTheme(BattleTheme? ofPlace)
    {
        theme = ofPlace;
        Array.Clear(areWanted);
        Join(BattleLayer.Place, theme != null);
    }

    /// <summary>It comes in, or leaves.</summary>
    public void Join(BattleLayer layer, bool isWanted = true) => areWanted[(int)layer] = isWanted;

    private bool IsBattleMusic => bgAuSourceSound?.Clip?.Name == BattleMusic.Piece.Path;

    /// <summary>What is in tune with the music has to follow it into another key.</summary>
    private float MusicSpeed => IsBattleMusic ? theme?.Speed ?? 1f : 1f;

    private string PathOf(BattleLayer layer) =>
        layer switch
        {
            BattleLayer.Boss => BattleLayers.Boss.Path,
            BattleLayer.LastWave => BattleLayers.LastWave.Path,
            BattleLayer.Rage => BattleLayers.Rage.Path,
            _ => theme?.Layer.Path ?? "",
        };

    private void StopLayers(float fadeSeconds)
    {
        Array.Clear(layerLevels);
        Array.ForEach(layers, layer => layer?.Stop(fadeSeconds));
    }

    private void StepLayers()
    {
        for (int i = 0; i < layers.Length; i++)
        {
            bool joins = areWanted[i] && IsBattleMusic && bgAuSourceSound!.IsPlaying;
            float seconds = joins ? LayerJoins : LayerLeaves;
            layerLevels[i] = Math.Clamp(layerLevels[i] + ((joins ? 1f : -1f) * Clock.RealDelta / seconds), 0f, 1f);
            if (joins && layers[i] is not { IsPlaying: true })
            {
                layers[i] ??= new SceneObject($"Music/{(BattleLayer)i}", Object).Add<SoundSource>();
                layers[i]!.Clip = GetFreeAudioClip(PathOf((BattleLayer)i));
                (layers[i]!.Loop, layers[i]!.Follows) = (true, bgAuSourceSound);
                layers[i]!.Play();
            }
            else if (layerLevels[i] == 0f && layers[i] is { IsPlaying: true } unheard)
            {
                unheard.Stop();
            }

            layers[i]?.Volume = layerLevels[i] * (bgAuSourceSound?.Volume ?? 0f);
            layers[i]?.IsMuted = IsMutedByAd;
        }
    }
}
