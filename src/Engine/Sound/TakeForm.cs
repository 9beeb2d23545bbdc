namespace SableFen.Engine;

/// <summary>How a take is played this time.</summary>
/// <param name="Bend">As a share: it begins so much faster, and ends so much slower.</param>
public readonly record struct TakeForm(int Take, double Speed, double Bend);
