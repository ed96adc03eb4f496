using System.Net;
using System.Net.Sockets;
using Lobbyhop.Host;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;

namespace Lobbyhop.LocalServices;

/// <summary>
/// What the internet would give the game, on a free port of this machine: the game server's protocols below /api, remote
/// parameters, and files such as the packages of hotels. It is ready when its constructor returns; early requests wait
/// until the rest has started on another thread.
/// </summary>
public sealed class LocalServer : IDisposable
{
    readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly Task<WebApplication> running;
    Database? database;

    public LocalServer(LocalServerOptions options)
    {
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        socket.Listen();
        Address = $"http://{socket.LocalEndPoint}";
        running = Task.Run(() => Start(options));
        running.ContinueWith(start => Log.Error(start.Exception!.GetBaseException(), "The local server"), TaskContinuationOptions.OnlyOnFaulted);
    }

    public string Address { get; }

    /// <summary>What goes wrong, for tests and developers.</summary>
    public Troubles Troubles { get; } = new();

    async Task<WebApplication> Start(LocalServerOptions options)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore();
        builder.Services.Configure<SocketTransportOptions>(o => o.CreateBoundListenSocket = _ => socket);
        builder.WebHost.ConfigureKestrel(o => o.Listen((IPEndPoint)socket.LocalEndPoint!));
        var app = builder.Build();
        var countries = new Countries(options);
        database = new Database(options.DataFolder == null ? null : Path.Combine(options.DataFolder, "server"));
        var api = new GameApi(database) { ["country"] = _ => countries.Find() };
        _ = new Accounts(database, api);
        IPlace[] places = [api, countries, new RemoteParameters(options), new SharedFiles(options.Files)];
        app.Use(Troubles.Meet);
        app.Run(async context =>
        {
            foreach (var place in places)
                if (await place.Answer(context)) return;
            context.Response.StatusCode = StatusCodes.Status404NotFound;
        });
        await app.StartAsync();
        return app;
    }

    public void Dispose()
    {
        Task.WaitAny([running], TimeSpan.FromSeconds(5));
        if (running.IsCompletedSuccessfully) running.Result.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(1));
        database?.Dispose();
        socket.Dispose();
    }
}
