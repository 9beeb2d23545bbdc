using System.Numerics;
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
                StudioLight.Build(3.4f, 1f);
                string[] poses = ["Idle", "Help", "Defend", "Hurt"];
                for (int i = 0; i < poses.Length; i++)
                {
                    SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
                    lucy.SetPose(new Vector3((i - 1.5f) * 1.0f, 0f, 0f), Angles.ToRotation(0f, 180f - (i - 1.5f) * 14f));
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
                StudioLight.Build(0.9f, 1.58f);
                Templates.Create("Prefab/Victim/Lucy")!.WorldAngles = new Vector3(0f, 165f, 0f);
            },
            seconds: 0.1f
        );
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }
}
