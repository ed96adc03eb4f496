/*
 * Serves files below one folder by request path, and returns false with the response untouched
 * when it has nothing to serve. TryHandle resolves the path, refuses the server's own data, and
 * tries .html before giving up.
 */
using Lobbyhop.Host.Storage;
using Microsoft.AspNetCore.Http;

namespace Lobbyhop.LocalServices;

/// <summary>Files that anybody may fetch: packages, icons, pages.</summary>
sealed class SharedFiles(string folder) : IRequestHandler
{
    public async Task<bool> TryHandle(HttpContext context)
    {
        string address = context.Request.Path.Value!.TrimStart('/');
        if (SafePath.Below(folder, address) is not { } file) return false;
        if (IsServerData(file)) return false;
        if (!File.Exists(file)) file += ".html";
        if (!File.Exists(file)) return false;
        context.Response.ContentType = Path.GetExtension(file) switch
        {
            ".html" => "text/html; charset=utf-8",
            ".css" => "text/css",
            ".svg" => "image/svg+xml",
            ".json" => "application/json",
            _ => "application/octet-stream",
        };
        await using var content = File.OpenRead(file);
        // Has to be set before the copy, because headers leave with the first bytes of the body.
        context.Response.ContentLength = content.Length;
        await content.CopyToAsync(context.Response.Body);
        return true;
    }

    /// <summary>
    /// Looks at the first folder below the root, in whatever case it is written.
    /// </summary>
    bool IsServerData(string file) => Path.GetRelativePath(folder, file).Split(Path.DirectorySeparatorChar)[0]
        .Equals(ServerData.FolderName, StringComparison.OrdinalIgnoreCase);
}
