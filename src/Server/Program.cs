/*
 * Runs the game server as a console process. Main turns the arguments into settings and fault
 * switches, hands both to a GameServer, waits until it is ready, prints the addresses and then
 * sleeps until SIGINT or SIGTERM. Leaving the try block disposes the server, which is what lets
 * commands under way finish. The exit code is 0 after a signal, 1 when the ports or the server
 * cannot be opened, and 2 when the options cannot be read.
 */
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using SableFen.Protocol;

namespace SableFen.Server;

/// <summary>The server as a program of its own.</summary>
internal static class Program
{
    private static readonly string usage = $"""
        Options:
          --data <folder>             where the database lies (required)
          --content <folder>          tables, bundles and the start-up file
          --listen <address>          127.0.0.1 unless given; the protocol has no login
          --ports <game,mail,seasons> 8001,8002,8003 unless given; 0 takes a free one
          --event <open|closed>       overrides the live event's window
          --fault <target>=<fault>    target: a command number, a file name, mail or *
                                      fault: {string.Join(", ", Enum.GetNames<Fault>())}
        """;

    private static int Main(string[] args)
    {
        // Comes before any output. Print with WriteLine and a string: ForgivingWriter forwards
        // that overload, while Write(string) would end in TextWriter's empty Write(char).
        Console.SetOut(new ForgivingWriter(Console.Out));
        Console.SetError(new ForgivingWriter(Console.Error));
        try
        {
            var faults = new Faults();
            ServerSettings settings = ReadOptions(args, faults);
            using var server = new GameServer(settings, faults);
            // Blocks until start-up has ended. A failure arrives as false, not as an exception,
            // and has been logged by then.
            if (!server.Ready.Result)
            {
                return 1;
            }

            // Disposal runs in reverse: both signal registrations go before the event that their
            // handler sets, and the server goes last.
            using var stop = new ManualResetEventSlim();
            using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
            using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
            Console.WriteLine(
                string.Join(", ", Enum.GetValues<Service>().Select(service => $"{service} on {server.AddressOf(service)}"))
            );
            stop.Wait();
            return 0;

            void Stop(PosixSignalContext signal)
            {
                // Without this the signal's default action would end the process before the server
                // is disposed.
                signal.Cancel = true;
                stop.Set();
            }
        }
        catch (FormatException error)
        {
            Console.Error.WriteLine($"{error.Message}\n{usage}");
            return 2;
        }
        catch (SocketException error)
        {
            Console.Error.WriteLine($"Cannot open the ports: {error.Message}");
            return 1;
        }
    }

    private static ServerSettings ReadOptions(string[] args, Faults faults)
    {
        var settings = new ServerSettings
        {
            GamePort = NetworkSettings.GamePort,
            MailPort = NetworkSettings.MailPort,
            SeasonPort = NetworkSettings.SeasonPort,
            HashKey = NetworkSettings.FromEnvironment().HashKey,
            StoreKey = NetworkSettings.FromEnvironment().StoreKey,
            ServesMany = true,
        };
        // An odd last argument forms a chunk of one, which no pattern of two matches, so "--data"
        // alone ends in the default case. A repeated option overrides the earlier one.
        foreach (string[] option in args.Chunk(2))
        {
            switch (option)
            {
                case ["--data", var folder]:
                    settings = settings with { DataFolder = folder };
                    break;
                case ["--content", var folder]:
                    settings = settings with { ContentFolder = folder };
                    break;
                case ["--listen", var address]:
                    settings = settings with { Address = IPAddress.Parse(address) };
                    break;
                case ["--ports", var list] when list.Split(',') is [var game, var mail, var seasons]:
                    settings = settings with { GamePort = Port(game), MailPort = Port(mail), SeasonPort = Port(seasons) };
                    break;
                case ["--event", "open" or "closed"]:
                    faults.EventWindowOpen = option[1] == "open";
                    break;
                // A command number stays text, because Faults keys commands by their decimal
                // digits: "12=..." is met by Take(12).
                case ["--fault", var text]
                    when text.Split('=') is [var target, var name] && Enum.TryParse(name, true, out Fault fault):
                    faults.Set(target, fault);
                    break;
                default:
                    throw new FormatException($"Cannot read the option {string.Join(' ', option)}.");
            }
        }

        // Checked after the loop because options may come in any order.
        return settings.DataFolder != null ? settings : throw new FormatException("The data folder is not given.");
    }

    /// <summary>
    /// The type ushort sets the range: 70000 and -1 are refused, 0 passes.
    /// </summary>
    private static int Port(string text) =>
        ushort.TryParse(text, CultureInfo.InvariantCulture, out ushort port)
            ? port
            : throw new FormatException($"{text} is no port.");
}
