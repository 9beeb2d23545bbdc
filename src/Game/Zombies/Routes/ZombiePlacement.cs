using SableFen.Engine;

namespace SableFen.Game.Zombies.Routes;

/// <summary>An area that zombies come from. Its object's scale is the area's size.</summary>
public sealed class ZombiePlacement : Component
{
    public AppearanceType appearanceType;

    /// <summary>The way they face, in degrees about the vertical axis.</summary>
    public float zombieRotate;

    /// <summary>The points they walk to first.</summary>
    public SceneObject[] Target = [];

    public bool longRangeAttack;

    /// <summary>How often each target was given out.</summary>
    public int[] TargetCheckedList = [];

    public int CurrentCheck;

    public float GetHalfWidth() => Object.Scale.X / 2f;

    public float GetHalfLength() => Object.Scale.Z / 2f;

    public void InitCheckList() => TargetCheckedList = new int[Target.Length];

    /// <summary>A shuffle bag: random, but every target once before any comes again.</summary>
    public SceneObject? GetTargetShouldBeGo()
    {
        if (Target.Length == 0)
        {
            return null;
        }

        if (TargetCheckedList.Length == 0)
        {
            InitCheckList();
        }

        int left = TargetCheckedList.Count(given => given < CurrentCheck);
        if (left == 0)
        {
            CurrentCheck++;
            left = Target.Length;
        }

        int chosen = -1;
        for (int lot = Rng.Range(0, left); lot >= 0; lot--)
        {
            do
            {
                chosen++;
            } while (TargetCheckedList[chosen] >= CurrentCheck);
        }

        TargetCheckedList[chosen]++;
        return Target[chosen];
    }
}
