using System.Net;
using System.Net.Sockets;
using Lobbyhop.Host;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Lobbyhop.LocalServices;

/// <summary>
/// What the internet would give the game, on a free port of this machine: the game server's protocols below /api, the chat,
/// remote parameters, and files such as the packages of hotels. It is ready when its constructor returns; early requests wait
/// until the rest has started on another thread.
/// </summary>
public sealed class LocalServer : IDisposable
{
    readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly Task<WebApplication> running;
    readonly TimeProvider clock;
    volatile bool stopping;

    public LocalServer(LocalServerOptions options)
    {
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        socket.Listen();
        Address = $"http://{socket.LocalEndPoint}";
        LoginKey = options.LoginKey;
        clock = options.Clock;
        Database = new(options.DataFolder == null ? null : Path.Combine(options.DataFolder, "server"));
        running = Task.Run(() => Start(options));
        running.ContinueWith(start => GiveUp(start.Exception!.GetBaseException()), TaskContinuationOptions.OnlyOnFaulted);
    }

    public string Address { get; }
    public LoginKey LoginKey { get; }
    internal Database Database { get; }

    /// <summary>Makes requests fail on purpose, for tests and developers.</summary>
    public Troubles Troubles { get; } = new();

    /// <summary>What a support desk would do, for tests and developers.</summary>
    public void SendMail(int userId, Mail mail) => Database.InTransaction(() => new MailStore(Database, clock).Send(userId, mail));

    async Task<WebApplication> Start(LocalServerOptions options)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, EmbeddedLifetime>();
        builder.WebHost.UseKestrelCore();
        builder.Services.Configure<SocketTransportOptions>(o => o.CreateBoundListenSocket = _ => socket);
        builder.WebHost.ConfigureKestrel(o => o.Listen((IPEndPoint)socket.LocalEndPoint!));
        var app = builder.Build();
        Database.OpenAhead();
        var handlers = Services.Create(options, Database);
        app.Use(SameMachine.RefuseOthers);
        app.UseWebSockets();
        app.Use(Troubles.Apply);
        app.Run(context => Handle(context, handlers));
        await app.StartAsync();
        return app;
    }

    /// <summary>Waiting requests fail at once, and later ones too.</summary>
    void GiveUp(Exception e)
    {
        Log.Error(e, "The local server");
        socket.Dispose();
    }

    async Task Handle(HttpContext context, IRequestHandler[] handlers)
    {
        try
        {
            foreach (var handler in handlers)
                if (await handler.TryHandle(context)) return;
            context.Response.StatusCode = StatusCodes.Status404NotFound;
        }
        catch (Exception e) when (!stopping && !IsClientGone(context, e))
        {
            Log.Error(e, $"The local server, {context.Request.Path}");
            throw;
        }
    }

    /// <summary>A client that hangs up in the middle of a request is no fault of the server.</summary>
    static bool IsClientGone(HttpContext context, Exception e) => context.RequestAborted.IsCancellationRequested
        || e is OperationCanceledException or ConnectionResetException or BadHttpRequestException;

    public void Dispose()
    {
        stopping = true;
        Task.WaitAny([running], TimeSpan.FromSeconds(5));
        if (running.IsCompletedSuccessfully) running.Result.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(1));
        Database.Dispose();
        socket.Dispose();
    }
}
