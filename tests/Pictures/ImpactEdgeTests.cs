using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>Flashes and dust are flat sprites: where one stands in the ground or in a wall, it must thin out instead of ending in a line.</summary>
[Takes(60)]
public sealed class ImpactEdgeTests(ITestOutputHelper output)
{
    private const int Longest = 14;

    /// <summary>Every hit that shots and bosses share, in the ground beside a wall and in that wall, at its first moment and as dust.</summary>
    [PictureTheory]
    [InlineData(12f, 50f)]
    [InlineData(70f, 0f)]
    public void No_hit_is_cut_off_by_what_it_strikes(float down, float aside)
    {
        List<string> cut = [];
        foreach (Quality quality in (Quality[])[Quality.High, Quality.Low])
        {
            List<string> names = [];
            List<Screenshot> shots = Studio.Series(Steps(names), quality);
            for (int i = 1; i < shots.Count; i++)
            {
                int length = shots[i].LongestCut(shots[0]);
                output.WriteLine($"{quality.Name} {names[i]}: {length}");
                if (length > Longest)
                {
                    cut.Add($"{quality.Name} {names[i]}: {length}");
                }
            }
        }

        Assert.Empty(cut);

        IEnumerable<(string Name, Action Build)> Steps(List<string> names)
        {
            List<EnvHitEff> hits = [];
            yield return (Named("nothing"), () => hits = Build(down, aside));
            foreach (EnvHitEff hit in hits)
            {
                yield return (Named(hit.Object.Name), () => StrikeTwice(hit, hits));
            }

            string Named(string name)
            {
                names.Add(name);
                return $"cut-{down}-{name}";
            }
        }
    }

    /// <summary>In the ground beside the wall and in the wall; the second time while the dust of the first hangs in the air.</summary>
    private static void StrikeTwice(EnvHitEff hit, List<EnvHitEff> all)
    {
        foreach (ParticleSystem part in all.SelectMany(other => other.Object.GetAllBelow<ParticleSystem>(hidden: true)))
        {
            part.Clear();
        }

        Strike(-0.45f);
        Run.Current.StepFor(0.2f);
        Strike(0.1f);

        void Strike(float across)
        {
            hit.Object.SetPose(new Vector3(across, 0f, -0.12f), Angles.LookRotation(Vector3.UnitY));
            hit.Emit();
            hit.Object.SetPose(new Vector3(across + 0.25f, 0.4f, 0f), Angles.LookRotation(-Vector3.UnitZ));
            hit.Emit();
        }
    }

    /// <summary>Ground and wall have the same colour in any light, so that nothing but the hit can draw a line.</summary>
    private static List<EnvHitEff> Build(float down, float aside)
    {
        const float Far = 60f;
        Quaternion view = Angles.ToRotation(down, aside);
        var eye = new SceneObject("Camera");
        eye.SetPose(new Vector3(0f, 0.2f, 0f) - Vector3.Transform(Vector3.UnitZ, view) * 2f, view);
        eye.Add<Camera>(camera => camera.FieldOfView = 40f);
        var corner = new MeshData();
        foreach (float x in (float[])[-Far, Far])
        {
            corner.Vertices.Add(new Vertex { Position = new Vector3(x, 0f, -Far) });
            corner.Vertices.Add(new Vertex { Position = new Vector3(x, 0f, 0f) });
            corner.Vertices.Add(new Vertex { Position = new Vector3(x, Far, 0f) });
        }

        corner.AddQuad(0, 1, 4, 3);
        corner.AddQuad(1, 2, 5, 4);
        new SceneObject("Corner").Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = new Mesh(corner);
            renderer.Material = new Material(ShaderKind.Unlit) { Tint = new Color(0.4f, 0.4f, 0.4f), IsTwoSided = true };
        });
        List<EnvHitEff> hits = ParticleEffects.instance.Object.GetAllBelow<EnvHitEff>(hidden: true);
        foreach (ParticleSystem part in hits.SelectMany(hit => hit.Object.GetAllBelow<ParticleSystem>(hidden: true)))
        {
            part.On = part is { Lump: null, ShrinksNearEye: false, IsDecal: false }; // Splinters, sparks and holes have edges of their own.
        }

        return hits;
    }
}
