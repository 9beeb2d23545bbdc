namespace SableFen.Engine;

/// <summary>
/// The matrices of cloth around two bones: in the middle, on one bone and on the other, each while it is taut, and where it lies when the
/// bones are level.
/// </summary>
public readonly record struct SpannedCloth((int Taut, int Fallen) Gap, (int Taut, int Fallen) One, (int Taut, int Fallen) Other);
