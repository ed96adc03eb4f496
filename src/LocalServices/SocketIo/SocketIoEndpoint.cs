/*
 * Claims the socket.io path, answers 400 with a JSON reason to clients it cannot serve, and runs
 * one SocketIoSession for each accepted WebSocket.
 */
using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>Accepts socket.io clients: Engine.IO 4, over WebSocket only.</summary>
sealed class SocketIoEndpoint(Func<SocketIoSession, ISocketListener> accept) : IRequestHandler
{
    public async Task<bool> TryHandle(HttpContext context)
    {
        if (context.Request.Path.Value is not ("/socket.io/" or "/socket.io")) return false;
        if (Refusal(context) is { } refusal)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            await context.Response.WriteAsync(Json.Text(refusal));
            return true;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var session = new SocketIoSession(socket);
        // The listener receives the session so that it can emit on it. Awaiting Run keeps the
        // request open, and the socket undisposed, until the connection ends.
        await session.Run(accept(session), context.RequestAborted);
        return true;
    }

    static object? Refusal(HttpContext context)
    {
        if (context.Request.Query["EIO"] != "4") return new { code = 5, message = "Unsupported protocol version" };
        return context.WebSockets.IsWebSocketRequest ? null : new { code = 0, message = "Transport unknown" };
    }
}
