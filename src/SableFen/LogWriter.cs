using System.Text;
using SableFen.Engine;

namespace SableFen;

/// <summary>Puts each line that the game's own server writes into the game's log, which a player can send.</summary>
internal sealed class LogWriter : TextWriter
{
    public override Encoding Encoding => Encoding.UTF8;

    public override void WriteLine(string? value) => Log.Warning(value ?? "");
}
