using SableFen.Engine;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tutorial;

/// <summary>Where and how a step of a story is carried out.</summary>
/// <param name="Host">The object that carries the node; none while the step's screen is not in front.</param>
/// <param name="AddNode">Puts the node on the host, for a story and a control id.</param>
public sealed record StoryStep(Func<SceneObject?> Host, Func<SceneObject, STORIES, string, INode> AddNode)
{
    /// <summary>It needs nothing of the steps before it, so the story comes back here when a later one is lost.</summary>
    public bool IsCheckpoint { get; init; }

    /// <summary>It takes the talk panel or the overlay, which stories that run side by side share.</summary>
    public bool IsShown { get; init; }

    /// <summary>What it asks for is done already, or cannot be done and is not needed: the story goes on without it.</summary>
    public Func<bool>? IsNeedless { get; init; }

    /// <summary>What it asks for cannot be done: the story ends.</summary>
    public Func<bool>? IsHopeless { get; init; }
}
