using SableFen.Engine;

namespace SableFen.Game.Zombies.Preview;

/// <summary>The state that an animation controller needs for the previewer.</summary>
internal static class PreviewState
{
    public const string Name = "Preview";

    /// <summary>On the trigger of the same name it plays the clip, and then goes to "Idle".</summary>
    public static void AddPreview(this AnimatorPlan plan, Clip clip)
    {
        plan.State(Name, clip.WithoutEvents(), WrapMode.Clamp);
        plan.FromAny().To(Name).When(Name);
        plan.From(Name).To("Idle", 0.3f).After();
    }
}
