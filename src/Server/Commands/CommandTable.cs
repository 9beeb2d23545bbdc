/*
 * Finds the commands once by reflection, then routes each call by number and port to a shared
 * instance. Run opens a transaction, hands it over in a fresh CommandContext, and commits before
 * it returns the reply's bytes.
 */
using SableFen.Protocol;
using SableFen.Server.Content;
using SableFen.Server.Storage;

namespace SableFen.Server.Commands;

/// <summary>Runs commands, each in one transaction.</summary>
internal sealed class CommandTable(
    Database database,
    ContentFolder content,
    Faults faults,
    ServerLog log,
    TimeProvider clock,
    string storeKey
)
{
    /// <summary>
    /// A command needs a parameterless constructor and numbers of its own: ToDictionary throws on a
    /// duplicate, and the table cannot be built.
    /// </summary>
    private readonly Dictionary<int, ICommand> commands = typeof(ICommand)
        .Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(ICommand)))
        .Select(type => (ICommand)Activator.CreateInstance(type)!)
        .SelectMany(command => command.Ids.Select(id => (id, command)))
        .ToDictionary();

    public byte[] Run(Service service, int id, FBDecode request)
    {
        // The number alone decides the port, so a known command sent to the wrong one is refused
        // like an unknown one.
        Service home = id >= VKCmd.WO_CMD_GET_CONFIGS ? Service.Seasons : Service.Game;
        if (service != home || !commands.TryGetValue(id, out ICommand? command))
        {
            throw new RefusedException($"command {id} is unknown on this port");
        }

        var reply = new FBEncode(128);
        using Transaction transaction = database.Begin();
        try
        {
            command.Run(new CommandContext(id, request, transaction, content, faults, log, clock.GetUtcNow(), storeKey), reply);
        }
        catch (RefusedException refusal)
        {
            // Adds the command's number to the message and keeps the status. Leaving by an
            // exception skips the commit.
            throw new RefusedException($"command {id}: {refusal.Message}", refusal.Status);
        }

        transaction.Commit();
        return reply.toByteArray();
    }
}
