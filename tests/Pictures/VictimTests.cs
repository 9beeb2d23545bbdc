using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>The living must look alive beside everybody else.</summary>
public sealed class VictimTests
{
    [PictureFact]
    public void Lucy_waits_waves_and_cowers()
    {
        Screenshot shot = Studio.Shot(
            "victim-lucy",
            () =>
            {
                StudioLight.Build(3.2f, 0.7f);
                string[] poses = ["Idle", "Help", "Defend", "Hurt"];
                for (int i = 0; i < poses.Length; i++)
                {
                    SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
                    lucy.SetPose(new Vector3((i - 1.5f) * 0.9f, 0f, 0f), Angles.ToRotation(0f, 180f - (i - 1.5f) * 14f));
                    lucy.Get<Animator>()!.Play(poses[i]);
                }
            },
            seconds: 0.6f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureFact]
    public void Lucy_s_face()
    {
        Screenshot shot = Studio.Shot(
            "victim-lucy-face",
            () =>
            {
                StudioLight.Build(0.95f, 0.88f);
                Templates.Create("Prefab/Victim/Lucy")!.WorldAngles = new Vector3(0f, 165f, 0f);
            },
            seconds: 0.1f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>Where she waits in the first mission: from two metres, and from the player's post.</summary>
    [PictureTheory]
    [InlineData("near", -1.6f, 1.1f, 4.85f, 0.52f, 41f, "Idle")]
    [InlineData("far", 0f, 1.7f, 0f, 1.05f, 50f, "Help")]
    public void Lucy_in_the_street(string name, float x, float y, float z, float height, float fieldOfView, string state)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"lucy-{name}",
            () =>
            {
                Street.Instantiate();
                var position = new Vector3(-2.8f, 0f, 6.4f);
                CloseUpTests.Look(new Vector3(x, y, z), position + Vector3.UnitY * height, fieldOfView);
                SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
                lucy.SetPose(position, Angles.ToRotation(0f, 155f));
                lucy.Get<Animator>()!.Play(state);
            },
            seconds: 0.6f
        );
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.1, $"{shot.Contrast}"));
    }
}
