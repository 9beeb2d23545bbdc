namespace SableFen.Game.Cutscenes;

/// <summary>An intro: its shots in order.</summary>
public sealed record CutSceneItem(params CutSceneElemBase[] Elements);
