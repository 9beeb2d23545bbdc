using SableFen.Art.Sound.Mastering;
using SableFen.Art.Sound.Synthesis;
using SableFen.Engine;

namespace SableFen.Art.Sound.Music;

public sealed record Layer(string Name, Signal Left, Signal Right);

/// <summary>Turns a piece into sound, layer by layer. All layers share one gain, so they add up to the written balance.</summary>
public static class MusicRenderer
{
    public static byte[] Render(Piece piece)
    {
        var layers = Play(piece).Select(layer => layer.Left.ToSamples(layer.Right)).ToArray();
        return SoundTracks.Pack(2, areLayers: true, layers);
    }

    public static Layer[] Play(Piece piece)
    {
        var layers = piece.Layers.Select(name => PlayLayer(piece, name)).ToArray();
        var (left, right) = Sum(layers);
        var gain = Math.Pow(10, (piece.Loudness - Loudness.Measure(left, right).Integrated) / 20);
        foreach (var layer in layers)
        {
            layer.Left.Gain(gain);
            layer.Right.Gain(gain);
        }
        return layers;
    }

    public static (Signal Left, Signal Right) Sum(IEnumerable<Layer> layers)
    {
        var (left, right) = (new Signal(0.0), new Signal(0.0));
        foreach (var layer in layers)
        {
            left.Add(layer.Left);
            right.Add(layer.Right);
        }
        return (left, right);
    }

    private static Layer PlayLayer(Piece piece, string name)
    {
        var stage = new LayerMixer(piece.Seconds, piece.Loops);
        foreach (var part in piece.Parts.Where(part => part.Layer == name))
        {
            PlayPart(piece, part, stage);
        }
        var (left, right) = stage.Finish();
        return piece.Loops ? new Layer(name, left, right) : new Layer(name, left.Fade(0, 0.8), right.Fade(0, 0.8));
    }

    private static void PlayPart(Piece piece, Part part, LayerMixer stage)
    {
        var strokes = from note in Notation.Read(part.Score) from player in Enumerable.Range(0, part.Players) select (note, player);
        var played = strokes.InParallel().Select(stroke => (stroke.note, stroke.player, sound: PlayNote(piece, part, stroke.note, stroke.player)));
        foreach (var (note, player, sound) in played)
        {
            var late = new Random(player * 31 + (int)(note.Start * 8)).Between(0, part.Players > 1 ? 0.018 : 0.004);
            var spread = part.Players > 1 ? 0.9 * (player / (part.Players - 1.0) - 0.5) : 0;
            var place = Math.Clamp(part.Place + spread, -1, 1);
            stage.Add(sound, note.Start * piece.SecondsPerBeat + late, place, part.Level / Math.Sqrt(part.Players), part.Hall);
        }
    }

    private static Signal PlayNote(Piece piece, Part part, Note note, int player)
    {
        var random = new Random((int)(note.Start * 16) * 97 + note.Pitch * 13 + player);
        return part.Instrument(note.Hertz, note.Beats * piece.SecondsPerBeat, note.Velocity, random).Gain(note.Velocity);
    }
}
