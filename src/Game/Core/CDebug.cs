/*
 * Sends debug text to the engine's log. Log and the coloured methods go through Write, which adds
 * the prefix and the colour, while LogWarning and LogError go straight to their own levels. A call
 * compiled without the symbol vanishes together with its arguments, so no argument may have an
 * effect that the game needs.
 */
using System.Diagnostics;

namespace SableFen.Game.Core;

/// <summary>
/// The developers' debug log. Compiled out unless the build defines GAME_DIARY;
/// what must be logged in every build goes to <see cref="Log"/>.
/// </summary>
public static class CDebug
{
    private const string LogSymbol = "GAME_DIARY";

    [Conditional(LogSymbol)]
    public static void Log(object? str, string? prefix = null) => Write(str, prefix);

    [Conditional(LogSymbol)]
    public static void LogWarning(object? str) => Engine.Log.Warning(str?.ToString() ?? "");

    [Conditional(LogSymbol)]
    public static void LogError(string str) => Engine.Log.Error(str);

    [Conditional(LogSymbol)]
    public static void LogR(string message, string? prefix = null) => Write(message, prefix, 31);

    [Conditional(LogSymbol)]
    public static void LogG(string message, string? prefix = null) => Write(message, prefix, 32);

    [Conditional(LogSymbol)]
    public static void LogY(string message, string? prefix = null) => Write(message, prefix, 33);

    [Conditional(LogSymbol)]
    public static void LogB(string message, string? prefix = null) => Write(message, prefix, 34);

    [Conditional(LogSymbol)]
    public static void LogM(string message, string? prefix = null) => Write(message, prefix, 35);

    [Conditional(LogSymbol)]
    public static void LogC(string message, string? prefix = null) => Write(message, prefix, 36);

    [Conditional(LogSymbol)]
    public static void LogL(string message, string? prefix = null) => Write(message, prefix, 92);

    /// <summary>
    /// Colour 0 means plain text. Otherwise the text is wrapped in ANSI codes: LogR("hit", "AI: ")
    /// writes ESC[31m, "AI: hit", then ESC[0m, which resets the terminal so that later lines stay
    /// uncoloured.
    /// </summary>
    private static void Write(object? text, string? prefix, int colour = 0) =>
        Engine.Log.Info(colour == 0 ? $"{prefix}{text}" : $"\e[{colour}m{prefix}{text}\e[0m");
}
