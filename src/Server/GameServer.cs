using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;
using SableFen.Protocol;
using SableFen.Server.Storage;

namespace SableFen.Server;

/// <summary>
/// The game server, mail server and content host in one. Making it only opens the ports; Kestrel and the database come up
/// on another thread, and whoever connects before that waits in the sockets' backlog. So it delays nobody's start.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>The longest request body, in bytes. A full profile is a few dozen kilobytes.</summary>
    public const int MaxBodySize = 1 << 20;

    private static readonly TimeSpan shutdownPatience = TimeSpan.FromSeconds(2);

    private readonly ServerSettings settings;
    private readonly List<Socket> sockets = [];
    private readonly int[] ports;
    private Database? database;
    private KestrelServer? kestrel;
    private bool disposed;

    /// <param name="waits">Nothing but the ports comes up until <see cref="BeginServing"/>.</param>
    /// <exception cref="SocketException">A port is taken.</exception>
    public GameServer(ServerSettings settings, Faults? faults = null, bool waits = false)
    {
        this.settings =
            settings.StoreKey == ""
                ? settings with
                {
                    StoreKey = StoreKeyFile.ReadOrMake(settings.DataFolder, settings.Log),
                }
                : settings;
        Faults = faults ?? new Faults();
        try
        {
            ports = [Listen(settings.GamePort), Listen(settings.MailPort), Listen(settings.SeasonPort)];
        }
        catch (SocketException)
        {
            ClosePorts();
            throw;
        }

        Ready = new Task<bool>(Start, TaskCreationOptions.LongRunning);
        if (!waits)
        {
            BeginServing();
        }
    }

    /// <summary>Ends when requests are being answered: true, or false when the server could not start and has logged why.</summary>
    public Task<bool> Ready { get; }

    public Faults Faults { get; }

    public void BeginServing()
    {
        if (Ready.Status == TaskStatus.Created)
        {
            Ready.Start(TaskScheduler.Default);
        }
    }

    /// <summary>"host:port" of one of the services.</summary>
    public string AddressOf(Service service) => new IPEndPoint(settings.Address, ports[(int)service]).ToString();

    /// <summary>The settings with this server's addresses in place of those that are not set.</summary>
    public NetworkSettings FillIn(NetworkSettings network) =>
        network with
        {
            StoreKey = network.StoreKey is "" ? settings.StoreKey : network.StoreKey,
            GameServer = AddressOf(Service.Game),
            MailServer = network.MailServer is "" ? AddressOf(Service.Mail) : network.MailServer,
            SeasonServer = network.SeasonServer is "" ? AddressOf(Service.Seasons) : network.SeasonServer,
        };

    /// <summary>Lets the commands under way finish, so that a last save is kept.</summary>
    public void Dispose()
    {
        if (disposed)
        {
            return;
        }

        disposed = true;
        if (Ready.Status != TaskStatus.Created)
        {
            Ready.Wait();
        }

        Faults.ReleaseAll();
        if (kestrel != null)
        {
            using var patience = new CancellationTokenSource(shutdownPatience);
            kestrel.StopAsync(patience.Token).Wait(CancellationToken.None);
        }

        kestrel?.Dispose();
        database?.Dispose();
        ClosePorts();
    }

    private int Listen(int port)
    {
        var socket = new Socket(settings.Address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        sockets.Add(socket);
        socket.Bind(new IPEndPoint(settings.Address, port));
        socket.Listen();
        return ((IPEndPoint)socket.LocalEndPoint!).Port;
    }

    private void ClosePorts() => sockets.ForEach(socket => socket.Dispose());

    private bool Start()
    {
        var log = new ServerLog(settings.Log);
        try
        {
            database = DatabaseFile.Open(settings, log);
            var options = new KestrelServerOptions { AddServerHeader = false, Limits = { MaxRequestBodySize = MaxBodySize } };
            foreach (int port in ports)
            {
                options.Listen(settings.Address, port, listen => listen.Protocols = HttpProtocols.Http1);
            }

            // Kestrel without the generic host, which would take over the game's Ctrl+C and is slow to build.
            var transport = new SocketTransportOptions
            {
                CreateBoundListenSocket = at => sockets[Array.IndexOf(ports, ((IPEndPoint)at).Port)],
            };
            kestrel = new KestrelServer(
                Options.Create(options),
                new SocketTransportFactory(Options.Create(transport), NullLoggerFactory.Instance),
                NullLoggerFactory.Instance
            );
            kestrel
                .StartAsync(new Router(settings, ports, database, Faults, log), CancellationToken.None)
                .GetAwaiter()
                .GetResult();
            return true;
        }
        catch (Exception error)
        {
            // The game plays on without a server; closed ports make its requests fail at once.
            log.Write($"cannot start: {error.Message}");
            ClosePorts();
            return false;
        }
    }
}
