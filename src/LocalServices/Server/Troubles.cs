/*
 * Makes requests fail on purpose, by path. Entries set through the indexer affect later requests,
 * and one with CutAfter also aborts sockets already open below its path. Apply wraps the next
 * handler: it picks the entry for a request, then passes the request on, answers in the handler's
 * place or cuts the reply short.
 */
using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>Injected faults by path. The longest listed prefix applies; "/" matches everything.</summary>
public sealed class Troubles
{
    readonly ConcurrentDictionary<string, Trouble> byAddress = [];
    /// <summary>
    /// Touched only under its own lock, because requests and the indexer may run on different
    /// threads.
    /// </summary>
    readonly Dictionary<HttpContext, string> openSockets = [];

    public Trouble? this[string address]
    {
        get => byAddress.GetValueOrDefault(address);
        set
        {
            if (value == null) byAddress.TryRemove(address, out _);
            else byAddress[address] = value;
            if (value?.CutAfter != null) CutSockets(address);
        }
    }

    internal async Task Apply(HttpContext context, RequestDelegate next)
    {
        string path = context.Request.Path;
        // With entries for "/" and "/api/", a request for /api/utc gets the second. An entry
        // removed between the two lookups counts as no fault.
        if (byAddress.Keys.Where(path.StartsWith).MaxBy(a => a.Length) is not { } known || this[known] is not { } trouble)
        {
            await (context.WebSockets.IsWebSocketRequest ? TrackSocket(context, next) : next(context));
            return;
        }
        if (trouble.CutAfter is { } length)
        {
            await Cut(context, next, trouble, length);
            return;
        }
        await Task.Delay(trouble.Delay, context.RequestAborted);
        await Send(context, next, trouble);
    }

    async Task TrackSocket(HttpContext context, RequestDelegate next)
    {
        lock (openSockets) openSockets[context] = context.Request.Path;
        try
        {
            await next(context);
        }
        finally
        {
            lock (openSockets) openSockets.Remove(context);
        }
    }

    void CutSockets(string address)
    {
        lock (openSockets)
            foreach (var (context, _) in openSockets.Where(socket => socket.Value.StartsWith(address))) context.Abort();
    }

    static Task Send(HttpContext context, RequestDelegate next, Trouble trouble)
    {
        // A trouble that only delays still gets the real answer. With a status or a body set, the
        // handler does not run.
        if (trouble is { Status: null, Body: null }) return next(context);
        context.Response.StatusCode = trouble.Status ?? 200;
        return context.Response.Body.WriteAsync(trouble.Body ?? []).AsTask();
    }

    /// <summary>Sends the start of the reply with the full content length, then breaks the connection.</summary>
    static async Task Cut(HttpContext context, RequestDelegate next, Trouble trouble, long length)
    {
        // With nothing to send, the request must have no effect either: that is what being offline means.
        if (length > 0)
        {
            var whole = new MemoryStream();
            var wire = context.Response.Body;
            context.Response.Body = whole;
            await Send(context, next, trouble);
            context.Response.Body = wire;
            context.Response.ContentLength = whole.Length;
            // For a 1000-byte reply and CutAfter 300, the client gets 300 bytes under a
            // Content-Length of 1000 and can tell that the rest is missing. The buffer may be
            // longer than the reply, hence the second bound.
            await wire.WriteAsync(whole.GetBuffer().AsMemory(0, (int)Math.Min(length, whole.Length)));
            await wire.FlushAsync();
        }
        await Task.Delay(trouble.Delay, context.RequestAborted);
        context.Abort();
    }
}
