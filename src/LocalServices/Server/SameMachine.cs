using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>Keeps web pages out: a browser on this machine can reach the port, but tells in its headers whose page is asking.</summary>
static class SameMachine
{
    public static Task RefuseOthers(HttpContext context, RequestDelegate next)
    {
        var request = context.Request;
        bool ownHost = request.Host.Host is "127.0.0.1" or "localhost";
        bool ownOrigin = request.Headers.Origin.All(origin => origin == $"http://{request.Host}");
        if (ownHost && ownOrigin) return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
