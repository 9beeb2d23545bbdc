using System.Diagnostics;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// The game's diary for its developers. Silent, and free of cost, unless the build defines GAME_DIARY;
/// what must be heard in any build goes to <see cref="Log"/>.
/// </summary>
public static class CDebug
{
    private const string Spoken = "GAME_DIARY";

    [Conditional(Spoken)]
    public static void Log(object? str, string? prefix = null) => Say(str, prefix);

    [Conditional(Spoken)]
    public static void LogWarning(object? str) => Engine.Log.Warning(str?.ToString() ?? "");

    [Conditional(Spoken)]
    public static void LogError(string str) => Engine.Log.Error(str);

    [Conditional(Spoken)]
    public static void LogR(string message, string? prefix = null) => Say(message, prefix, 31);

    [Conditional(Spoken)]
    public static void LogG(string message, string? prefix = null) => Say(message, prefix, 32);

    [Conditional(Spoken)]
    public static void LogY(string message, string? prefix = null) => Say(message, prefix, 33);

    [Conditional(Spoken)]
    public static void LogB(string message, string? prefix = null) => Say(message, prefix, 34);

    [Conditional(Spoken)]
    public static void LogM(string message, string? prefix = null) => Say(message, prefix, 35);

    [Conditional(Spoken)]
    public static void LogC(string message, string? prefix = null) => Say(message, prefix, 36);

    [Conditional(Spoken)]
    public static void LogL(string message, string? prefix = null) => Say(message, prefix, 92);

    private static void Say(object? text, string? prefix, int colour = 0) =>
        Engine.Log.Info(colour == 0 ? $"{prefix}{text}" : $"\e[{colour}m{prefix}{text}\e[0m");
}
