using System.Diagnostics;
using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// What shows of the still scenery to an eye that stays at one spot: most of a street is behind its houses. While the eye is there, the
/// rest is not drawn.
/// </summary>
public sealed class Outlook
{
    /// <summary>Metres that the eye may be away from the spot: shots and blows throw the view aside.</summary>
    internal const float Reach = 0.2f;

    /// <summary>Milliseconds of a frame.</summary>
    private const double UploadTime = 1;

    private readonly Vector3 eye;
    private readonly float fieldOfView;
    private readonly Dictionary<MeshRenderer, Mesh?> shown = [];
    private readonly Task search;

    private Outlook(Vector3 eye, float fieldOfView, RenderScene scene)
    {
        (this.eye, this.fieldOfView) = (eye, fieldOfView);
        Piece[] pieces =
        [
            .. scene.Meshes.Where(static renderer => renderer is { IsStill: true, Mesh: not null }).Select(FindPiece),
        ];
        search = Task.Run(() => Search(pieces));
    }

    /// <summary>Finds out in the background what shows from there, unless that is known. Until then, everything is drawn.</summary>
    /// <param name="fieldOfView">In degrees. Through a scope, gaps show that are too narrow to be found.</param>
    public static Task Prepare(Vector3 eye, float fieldOfView)
    {
        if (Run.Current.Settings.Headless)
        {
            return Task.CompletedTask;
        }

        RenderScene scene = RenderScene.Current;
        bool isKnown = scene.Outlook is { } last && Vector3.Distance(last.eye, eye) < Reach / 2f;
        return (scene.Outlook = isKnown ? scene.Outlook! : new Outlook(eye, fieldOfView, scene)).search;
    }

    /// <summary>The same from the same spot, at the levels of detail of the quality that has been changed to.</summary>
    internal Outlook Renew() => new(eye, fieldOfView, RenderScene.Current);

    /// <summary>Whether only what it shows need be drawn.</summary>
    internal bool Fits(in CameraView view) => view.Camera.FieldOfView >= fieldOfView && Vector3.Distance(view.Eye, eye) < Reach;

    /// <summary>Uploads what it shows, a little each frame. True once all of it is there.</summary>
    internal bool TryUpload()
    {
        if (!search.IsCompletedSuccessfully)
        {
            return false;
        }

        long start = Stopwatch.GetTimestamp();
        foreach (Mesh? mesh in shown.Values)
        {
            if (mesh is { IsUploaded: false })
            {
                _ = mesh.Gpu;
                if (!Renderer.IsSceneCovered && Stopwatch.GetElapsedTime(start).TotalMilliseconds > UploadTime)
                {
                    return false;
                }
            }
        }

        return true;
    }

    /// <summary>None where it is all hidden.</summary>
    internal Mesh? MeshOf(MeshRenderer renderer) => shown.GetValueOrDefault(renderer, renderer.Mesh);

    private Piece FindPiece(MeshRenderer renderer)
    {
        Bounds bounds = renderer.Mesh!.Bounds;
        float distance = Vector3.Distance(Vector3.Transform(bounds.Centre, renderer.Object.ToWorld), eye),
            height = bounds.Radius / (distance * MathF.Tan(fieldOfView * MathF.PI / 360f));
        return new Piece(renderer, renderer.Mesh.LodAt(distance, height, Renderer.Quality));
    }

    private void Search(Piece[] pieces)
    {
        ArtWorkers.ForEach(pieces.GroupBy(static piece => piece.Lod), same =>
            same.Key.Lend(mesh => Array.ForEach([.. same], piece => piece.Take(mesh, eye)))
        );
        ArtWorkers.For(0, DepthSide.Count, number =>
        {
            var side = new DepthSide(number);
            Array.ForEach(pieces, piece => piece.Draw(side, isTest: false));
            side.Shrink();
            Array.ForEach(pieces, piece => piece.Draw(side, isTest: true));
        });
        Array.ForEach(pieces, piece => shown.Add(piece.Renderer, piece.FindShown()));
    }

    /// <summary>The triangles of one renderer, as its eye sees them.</summary>
    private sealed class Piece(MeshRenderer renderer, Mesh lod)
    {
        private readonly Matrix4x4 place = renderer.Object.ToWorld;

        /// <summary>Both of its sides may show, and it hides nothing.</summary>
        private readonly bool isThin =
            renderer.Material is not { IsTwoSided: false, IsTransparent: false } solid
            || solid.Features.HasFlag(ShaderFeatures.Slender);

        private MeshData mesh = new();
        private MeshCells? cells;
        private List<int> indices = [];
        private Vector3[] corners = [];
        private bool[] isShown = [];

        public MeshRenderer Renderer => renderer;

        public Mesh Lod => lod;

        public void Take(MeshData data, Vector3 eye)
        {
            (mesh, cells) = (data, MeshCells.Of(data));
            indices = cells?.Indices ?? data.Indices;
            corners = [.. indices.Select(index => Vector3.Transform(data.Vertices[index].Position, place) - eye)];
            isShown = new bool[indices.Count / 3];
        }

        public void Draw(DepthSide side, bool isTest)
        {
            for (int i = 0; i < isShown.Length && (isTest || !isThin); i++)
            {
                if (!(isTest && isShown[i]) && side.Draw(corners.AsSpan(i * 3, 3), isTest, isThin))
                {
                    isShown[i] = true; // Other sides' threads write it as well.
                }
            }
        }

        public Mesh? FindShown()
        {
            MeshData rest = mesh.With(indices.Where((_, i) => isShown[i / 3]));
            rest.Cells = cells?.Keep(isShown, rest.Indices);
            return rest.Indices.Count > 0 ? new Mesh(rest) : null;
        }
    }
}
